#pragma once

#include "client/ui/BasePanel.h"

class BattleFourResultBar;

/// The rewards of a box that vouchers bought: first the box opens, then they show.
class TEMPLATE("UI/ChongZhiPanel/ChaoZhiPanel/GuangGaoBoxRewardPanel") GuangGaoBoxRewardPanel : public BasePanel {
public:
    CHILD Ref<Node> groupBoxEft;
    CHILD Ref<Node> objTenSpr;
    CHILD Ref<Node> objHandSpr;
    float waitTime = 2;
    CHILD Ref<Node> groupShowView;
    CHILD Ref<Widget> rewardGroup;
    CHILD Ref<Widget> bg;
    CHILD Ref<Widget> groupBtm;
    CHILD Ref<Image> imgZhanDouShengLi;
    CHILD Ref<Node> scroller;
    std::string dropReward;
    Ref<List<Ref<BattleFourResultBar>>> bars = New<List<Ref<BattleFourResultBar>>>();

    void SuperAwake() override;
    void Remove() override;
    void ClosePanel() override;
    void Create(int boxType, std::string drops);
};
