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
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr float CountdownSeconds = 3;
constexpr Vector3 InfoAlone{0, -137, 0}, InfoBesideRewards{179, -137, 0};

/// How far the winner of a round has come.
std::string StageReached(int round) {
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

void XueZhanResultPanel::SuperAwake() {
    BattleOutcomePanel::SuperAwake();
    OnClick(Bind(this, &XueZhanResultPanel::BtnClick), btnInfo);
}

void XueZhanResultPanel::Remove() {
    BattleOutcomePanel::Remove();
    if (UIManager::instance) Events().CallEvent(GameEventTypeDefine::XueZhanAutoBattle, this);
}

void XueZhanResultPanel::Create(Ref<BattleModel> battle) {
    ShowOutcome(battle);
    type = XueZhanJJCPanel::NowBattleType;
    Show({});
}

void XueZhanResultPanel::ShowInfo(RefList<BattleHero> role) {
    this->role = role;
    btnInfo->Active(!role->IsEmpty());
}

void XueZhanResultPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo) ShowStatistics(clicked);
}

void XueZhanResultPanel::Show(Value) {
    ifUpdate = Data().xuezhanAutoBattle;
    tm = Clock::Time();
    imgCountDown->GetNode()->Active(ifUpdate);

    bool attackerWon = battleModel->winCamp == BattleModel::CAMP_ATTACK_ROLE;
    if (attackerWon) AudioManager::instance->PlayYinXiao("33_VictoryAndSettlement");
    ShowPlayers(attackerWon);

    bool knockout = type != XueZhanJJCPanel::ScoreFight;
    rewardGroup->Active(!knockout);
    group32->Active(knockout);
    btnInfo->Position(knockout ? InfoAlone : InfoBesideRewards);
    if (knockout) ShowStageReached((attackerWon ? battleModel->attacker : battleModel->defencer)->roleName);
    ShowScore({});
    // A fight may end while the game links again and has no score yet.
    if (!Data().loadfinished)
        listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &XueZhanResultPanel::ShowScore));
    ShowRewards();
}

void XueZhanResultPanel::ShowPlayers(bool attackerWon) {
    WarLook::ShowFighter(battleModel->attacker, attackerWon, icon1, txtName1, txtResult1);
    WarLook::ShowFighter(battleModel->defencer, !attackerWon, icon2, txtName2, txtResult2);
    txtWord->TextColor((attackerWon ? txtName1 : txtName2)->TextColor());
}

void XueZhanResultPanel::ShowStageReached(std::string winner) {
    txtLabel32->SetText(StageReached(type));
    txtWord->SetText(Literal(winner));
    txtWordRight->SetText(type == Knockout::Final ? Tr("diqipi0154", "") : Tr("dishiwupi0120"));
}

void XueZhanResultPanel::ShowScore(Value) {
    txtJiFen->SetText(WarLook::ScoreText(Data().xueZhanModel->jifen, XueZhanJJCPanel::lastJiFen));
    txtTime->SetText(OutOf(Data().xueZhanModel->battleTime, BloodWar::DailyFights));
}

void XueZhanResultPanel::ShowRewards() {
    dropReward = Data().tipData->param2;
    int64_t coins = 0, honour = 0;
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
    imgCountDown->SetText(std::to_string(std::max(0, Number::ToInt(left))));
    if (left > 0) return;
    ifUpdate = false;
    Panels().DestroyInt(intPanelId);
    Panels().Destroy(PANEL_ID::BattlePanel2);
    Events().CallEvent(GameEventTypeDefine::XueZhanAutoBattle, this);
}
