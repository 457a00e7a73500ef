/*
 * Shows a picture for box types 3 and 4 alone, then hands the stored drops to ShowRewards after
 * waitTime.
 */
#include "client/shop/GuangGaoBoxRewardPanel.h"

#include "client/core/TimeLine.h"

void GuangGaoBoxRewardPanel::Create(int boxType, std::string drops) {
    dropReward = drops;
    objTenSpr->Active(boxType == 3);
    objHandSpr->Active(boxType == 4);
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &GuangGaoBoxRewardPanel::Open), waitTime, {}, GetNode());
}

void GuangGaoBoxRewardPanel::Open(Value) { ShowRewards(dropReward); }
