/*
 * Compares the hourly income of the current idle stage with that of the stage before and shows the
 * rise with rolling digits. Create computes the numbers and StartRolling releases OnFrame after a
 * delay. WhenDistory starts the way out, a chain of timed steps through Fly and Landed that ends
 * with Close destroying the panel.
 */
#include "client/battle/results/BattleRewardUpPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/core/TimeLine.h"
#include "client/core/forms/AITool.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/ZuanShiEffect.h"

namespace {
struct Income {
    int64_t gold = 0;
    int64_t exp = 0;
};

Income IncomeAt(int stage) {
    Ref<StaticGameLevelVo> row = Tables().staticGameLevelPool->GetStaticDataVo(stage);
    // A stage without a row counts as no income, so the whole new income appears as the rise.
    if (!row) return {};
    return {StageRules::GoldPerHour(row), StageRules::ExpPerHour(row)};
}

std::string RiseText(int64_t before, int64_t rise, bool rolling) {
    std::string digits = std::to_string(rise);
    // Only the digits are replaced, so a rise of 250 rolls as three digits and the text keeps its
    // length; the first is never 0. A negative rise is not rolled, as its minus sign would be
    // overwritten.
    for (size_t i = 0; rolling && rise >= 0 && i < digits.size(); ++i)
        digits[i] = static_cast<char>('0' + Random::Int(i == 0 ? 1 : 0, 10));
    return "[FFEA96]" + AITool::ZipNumber(before) + "/h[-][2DFF90]+" + digits + "/h[-]";
}
}

void BattleRewardUpPanel::Create(int) {
    ifUpdate = false;
    Income before = IncomeAt(Data().fubenModel->guajiLevel - 1), now = IncomeAt(Data().fubenModel->guajiLevel);
    oldGold = before.gold;
    oldExp = before.exp;
    goldMore = now.gold - oldGold;
    expMore = now.exp - oldExp;
    After(YanChiTime, Bind(this, &BattleRewardUpPanel::StartRolling));
}

void BattleRewardUpPanel::StartRolling(Value) {
    ifUpdate = true;
    AudioManager::instance->PlayYinXiao("shuzigundong");
}

void BattleRewardUpPanel::OnFrame() {
    if (!ifUpdate) return;
    nowSpeedIndex += Clock::Delta();
    // Random digits for the first second, then the true rise.
    txtGold->SetText(RiseText(oldGold, goldMore, nowSpeedIndex < 1));
    txtExp->SetText(RiseText(oldExp, expMore, nowSpeedIndex < 1));
}

void BattleRewardUpPanel::WhenDistory() {
    twClose->PlayForward();
    Make("Effects/huode/guajishouyi1", eftGroup);
    After(teXiao2YanChi, Bind(this, &BattleRewardUpPanel::Fly));
}

void BattleRewardUpPanel::Fly(Value) {
    targetPos = eftEndTs->Position() + Vector3{0, eftEndTs->Parent()->Position().y + 117, 0};
    Make<ZuanShiEffect>("UI/PublicPanel/ItemEft/HuoDeEft", eftGroup2)
        ->Create({}, targetPos, Bind(this, &BattleRewardUpPanel::Landed));
}

void BattleRewardUpPanel::Landed() { After(1, Bind(this, &BattleRewardUpPanel::Close)); }

void BattleRewardUpPanel::Close(Value) { Panels().Destroy(intPanelId); }

void BattleRewardUpPanel::After(float seconds, Callback<void(Value)> step) {
    // Removed first, so that asking again for a step restarts its wait instead of queuing it
    // twice.
    TimeLine::GetInstance()->RemoveTimeEvent(step);
    TimeLine::GetInstance()->AddTimeEvent(step, seconds, {}, GetNode());
}
