/*
 * Runs the screen of a boss whose table row depends on its level. SuperAwake subscribes and asks
 * for the data; both kinds of answer land in Show, which fills the panel fully the first time and
 * refreshes it afterwards. OnFrame adds the countdown of the rest to the periodic life request of
 * BossPanel. An attack locks its button until Show or the callback given to the open request
 * releases it.
 */
#include "client/pve/boss/BossBattlePanel.h"

#include "client/config/StaticBossBattlePool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/TimeText.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/BossModel.h"
#include "client/model/DataPool.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/WidgetTool.h"

namespace {
constexpr int WorldBoss = 81000042, FigureDepth = 20;
// Ten minutes; the rest mask is filled by what is left as a share of this.
constexpr int64_t RestMillis = 600'000;

Ref<StaticBossBattleVo> RowOf(const Ref<BossModel>& boss) {
    return Tables().staticBossBattlePool->GetStaticDataVo(WorldBoss, boss->level);
}
}

Ref<BossModel> BossBattlePanel::bossModel() { return Data().bossModel; }

Ref<BossMeData> BossBattlePanel::Attacks() { return bossModel(); }

void BossBattlePanel::Request(int operate) { Send<BossPacket>(operate); }

void BossBattlePanel::SuperAwake() {
    BindButtons(Bind(this, &BossBattlePanel::ClickBtn));
    // Subscribed before the request below, so that its answer finds a listener.
    listening.Add({Opcodes::RESPONSE_BOSS_DATA, Opcodes::RESPONSE_BOSS_ME_INFO}, Bind(this, &BossBattlePanel::Show));
    Request(BossPacket::GET_DATA);
}

void BossBattlePanel::AllowAttack(Value) {
    attacking.Close();
    WidgetTool::SetTappable(btnAttack, true);
}

void BossBattlePanel::Show(Value) {
    AllowAttack({});
    Ref<BossModel> boss = bossModel();
    if (bl) txtChallengeTime->SetText(Challenge::AttemptsText(boss->todayAttackTimes));
    else FillFirst();
    // A beaten boss comes back on a higher level, with more life and another chest.
    if (Ref<StaticBossBattleVo> row = RowOf(boss)) staticBossBattleVo = row;
    // RowHp reads the current row, so a new level's row has to be in place before this.
    bossHpBar->FillAmount(HeroLook::Share(boss->nowHp, RowHp()));
    // Whole-number division rounds down: 2,999 of 10,000 shows 29%. Without a row RowHp is 0, and
    // the check avoids dividing by it.
    txtPercent->SetText(Number::ToText(RowHp() > 0 ? boss->nowHp * 100 / RowHp() : 0) + "%");
    txtName->SetText(BossName() + " " + HeroLook::LevelText(boss->level));
    ShowAttemptsLeft();
    ShowChest();
}

void BossBattlePanel::FillFirst() {
    Ref<BossModel> boss = bossModel();
    // Meet marks the first fill as done even without a row, so the warning below comes once and
    // not with each answer.
    Meet(RowOf(boss));
    ifUpdateMask = true;
    txtChallengeTime->SetText(Challenge::AttemptsText(Challenge::DailyAttempts - boss->todayAttackTimes));
    if (!staticBossBattleVo) return Log::Warning(FillMarks("the world boss has no level ^", {boss->level}));
    staticHeroVo = Tables().staticHeroPool->GetStaticDataVo(staticBossBattleVo->templateId);
    HeroLook::MakeFigure(groupHero, staticBossBattleVo->templateId, 0, FigureDepth);
}

void BossBattlePanel::OnFrame() {
    BossPanel::OnFrame();
    // The flag is set by the first answer; before that there is no attack time from this panel's
    // request to count from.
    if (ifUpdateMask && bossModel()) ShowRest();
}

void BossBattlePanel::ShowRest() {
    int64_t left = bossModel()->bossAttackTime - Data().GetServerTime();
    // At exactly 0 the rest still counts, matching the >= in Attack, so the mask goes when
    // attacking becomes possible.
    imgMask->GetNode()->Active(left >= 0);
    txtTime->GetNode()->Active(left >= 0);
    if (left < 0) return;
    imgMask->FillAmount(HeroLook::Share(left, RestMillis));
    int seconds = static_cast<int>(left / 1000);
    txtTime->SetText(TimeText::Minutes(seconds));
}

void BossBattlePanel::ClickBtn(Ref<Node> clicked) {
    if (clicked == btnAttack) Attack();
    else if (clicked == btnBox) TouchChest(ChestFactor());
    else if (clicked == btnDamage) ShowDamage();
    else if (clicked == btnInfo) ShowSkills(true);
    else if (clicked == btnRule) Panels().Create(PANEL_ID::BossBattleInfoPanel);
    else if (clicked == btnBuZhen) Shortcuts::EditFormation(BuZhenPacket::ID_BOSS);
    else if (clicked == btnRank) Shortcuts::OpenRanking(RankPacket::BOSS);
}

void BossBattlePanel::Attack() {
    if (bossModel()->bossAttackTime >= Data().GetServerTime()) return Tip(Tr("dishiwupi0010"));
    if (bossModel()->canAttackTime <= 0) return Tip(Tr("diwupi0052"));
    Request(BossPacket::BATTLE);
    WidgetTool::SetTappable(btnAttack, false);
    attacking.Open(Bind(this, &BossBattlePanel::AllowAttack));
    Challenge::Begin(Tr("zhucheng0020"));
}
