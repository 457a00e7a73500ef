#pragma once

#include "client/ui/BasePanel.h"

class ChongZhiBar;

/// Sells diamonds, and leads to the cards, the VIP levels and the rewards for the recharge total.
class PANEL(ChongZhiPanel, "UI/ChongZhiPanel/ChongZhiPanel") ChongZhiPanel : public BasePanel {
public:
    CHILD Ref<Node> btnVip;
    CHILD Ref<Node> btnLeiChong;
    CHILD Ref<Node> btnQQ;
    CHILD Ref<Node> leichongPt;
    CHILD Ref<Node> yuekaPt;
    CHILD Ref<Node> jikaPt;
    CHILD Ref<Node> zskaPt;
    CHILD Ref<Node> vipPt;
    CHILDREN(6) RefList<ChongZhiBar> chongZhiBars;
    CHILD Ref<Node> btnYueKa;
    CHILD Ref<Node> btnJiKa;
    CHILD Ref<Node> btnZsKa;

    void ShowView(Value message);
    void ClickBtn(Ref<Node> clicked);

    void OnStart() override;
};

/// Marks the gift box in a recharge template, for scripts.
class ChongZhiGetBoxInfo : public Component {};
