#pragma once

#include "client/ui/rewards/RewardListPanel.h"

/// The rewards of a box that an advert opened: first the box shows, then what was in it.
// TODO: the opening of the box and the merged rows of rewards.
class TEMPLATE("UI/ChongZhiPanel/ChaoZhiPanel/GuangGaoBoxRewardPanel") GuangGaoBoxRewardPanel : public RewardListPanel {
public:
    CHILD Ref<Node> objTenSpr;
    CHILD Ref<Node> objHandSpr;
    float waitTime = 2;

    void Create(int boxType, std::string drops);

private:
    void Open(Value);
};
