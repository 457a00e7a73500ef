#pragma once

#include "client/ui/BasePanel.h"

class BattleFourResultBar;

/// The rewards of a voucher box: first the box shows, then what was in it.
class PANEL(GuangGaoBoxRewardPanel, "UI/ChongZhiPanel/ChaoZhiPanel/GuangGaoBoxRewardPanel") GuangGaoBoxRewardPanel
    : public BasePanel {
public:
    CHILD Ref<Node> groupBoxEft;
    CHILD Ref<Node> objTenSpr;
    CHILD Ref<Node> objHandSpr;
    float waitTime = 2;
    CHILD Ref<Node> groupShowView;
    CHILD Ref<Widget> rewardGroup;
    CHILD Ref<Widget> bg;
    CHILD Ref<Widget> groupBtm;
    CHILD Ref<Widget> imgZhanDouShengLi;
    CHILD Ref<Node> scroller;
    std::string dropReward;
    RefList<BattleFourResultBar> bars = NewList();

    /// `boxType` is the operation of the request that opened the box.
    void Create(int boxType, std::string drops);
    void ClosePanel() override;

    void SuperAwake() override;
    void Remove() override;

private:
    void Reveal(Value);
    void MakeRows();
    void FitToRows();
};
