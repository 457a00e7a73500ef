#pragma once

#include "client/arena/wars/DuelResultPanel.h"

class BattleModel;

/// The result of a fight for points, or of a knockout match. During automatic fights it closes by itself.
class PANEL(XueZhanResultPanel, "UI/XueZhanPanel/XueZhanResultPanel") XueZhanResultPanel : public DuelResultPanel {
public:
    CHILD Ref<Node> rewardGroup;
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Label> txtTime;
    CHILD Ref<Label> txtJinBi;
    CHILD Ref<Label> txtJJB;
    CHILD Ref<Node> group32;  // instead of the rewards, after a knockout match
    CHILD Ref<Label> txtLabel32;
    CHILD Ref<Label> txtWord;
    CHILD Ref<Label> txtWordRight;
    CHILD Ref<Label> imgCountDown;
    int type = 0;  // as `XueZhanJJCPanel::NowBattleType`
    std::string dropReward;
    float tm = 0;  // when the countdown began
    bool ifUpdate = false;

    void Create(Ref<BattleModel> battle);
    void Show(Value);
    void FrameTime();

    void OnFrame() override;
    void Remove() override;

private:
    void ShowStageReached(std::string winner);
    void ShowScore(Value);
    void ShowRewards();
};
