#pragma once

#include "client/ui/BasePanel.h"

/// A panel that the main screen's drawer of buttons can lead to. When it ends, the drawer soon folds.
class DrawerPanel : public BasePanel {
public:
    void Remove() override;
};
