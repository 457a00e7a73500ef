#pragma once

#include "client/ui/BasePanel.h"

class MoNiZhanRewardBox;
class SelfScrollView;

/// The player's bets on simulated battles, and the boxes for 1, 3 and 5 won ones.
class PANEL(MoNiZhanZhiChiPanel, "UI/MoNiZhanPanel/MoNiZhanZhiChiPanel") MoNiZhanRewardPanel : public BasePanel {
public:
    CHILD Ref<Label> txtZongShouYi;  // all that was won
    CHILD Ref<SelfScrollView> scroller;
    CHILDREN(3) RefList<MoNiZhanRewardBox> boxes = NewList();
    CHILD Ref<Sprite> progress;
    CHILD Ref<Label> txtSucPut;
    CHILD Ref<Node> objEmpty;

    void SuperAwake() override;
    void Show(Value message);

private:
    void ListBets();
};
