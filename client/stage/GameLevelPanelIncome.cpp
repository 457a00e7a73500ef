/*
 * Computes the hourly income and shows it in two labels. ShowView stores the new figures and
 * either shows them or leaves the old ones until a battle result closes. PnClose then starts a
 * delayed roll, and OnFrame drives it through UpdateLabel until the new figures count as shown,
 * which removes the difference that PnClose looks for.
 */
#include "client/battle/BattleResultPanel.h"
#include "client/core/TimeLine.h"
#include "client/core/forms/AITool.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/prelude.h"
#include "client/stage/GameLevelPanel.h"
#include "client/stage/Rolling.h"
#include "client/stage/StageRules.h"

/// Skins and talents raise it, and so does a return after a long time.
void GameLevelPanel::OnIncomeBonus(Value) { ShowView(true); }

void GameLevelPanel::ShowView(bool show) {
    if (!nowGameLevelVo) return;
    maxAttackTime = StageRules::SeriesLength();
    newShowGold = StageRules::GoldPerHour(nowGameLevelVo);
    newShowExp = StageRules::ExpPerHour(nowGameLevelVo);
    // Assigns while it passes the values on, so figures shown at once start no roll later.
    if (show) ShowIncome(nowShowGold = newShowGold, nowShowExp = newShowExp);
    quickBattlePt->Active(StageRules::Stage() > StageRules::QuickBattleStage + 1 && Data().fubenModel->saodangNum == 0);
}

void GameLevelPanel::ShowIncome(int64_t gold, int64_t exp) {
    txtGold->SetText(AITool::ZipNumber(gold) + "/h");
    txtExp->SetText(AITool::ZipNumber(exp) + "/h");
}

void GameLevelPanel::PnClose(Value panel) {
    if (!panel.Is<BattleResultPanel>() || ifFLyNum || (nowShowGold == newShowGold && nowShowExp == newShowExp)) return;
    TimeLineCall start = Bind(this, &GameLevelPanel::StartUpdateLabel);
    TimeLine::GetInstance()->RemoveTimeEvent(start);
    TimeLine::GetInstance()->AddTimeEvent(start, yanChiTiaoZi, {}, GetNode());
}

void GameLevelPanel::StartUpdateLabel(Value) {
    ifFLyNum = true;
    tweenGold->PlayForward();
    tweenExp->PlayForward();
}

void GameLevelPanel::OnFrame() {
    if (ifFLyNum) UpdateLabel();
}

void GameLevelPanel::UpdateLabel() {
    nowSpeedIndex += Clock::Delta();
    // Counts summed frame time: at 0.5 seconds a frame, the first frame shows random figures and
    // the second settles.
    if (nowSpeedIndex < 1) return ShowIncome(RandomLike(newShowGold), RandomLike(newShowExp));
    ShowIncome(nowShowGold = newShowGold, nowShowExp = newShowExp);
    nowSpeedIndex = 0;
    ifFLyNum = false;
    tweenGold->PlayReverse();
    tweenExp->PlayReverse();
}
