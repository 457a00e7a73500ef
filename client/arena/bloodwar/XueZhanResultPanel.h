#pragma once

#include "client/battle/results/BattleOutcomePanel.h"

class BattleHero;

/// The result of a fight for points, or of a knockout match. During automatic fights it closes by itself.
class PANEL(XueZhanResultPanel, "UI/XueZhanPanel/XueZhanResultPanel") XueZhanResultPanel : public BattleOutcomePanel {
public:
    // The attacker and the defender.
    CHILD Ref<Image> icon1;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Label> txtResult1;
    CHILD Ref<Image> icon2;
    CHILD Ref<Label> txtName2;
    CHILD Ref<Label> txtResult2;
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
    RefList<BattleHero> role = NewList();
    float tm = 0;  // when the countdown began
    bool ifUpdate = false;

    void Create(Ref<BattleModel> battle);
    void ShowInfo(RefList<BattleHero> role);
    void Show(Value);
    void BtnClick(Ref<Node> clicked);
    void FrameTime();

    void SuperAwake() override;
    void OnFrame() override;
    void Remove() override;

private:
    void ShowPlayers(bool attackerWon);
    void ShowStageReached(std::string winner);
    void ShowScore(Value);
    void ShowRewards();
};
