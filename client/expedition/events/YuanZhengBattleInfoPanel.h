#pragma once

#include "client/core/OpenRequest.h"
#include "client/expedition/events/YuanZhengEventPanel.h"

class YuanZhengHeroCell;

/// A battle of the maze: both sides with their wounds. It can be fought on, begun anew three times, and ended.
class PANEL(YuanZhengBattleInfoPanel,
            "UI/YuanZhengPanel/YuanZhengBattleInfoPanel/YuanZhengBattleInfoPanel") YuanZhengBattleInfoPanel
    : public YuanZhengEventPanel {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtZhanLi;
    CHILDREN(6) RefList<YuanZhengHeroCell> enemys;
    CHILD Ref<Label> txtOwnName;
    CHILD Ref<Image> headIcon;
    CHILD Ref<Label> txtZhanLiMe;
    CHILDREN(6) RefList<YuanZhengHeroCell> heros;
    CHILD Ref<Label> txtTime;  // resets left
    CHILD Ref<Node> btnStart;
    CHILD Ref<Node> btnContinue;
    CHILD Ref<Node> btnWin;  // only a mark
    CHILD Ref<Node> btnReset;
    CHILD Ref<Node> btnGet;
    CHILD Ref<Node> btnDamage;
    CHILD Ref<Node> btnBuZhen;
    CHILD Ref<Node> btnBuff;
    CHILD Ref<Node> buzhenPt;
    // The explanation that pops up.
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> groupInfo;
    Ref<TweenScale> twInfo;
    Vector3 from;
    Vector3 to;

    bool ifWin = false;
    bool ifStart = false;      // no enemy has fallen yet
    bool ifDead = false;       // nobody in the formation lives
    bool ifHurt = false;       // a place is empty, or its hero has fallen
    bool ifWeiBuZhen = false;  // all places are empty

    void Show(Value) override;
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void StopWaiting(Value);
    void ShowOwnSide();
    void ShowEnemies();
    void AskToFight();
    void Fight(Value);
    void AskToReset();
    void Reset(Value);
    void Collect(Value);
    void ScaleInfo(Vector3 start, Vector3 end);

    OpenRequest fighting, collecting;
};
