#pragma once

#include "client/ui/BasePanel.h"

/// After the collecting event: what was taken back, and what was paid for it.
class TEMPLATE("UI/JiZiPanel/JiZiHuiShouPanel") JiZiHuiShouPanel : public BasePanel {
public:
    CHILD Ref<Label> txtDesc;

    void Create(std::string drops);
};
