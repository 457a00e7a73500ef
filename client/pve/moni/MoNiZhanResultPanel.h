#pragma once

#include "client/ui/BasePanel.h"

class BattleModel;

/// Which camp won a simulated battle, and whether the player backed it. Closing it ends the replay.
class PANEL(MoNiZhanResultPanel, "UI/MoNiZhanPanel/MoNiZhanResultPanel") MoNiZhanResultPanel : public BasePanel {
public:
    CHILD Ref<Node> groupSuccess;
    CHILD Ref<Node> groupFail;
    CHILD Ref<Node> groupWinLeft;
    CHILD Ref<Node> groupWinRight;
    CHILD Ref<Node> btnOk;
    Ref<BattleModel> battleModel;

    void SuperAwake() override;
    void ClosePanel() override;
    void Remove() override;
    void Create(Ref<BattleModel> battle);
    void Show() override;
    void BtnClick(Ref<Node> clicked);
};
