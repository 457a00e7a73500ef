#pragma once

#include "client/ui/BasePanel.h"

/// A text that closes itself after a while.
class PANEL(ShiFalv100TipPanel, "UI/GameLevelPanel/ShiFalv100TipPanel") PublicTipPanel : public BasePanel {
public:
    CHILD Ref<Label> txtDesc;
    float destroyTime = 3;

    void Create(std::string desc);
    void RemovePanel(Value);

    void OnStart() override;
    void Remove() override;
};
