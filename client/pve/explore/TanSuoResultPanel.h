#pragma once

#include "client/ui/BasePanel.h"

class TanSuoResultBar;

/// What a party brought home. Showing it empties the model's reward, so that it comes only once.
class PANEL(TanSuoResultPanel, "UI/TanSuoPanel/TanSuoResultPanel") TanSuoResultPanel : public BasePanel {
public:
    CHILD Ref<Label> txtTime;
    // These three follow the number of rewards.
    CHILD Ref<Widget> scrollBg;
    CHILD Ref<Node> BotGroup;
    CHILD Ref<Widget> AllBgSp;
    CHILD Ref<Node> rewardGroup;
    CHILD Ref<Label> txtExp;
    CHILD Ref<Label> txtGold;
    CHILDREN(6) RefList<TanSuoResultBar> heros = NewList();

    void SuperAwake() override;

private:
    void ShowRewards(std::string reward);
    void FitTo(int cellCount);
};
