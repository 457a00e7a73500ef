#pragma once

#include "client/ui/BasePanel.h"

/// A home: the player's own, or one he visits.
class TEMPLATE("UI/JiaYuanPanel/JiaYuanPanel") JiaYuanPanel : public BasePanel {
public:
    int homeType = 0;  // 0 his own, 1 a visited one

    void Create(int type);
};
