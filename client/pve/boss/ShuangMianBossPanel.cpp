/*
 * Runs the panel of a boss whose strong side changes after the first three days. The messages
 * bound in SuperAwake lead to Show, which redraws everything through Fill when the boss has
 * changed and otherwise refreshes only the counters. OnFrame keeps the countdown and asks for new
 * boss data when the first face's time is up. An attack passes CanAttack and, until it is
 * confirmed, a reminder that belongs to the current face. FaceOn picks the face for all of these
 * from the event's day.
 */
#include "client/pve/boss/ShuangMianBossPanel.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticBossBattlePool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/PlayerKey.h"
#include "client/core/forms/TimeText.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/ShuangMianBossHuoDongModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/audio/AudioManager.h"

namespace {
// What differs between the two faces. `lastDay` counts from the start of the event, so it is 3 for
// the first face and 6 for the second.
struct Face {
    int boss, ranking;
    const char *figure, *kind, *reminder;
    int lastDay;
};

constexpr int FirstDays = ShuangMianBossPanel::DaysPerFace;
constexpr Face ProofAgainstMagic{81000056, RankPacket::SHUANGMIANBOSS_WULI, "hero00067", "momian", "dishiwupi0007",
                                 FirstDays};
constexpr Face ProofAgainstBlades{
    81000055, RankPacket::SHUANGMIANBOSS_FASHU, "hero00085", "wumian", "dishiwupi0008", 2 * FirstDays};
constexpr int TwoFacedFormation = 8;
constexpr int64_t DaySeconds = 86400;

// Days 1 to 3 give the first face and later days the second. Day 0, before the start, also gives
// the first, so callers that care test `day >= 1` themselves. It returns one of the two constants
// by reference, which lets ShowFace compare addresses.
const Face& FaceOn(int day) { return day > FirstDays ? ProofAgainstBlades : ProofAgainstMagic; }

/// A begun day counts as one.
std::string TimeLeftText(int64_t seconds) {
    // 159200 seconds give 2 for the days, since one full day has a begun one added, then 20, 13
    // and 20 for hours, minutes and seconds.
    constexpr auto two = TimeText::TwoDigits;
    return Number::ToText(seconds / DaySeconds + 1) + Tr("dishiyipi0003") + two(seconds / 3600 % 24) +
           Tr("dishiyipi0004") + two(seconds / 60 % 60) + Tr("dishiyipi0005") + two(seconds % 60) + Tr("dishiyipi0006");
}
}

Ref<ShuangMianBossHuoDongModel> ShuangMianBossPanel::bossModel() { return Data().shuangMianBossHuoDongModel; }

Ref<BossMeData> ShuangMianBossPanel::Attacks() { return bossModel(); }

void ShuangMianBossPanel::Request(int operate) { Send<ShuangMianBossHuoDongPacket>(operate); }

void ShuangMianBossPanel::SuperAwake() {
    BindButtons(Bind(this, &ShuangMianBossPanel::ClickBtn));
    OnClick(Bind(this, &ShuangMianBossPanel::ClickBtn), btnYuLan, groupYuLan);
    listening.Add({Opcodes::RESPONSE_BOSS_HUODONG_DATA2, Opcodes::RESPONSE_BOSS_HUODONG_ME_INFO2},
                  Bind(this, &ShuangMianBossPanel::Show));
    listening.Add(Opcodes::RESPONSE_BATTLE_RESULT, Bind(this, &ShuangMianBossPanel::OnBattle));
    listening.Add(Opcodes::RESPONSE_RANK, Bind(this, &ShuangMianBossPanel::ShowRank));
    // Asked for only after the listeners are in place, so that the answer finds them.
    Request(ShuangMianBossHuoDongPacket::GET_DATA);
    groupYuLan->ResetToBeginning();
}

void ShuangMianBossPanel::Show(Value) {
    // Before the first day the boss is 0, which matches neither face, so the start of the event
    // counts as a change and redraws the panel.
    const int day = bossModel()->day, boss = day >= 1 ? FaceOn(day).boss : 0;
    if (bl && boss == shownBoss) {
        txtChallengeTime->SetText(Challenge::AttemptsText(bossModel()->todayAttackTimes));
    } else {
        shownBoss = boss;
        // Lets ShowFace ask for the rank once more, because each face has its own ranking.
        ifSendRankPkt = false;
        Fill();
    }
    attackTime->SetText(Tr("jingjichang0001"));
    txtBattleTime->SetText(Challenge::AttemptsText(bossModel()->canAttackTime));
    ShowChest();
}

void ShuangMianBossPanel::Fill() {
    Ref<ShuangMianBossHuoDongModel> boss = bossModel();
    bool begun = boss->day >= 1;
    // Without a begun day there is no face to look up, so Meet gets a null.
    Meet(begun ? Tables().staticBossHuoDongPool->GetStaticDataVo(FaceOn(boss->day).boss, 1) : nullptr);
    // From here on OnFrame may read the model's times; until then it returns early.
    ifUpdateTime = true;
    ShowLife(boss->nowHp, boss->initHp);
    txtChallengeTime->SetText(Challenge::AttemptsText(boss->canAttackTime));
    txtName->SetText(BossName());
    if (begun) ShowFace();
}

void ShuangMianBossPanel::ShowFace() {
    const Face& face = FaceOn(bossModel()->day);
    imgStateMoMian->Active(&face == &ProofAgainstMagic);
    imgStateWuMian->Active(&face == &ProofAgainstBlades);
    // `exchange` sets the flag and returns its old value, so the rank is asked for once per face
    // however often the panel is filled.
    if (!std::exchange(ifSendRankPkt, true)) AskForRank(face.ranking);
    Make(SpineHeroView::LargeFigurePath(face.figure), groupHero);
}

void ShuangMianBossPanel::OnFrame() {
    EventBossPanel::OnFrame();
    Ref<ShuangMianBossHuoDongModel> boss = bossModel();
    if (!ifUpdateTime || !boss) return;
    CloseAt(boss->endTime);
    // The model and the server clock count milliseconds, the face's days are turned into seconds.
    // On day 2, 100000 seconds after the start, 3 * 86400 - 100000 = 159200 are left.
    int64_t left = boss->startTime / 1000 + FaceOn(boss->day).lastDay * DaySeconds - Data().GetServerTime() / 1000;
    txtTime->SetText(boss->day >= 1 ? TimeLeftText(std::max<int64_t>(left, 0)) : "");
    // The first face's time is over while the model still holds one of its days, so the new boss
    // must be fetched. This runs every frame, and `turning` holds back repeated requests. The
    // second face has no successor, so later days do not ask.
    if (left <= 0 && boss->day >= 1 && boss->day <= FirstDays && turning.TryOpen())
        Request(ShuangMianBossHuoDongPacket::GET_BOSS_DATA);
}

void ShuangMianBossPanel::ClickBtn(Ref<Node> clicked) {
    if (clicked == btnAttack) RemindOrAttack();
    else if (clicked == btnYuLan) ShowPreview();
    else if (clicked == groupYuLan->GetNode()) groupYuLan->PlayReverse();
    else if (clicked == btnBox) TouchChest(1);
    else if (clicked == btnDamage) ShowDamage();
    else if (clicked == btnInfo) ShowSkills(false);
    else if (clicked == btnRule) Panels().Create(PANEL_ID::ShuangMianBossRulePanel);
    else if (clicked == btnBuZhen) Shortcuts::EditFormation(TwoFacedFormation);
    else if (clicked == btnRank) Panels().Create(PANEL_ID::ShuangMianBossRankingPanel);
}

void ShuangMianBossPanel::ShowPreview() {
    // The node has to be active before its tween can be seen playing; a touch on the preview
    // itself plays it backwards.
    groupYuLan->GetNode()->Active(true);
    groupYuLan->PlayForward();
}

void ShuangMianBossPanel::RemindOrAttack() {
    if (!CanAttack(bossModel()->nowHp)) return;
    const Face& face = FaceOn(bossModel()->day);
    // A stored entry means that this face's reminder was confirmed before. The kind travels
    // through Confirm to Attack, which stores it; the direct call passes an empty text and stores
    // nothing.
    if (localStorage::getItem(ReminderKey(face.kind)).empty())
        Confirm(Tr(face.reminder), Bind(this, &ShuangMianBossPanel::Attack), std::string(face.kind));
    else Attack(std::string());
}

void ShuangMianBossPanel::Attack(Value kind) {
    // Stops a second press while an attack is under way; OnBattle closes the request when the
    // result arrives.
    if (!attacking.TryOpen()) return;
    Request(ShuangMianBossHuoDongPacket::BATTLE);
    AudioManager::instance->PlayYinXiao("18_Challenge");
    std::string confirmed = kind.Get<std::string>();
    // RemindOrAttack tests only whether the entry is empty, so the stored word itself has no
    // meaning.
    if (!confirmed.empty()) localStorage::setItem(ReminderKey(confirmed), "ture");
}

std::string ShuangMianBossPanel::ReminderKey(std::string kind) {
    // The start time is part of the key, so the next event reminds the player again, and the kind
    // keeps the two faces apart.
    return PlayerKey("shuangmianBossTip" + Number::ToText(bossModel()->startTime) + kind);
}
