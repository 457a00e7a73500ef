#pragma once

#include "client/ui/BasePanel.h"

/// After a stage's boss: how the idle income of an hour rises. It outlives the result by its way out.
class PANEL(BattleRewardUpPanel, "UI/BattlePanel/ResultPanel/BattleRewardUpPanel") BattleRewardUpPanel
    : public BasePanel {
public:
    float YanChiTime = 0.6f;      // until the digits roll
    float teXiao2YanChi = 0.85f;  // from leaving until the coins fly
    CHILD Ref<Label> txtGold;
    CHILD Ref<Label> txtExp;
    CHILD Ref<Tween> twClose;
    CHILD Ref<Node> eftGroup;
    CHILD Ref<Node> eftGroup2;
    CHILD Ref<Node> eftEndTs;
    bool ifUpdate = false;
    int64_t oldGold = 0;
    int64_t oldExp = 0;
    int64_t goldMore = 0;
    int64_t expMore = 0;
    float nowSpeedIndex = 0;  // seconds of rolling
    Vector3 targetPos;

    /// `height` is not used.
    void Create(int height);
    void WhenDistory();

    void OnFrame() override;

private:
    void StartRolling(Value);
    void Fly(Value);
    void Landed();
    void Close(Value);
    void After(float seconds, Callback<void(Value)> step);
};
