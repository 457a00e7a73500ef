/*
 * Shows how a blood war fight ended: score and rewards after a fight for points, or the stage the
 * winner reached after a knockout match. `Create` takes the kind of fight from
 * `XueZhanJJCPanel::NowBattleType`, and `Show` picks the layout by it. During automatic fights
 * `OnFrame` counts down and closes the panel together with the battle. Its removal posts
 * `XueZhanAutoBattle`, on which `XueZhanJJCPanel` goes on fighting.
 */
#include "client/arena/bloodwar/XueZhanResultPanel.h"

#include "client/arena/bloodwar/BloodWar.h"
#include "client/arena/bloodwar/XueZhanJJCPanel.h"
#include "client/arena/knockout/Knockout.h"
#include "client/arena/ladder/ArenaLook.h"
#include "client/arena/wars/WarLook.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/OutOf.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/XueZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
constexpr float CountdownSeconds = 3;
constexpr Vector3 InfoAlone{0, -137, 0}, InfoBesideRewards{179, -137, 0};

/// How far the winner of a round has come.
std::string StageReached(int round) {
    // A size that isn't listed, such as 64, gives an empty text.
    switch (round) {
        case 32: return Tr("diwupi0128");
        case 16: return Tr("diwupi0129");
        case 8: return Tr("diwupi0130");
        case 4: return Tr("diwupi0131");
        case 2: return Tr("xuezhan0083");
        default: return "";
    }
}
}

void XueZhanResultPanel::Remove() {
    DuelResultPanel::Remove();
    // Nothing is posted once the UI manager is gone.
    if (UIManager::instance) Events().CallEvent(GameEventTypeDefine::XueZhanAutoBattle, this);
}

void XueZhanResultPanel::Create(Ref<BattleModel> battle) {
    ShowOutcome(battle);
    // Copied before `Show`, which chooses the layout by it.
    type = XueZhanJJCPanel::NowBattleType;
    Show({});
}

void XueZhanResultPanel::Show(Value) {
    // Read once: unticking the box later doesn't stop a countdown that has begun.
    ifUpdate = Data().xuezhanAutoBattle;
    tm = Clock::Time();
    imgCountDown->GetNode()->Active(ifUpdate);

    ShowPlayers();
    txtWord->TextColor((AttackerWon() ? txtName1 : txtName2)->TextColor());

    bool knockout = type != XueZhanJJCPanel::ScoreFight;
    rewardGroup->Active(!knockout);
    group32->Active(knockout);
    btnInfo->Position(knockout ? InfoAlone : InfoBesideRewards);
    if (knockout) ShowStageReached((AttackerWon() ? battleModel->attacker : battleModel->defencer)->roleName);
    ShowScore({});
    // A fight may end while the game links again and has no score yet.
    if (!Data().loadfinished)
        listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &XueZhanResultPanel::ShowScore));
    ShowRewards();
}

void XueZhanResultPanel::ShowStageReached(std::string winner) {
    txtLabel32->SetText(StageReached(type));
    txtWord->SetText(Literal(winner));
    txtWordRight->SetText(type == Knockout::Final ? Tr("diqipi0154", "") : Tr("dishiwupi0120"));
}

void XueZhanResultPanel::ShowScore(Value) {
    // With 1200 points before the fight and 1215 now, `ScoreText` is given 1215 and 1200.
    txtJiFen->SetText(WarLook::ScoreText(Data().xueZhanModel->jifen, XueZhanJJCPanel::lastJiFen));
    txtTime->SetText(OutOf(Data().xueZhanModel->battleTime, BloodWar::DailyFights));
}

void XueZhanResultPanel::ShowRewards() {
    dropReward = Data().tipData->param2;
    int64_t coins = 0, honour = 0;
    // Several entries of one type are added up, so 500 and 300 coins show as 800. Other types are
    // not shown.
    for (const Reward& reward : ArenaLook::Totals(dropReward)) {
        if (reward.type == ResourceType::DROP_YINGBI) coins += reward.count;
        if (reward.type == ResourceType::DROP_RONGYU) honour += reward.count;
    }
    txtJinBi->SetText(std::to_string(coins));
    txtJJB->SetText(std::to_string(honour));
}

void XueZhanResultPanel::OnFrame() {
    if (ifUpdate) FrameTime();
}

void XueZhanResultPanel::FrameTime() {
    float left = CountdownSeconds - (Clock::Time() - tm);
    // A slow frame can overshoot the end; the lower bound keeps a negative number off the label.
    imgCountDown->SetText(std::to_string(std::max(0, Number::ToInt(left))));
    if (left > 0) return;
    // Cleared first, so that a further frame can't run the ending again.
    ifUpdate = false;
    Panels().DestroyInt(intPanelId);
    // The battle has to go as well: `OnCallBattle` sends no request while its panel is there.
    Panels().Destroy(PANEL_ID::BattlePanel2);
    Events().CallEvent(GameEventTypeDefine::XueZhanAutoBattle, this);
}
