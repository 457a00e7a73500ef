/*
 * Runs the screen of a boss with one fixed table row and an end time. SuperAwake subscribes first,
 * then asks for the boss and the ranking; boss answers go to Show, while battle results and ranks
 * go to inherited handlers. The first Show builds the figure and starts the countdown, which
 * OnFrame rewrites each frame from the model's end time.
 */
#include "client/pve/boss/BossHuoDongPanel.h"

#include "client/config/StaticBossBattlePool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/forms/TimeText.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/BossHuoDongModel.h"
#include "client/model/DataPool.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"

namespace {
constexpr int EventBoss = 81000052, FigureDepth = 1;

/// "1d 02:00:00".
std::string TimeLeftText(int64_t seconds) {
    // 93,784 seconds are one day and 7,384 seconds over, which gives "1d 02:03:04".
    return Tr("bosshuodong0101", seconds / 86400) + TimeText::PaddedHours(seconds % 86400);
}
}

Ref<BossHuoDongModel> BossHuoDongPanel::bossModel() { return Data().bossHuoDongModel; }

Ref<BossMeData> BossHuoDongPanel::Attacks() { return bossModel(); }

void BossHuoDongPanel::Request(int operate) { Send<BossHuoDongPacket>(operate); }

void BossHuoDongPanel::SuperAwake() {
    BindButtons(Bind(this, &BossHuoDongPanel::ClickBtn));
    listening.Add({Opcodes::RESPONSE_BOSS_HUODONG_DATA, Opcodes::RESPONSE_BOSS_HUODONG_ME_INFO},
                  Bind(this, &BossHuoDongPanel::Show));
    listening.Add(Opcodes::RESPONSE_BATTLE_RESULT, Bind(this, &BossHuoDongPanel::OnBattle));
    listening.Add(Opcodes::RESPONSE_RANK, Bind(this, &BossHuoDongPanel::ShowRank));
    Request(BossHuoDongPacket::GET_DATA);
    AskForRank(RankPacket::BOSS_HUODONG);
}

void BossHuoDongPanel::Show(Value) {
    Ref<BossHuoDongModel> boss = bossModel();
    if (bl) txtChallengeTime->SetText(Challenge::AttemptsText(boss->todayAttackTimes));
    else FillFirst();
    // The full life comes from the model here, not from the table row as with the world boss.
    ShowLife(boss->nowHp, boss->initHp);
    ShowAttemptsLeft();
    ShowChest();
}

void BossHuoDongPanel::FillFirst() {
    // The row is fixed at level 1, so later answers don't look it up again as the world boss does.
    Meet(Tables().staticBossHuoDongPool->GetStaticDataVo(EventBoss, 1));
    // Set ahead of the row check, so the countdown runs without a row too.
    ifUpdateTime = true;
    txtChallengeTime->SetText(Challenge::AttemptsText(bossModel()->canAttackTime));
    txtName->SetText(BossName());
    if (!staticBossBattleVo) return Log::Warning(FillMarks("there is no event boss ^", {EventBoss}));
    heroView = HeroLook::MakeFigure(groupHero, staticBossBattleVo->templateId, 0, FigureDepth);
}

void BossHuoDongPanel::OnFrame() {
    EventBossPanel::OnFrame();
    Ref<BossHuoDongModel> boss = bossModel();
    if (!ifUpdateTime || !boss) return;
    CloseAt(boss->endTime);
    // Past the end the difference is negative; the limit at 0 keeps the text at zero while the
    // panel is still open.
    txtTime->SetText(TimeLeftText(std::max<int64_t>(boss->endTime - Data().GetServerTime(), 0) / 1000));
}

void BossHuoDongPanel::ClickBtn(Ref<Node> clicked) {
    if (clicked == btnAttack) Attack();
    else if (clicked == btnBox) TouchChest(ChestFactor());
    else if (clicked == btnDamage) ShowDamage();
    else if (clicked == btnInfo) ShowSkills(false);
    else if (clicked == btnRule) Panels().Create(PANEL_ID::BOSSHuoDongInfoPanel);
    else if (clicked == btnBuZhen) Shortcuts::EditFormation(BuZhenPacket::ID_BOSS);
    else if (clicked == btnRank) Panels().Create(PANEL_ID::BossRankingPanel);
}

void BossHuoDongPanel::Attack() {
    // CanAttack comes first: if it refuses, TryOpen isn't reached, and no request is marked open
    // without having been sent.
    if (!CanAttack(bossModel()->nowHp) || !attacking.TryOpen()) return;
    Request(BossHuoDongPacket::BATTLE);
    Challenge::Begin(Tr("diwupi0154"));
}
