#pragma once

#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class DropItem;

/// The reward for a number of won bets. A touch claims it, or tells about it while it is not reached.
class MoNiZhanRewardBox : public Component {
public:
    CHILD Ref<DropItem> dropItem;
    CHILD Ref<Node> objKeLingQu;  // it can be claimed
    int yazhuWinCount = 0;
    std::string staticVo;  // the reward

    void OnCreate() override;
    void Create(std::string reward);
    void Show();
    void ClickBtn(Ref<Node> clicked);

private:
    bool IsClaimed();
    bool IsReached();
    void ShowDetails();

    OpenRequest claiming;
};
