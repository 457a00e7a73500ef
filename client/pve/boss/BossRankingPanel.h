#pragma once

#include "client/pve/boss/DamageRankingPanel.h"
#include "engine/reflect/State.h"

/// The ranking of the event boss, among all players or those of the own level band. The device keeps the choice.
class PANEL(BossRankingPanel, "UI/BossBattle/BossRankingPanel") BossRankingPanel : public DamageRankingPanel {
public:
    LIVES_WITH(Scene) static int nowRankType;  // the ranking that was last asked for

    // The two looks of the switch; the one that is shown is the one to press.
    CHILD Ref<Node> btnWorldOn;
    CHILD Ref<Node> btnWorldOff;
    CHILD Ref<Label> txtLevel0;
    CHILD Ref<Label> txtLevel1;
    int worldRank = 2;  // the scope, as `RankPacket` names it

    void OnStart() override;
    void ChangeRank(int type);
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);
};
