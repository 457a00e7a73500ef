/*
 * Shows how a battle ended and what it brought, then clears the way back. Create() stores the
 * outcome and runs ShowView(), which lists the rewards and may lay a newcomer's piece or the
 * reward-up panel over them. In a boss series or a tower run OnFrame() counts down and closes the
 * panel by itself. RemovePanel() settles early tips and sends won rewards flying, while Remove()
 * uses the shared run counter to decide whether the battle screen goes too. The rewards are read
 * from `tipData`, which has to be filled before Create().
 */
#include "client/battle/BattleResultPanel.h"

#include "client/battle/results/BattleEnd.h"
#include "client/battle/results/BattleRewardUpPanel.h"
#include "client/battle/results/BossBattleDamagePanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/BattleTypeDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/OpenSystemModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/model/WuJingModel.h"
#include "client/net/MobileMessageTool.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/BossSeries.h"
#include "client/stage/GameLevelPanel.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideManager.h"
#include "client/tasks/GuideTipPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/controls/SelfCheckBox.h"
#include "client/ui/rewards/BattleResultBar.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardRows.h"
#include "engine/storage/Settings.h"
#include "engine/ui/ScrollView.h"

namespace {
constexpr double AutoCloseAfter = 2.5;
constexpr float RowWidth = 620;
constexpr int MainRolePage = 3;
constexpr int ForgePage = 5;
constexpr int LastStageWithoutMuting = 601;
constexpr int MostTowerAttacks = 299;

/// Hard early bosses, and the tip that comes back after a defeat against each.
struct HardBoss {
    int stage, tip;
};
constexpr HardBoss HardBosses[] = {{14, 133}, {20, 134}};

/// Whether the tutorial is about to use this kind of reward.
bool IsHighlighted(int type) {
    int stage = StageRules::Stage();
    if (type == ResourceType::DROP_HERO) return stage == 2 || stage == 5;
    // Stage 17 is settled here, before the range below that contains it, so equipment is not
    // highlighted there.
    if (stage == 17) return type == ResourceType::DROP_HUNLI;
    return type == ResourceType::DROP_EQUIP && ((stage >= 2 && stage <= 41) || stage == 47 || stage == 57);
}
}

void BattleResultPanel::SuperAwake() {
    // Until this timer fires, BtnClick() ignores taps on the newcomer's piece, so that it cannot
    // be dismissed unseen.
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &BattleResultPanel::AllowNewcomerTouch), 4, {}, GetNode());
    // Has to be hidden before ShowView() runs, because AddRewardUpPanel() takes an active group
    // for a piece on show.
    groupXinShouReward->Active(false);
    GuideManager::Instance()->AddGuideBtns(intPanelId, btnCloseBg);
}

void BattleResultPanel::AllowNewcomerTouch(Value) { boxXinShou = true; }

void BattleResultPanel::Create(bool ifWin, int battleType) {
    this->ifWin = ifWin;
    this->battleType = battleType;
    groupWin->Active(ifWin);
    groupFail->Active(!ifWin);
    // Stage and tower battles are the kinds that can be muted. They get the check box once stage
    // 601 is passed, and no victory sound from here.
    bool canMute = battleType == BattleTypeDefine::FUBEN || battleType == BattleTypeDefine::WUJIN;
    groupCheck->GetNode()->Active(canMute && StageRules::Passed(LastStageWithoutMuting));
    if (ifWin && !canMute) AudioManager::instance->PlayYinXiao("33_VictoryAndSettlement");
    ShowView();
}

// The list must not be null. An empty one hides the button, as the damage panel would have nothing
// to show.
void BattleResultPanel::ShowInfo(RefList<BattleHero> role) {
    this->role = role;
    btnInfo->Active(!role->IsEmpty());
}

void BattleResultPanel::ShowView() {
    txtCountDown->SetText("");
    // A guide step under way holds back the countdown of a boss series, but not that of a tower
    // run.
    autoClose = (BossSeries::Left() > 0 && !GuideManager::Instance()->nowGuideVo) ||
                (Data().uiData->wujinTiaoZhan10 > 0 && battleType == BattleTypeDefine::WUJIN);
    tm = Clock::Time();
    dropReward = Data().tipData->param2;
    // The order of these calls matters: AddRewardUpPanel() checks whether a piece is on show and
    // passes on the height that ShowRewards() sets.
    if (!skip) ShowNewcomerPiece();
    ShowRewards();
    twbg->PlayForward();
    AddRewardUpPanel();
    for (auto boss : HardBosses)
        if (!StageRules::Reborn() && StageRules::Stage() == boss.stage && !ifWin &&
            battleType == BattleTypeDefine::FUBEN)
            guideTip135->GetNode()->Active(true);
}

void BattleResultPanel::ShowRewards() {
    // Rows of an earlier result would otherwise stay under the new ones.
    Tools::ClearTransFormChild(rewardGroup->GetNode());
    bars = RewardRows::Show(RewardRows::Merge(dropReward), "UI/BattlePanel/ResultPanel/BattleResultBar1",
                            rewardGroup->GetNode(), false);
    for (int i = 0; i < bars->Count(); ++i) {
        bars->At(i)->GetNode()->Position({300, -120.0f * static_cast<float>(i), 0});
        for (const Ref<DropItem>& item : *bars->At(i)->items)
            if (item->GetNode()->Active() && IsHighlighted(item->itemType))
                Make("Effects/zhuangbeiqianghua/zhuangbeitexiao", item->GetNode(), {50, -50, 0});
    }

    if (bars->Count() == 1) {  // there is room for larger ones
        float width = static_cast<float>(bars->First()->container->Width());
        // A row 500 wide grows by 620 / 500 = 1.24. One of 400 would need 1.55 and stops at 1.4,
        // and one of 800 keeps its size instead of shrinking. The lower limit of 1 on the width
        // avoids a division by zero for an empty row.
        bars->First()->GetNode()->Scale(Vector3{1, 1, 1} * std::clamp(RowWidth / std::max(width, 1.0f), 1.0f, 1.4f));
    }

    // A defeat counts as no rows and keeps the smallest frame, even if there are bars. The height
    // of the reward group below still follows the real count.
    int rows = ifWin ? bars->Count() : 0;
    imgZhanDouShengLi->Height(rows > 2 ? 705 : rows == 2 ? 645 : 535);
    groupBtm->Position({0, rows > 2 ? -172.0f : rows == 2 ? -100.0f : 0, 0});
    scroller->GetNode()->Position({0, rows > 1 ? -224.0f : -225.0f, 0});
    rewardGroup->Height(bars->Count() * RewardRows::Step);

    txtDropTitle->SetText(bars->IsEmpty() ? "" : Tr("xuezhan0082"));
    // The player's picture fills the space when there are no rewards to list.
    imgHead->GetNode()->Active(bars->IsEmpty());
    txtHead->SetText(Tr(ifWin ? "zhandou0043" : "zhandou0042"));
    if (Ref<StaticHeroVo> player = Tables().staticHeroPool->GetStaticDataVo(Data().roleVo->templateId))
        imgHead->SetPicture(ResourceManager::instance->GetHeroIcon(player->icon));
}

// Looks for the first reward that is also in the list of newcomer pieces and shows that one alone;
// without a match nothing changes. The place in the list names the sprite, counted from 1, so
// index 2 takes sprite "3".
void BattleResultPanel::ShowNewcomerPiece() {
    for (const std::string& entry : Text::Split(dropReward, "#")) {
        int piece = GameLevelPanel::rewardFuBenDrop->IndexOf(entry);
        if (piece < 0) continue;
        eft->Active(false);
        // The same step is booked twice: with false after 0.2 and with true after 1, which
        // ShowNewcomerEffect() turns into two different effects.
        for (bool second : {false, true})
            TimeLine::GetInstance()->AddTimeEvent(Bind(this, &BattleResultPanel::ShowNewcomerEffect), second ? 1 : 0.2f,
                                                  second, GetNode());
        groupXinShouReward->Active(true);
        xinShouRewardDrop->Create(entry);
        xinShouRewardDrop->IgnoreTouches();
        xinShouRewardIcon->SpriteName(std::to_string(piece + 1));
        xinShouRewardIcon->MakePixelPerfect();
        return;
    }
}

void BattleResultPanel::ShowNewcomerEffect(Value second) {
    if (second == Value(true)) Make("Effects/TaoZhuanJiHuo/Ji_Huo_UI", xinshouEftGroup, {-4.7f, 3.1f, 0});
    else Make("Effects/TaoZhuanJiHuo/TaoZhuanJiHuo", xinshouEftGroup);
}

// Runs from ShowView() and again when the newcomer's piece is tapped away. While the piece is up
// the first call does nothing, so the two never cover each other.
void BattleResultPanel::AddRewardUpPanel() {
    if (skip || battleType != BattleTypeDefine::FUBEN || !ifWin || groupXinShouReward->Active()) return;
    // In a run of challenges the one of the last victory may still be on its way out.
    if (Panels().GetPanelById(PANEL_ID::BattleRewardUpPanel)) Panels().Destroy(PANEL_ID::BattleRewardUpPanel);
    battleRewardUpPanel = Panels().Open<BattleRewardUpPanel>();
    // The panel gets the height of the reward list, so ShowRewards() must have run.
    if (battleRewardUpPanel) battleRewardUpPanel->Create(rewardGroup->Height());
}

void BattleResultPanel::OnStart() {
    OnClick(Bind(this, &BattleResultPanel::BtnClick), groupXinShouReward, btnEquip, btnHero, btnMe, btnGongLve, btnQQ,
            btnQQ2, btnInfo);
    groupCheck->callback = Bind(this, &BattleResultPanel::Select);
    groupCheck->disableCallback = Bind(this, &BattleResultPanel::SelectDisable);
    PlatDefine platform = GameMain::instance->platId;
    btnQQ->Active(GameMain::instance->ifQQinstalled &&
                  (platform == PlatDefine::Plat_NONE || platform == PlatDefine::Plat_IOS_Offical));
    btnQQ2->Active(btnQQ->Active());
    SendGuideTipPkt();
}

// Reads the outcome, so Create() has to come before OnStart().
void BattleResultPanel::SendGuideTipPkt() { GuideTipPanel::SettleRepeating(ifWin); }

void BattleResultPanel::OnFrame() {
    if (!autoClose) return;
    double left = tm + AutoCloseAfter - Clock::Time();
    // The fraction is cut off: 2.5 shows as 2 and 0.9 as 0. The limit keeps a late frame from
    // showing a negative number.
    txtCountDown->SetText(std::to_string(std::max(static_cast<int>(left), 0)));
    if (left <= 0) Panels().Destroy(intPanelId);
}

void BattleResultPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo) {
        if (auto damage = Panels().Open<BossBattleDamagePanel>()) damage->CreateInfo(role);
    } else if (clicked == btnHero || clicked == btnMe || clicked == btnEquip) {
        // The page is changed first; the hero button then also switches the view within it.
        Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, clicked == btnEquip ? ForgePage : MainRolePage);
        if (clicked == btnHero) Events().CallEvent(GameEventTypeDefine::ChangeHeroView, this);
    } else if (clicked == groupXinShouReward && boxXinShou) {
        eft->Active(true);
        // Hidden before the call below, which would otherwise return at once because the group is
        // active.
        groupXinShouReward->Active(false);
        AddRewardUpPanel();
    } else if (clicked == btnQQ) {
        MobileMessageTool::SendMessage(MobileMessageTool::Request_OpenUrl, Settings::Text("communityUrl"));
    } else if (clicked == btnGongLve) {
        Data().uiData->wujinTiaoZhan10 = 0;  // the next fight of a run would cover the guide
        // Remove() reads the run counter, so it has to be cleared before the panel is destroyed;
        // at 0 the battle screen closes as well.
        Panels().Destroy(intPanelId);
        Shortcuts::OpenPage(PANEL_ID::GongLvePanel);
    }
}

// The argument is ignored; the state is read from the check box itself.
void BattleResultPanel::Select(int) { BattleEnd::Mute(ifWin, battleType, groupCheck->Selected()); }

void BattleResultPanel::SelectDisable() { Tip(StageRules::LockedText(LastStageWithoutMuting)); }

void BattleResultPanel::RemovePanel() {
    // Stops OnFrame() from asking for the panel's destruction again while it is closing.
    autoClose = false;
    if (battleType == BattleTypeDefine::FUBEN) {
        Events().CallEvent(GameEventTypeDefine::ShowGuanQiaMiaoShu, this);
        if (!StageRules::Reborn()) SettleEarlyTips();
    }
    ShowEft();
    GuideManager::Instance()->RemoveGuideBtns(intPanelId, btnCloseBg);
}

/// The tip of a hard boss counts as seen from the stage before, and shows only to those who lose.
void BattleResultPanel::SettleEarlyTips() {
    Ref<List<int>> seen = Data().openSystemModel->openBtns;
    for (auto boss : HardBosses) {
        // At stage 13 this marks tip 133 and at stage 19 tip 134. The search first keeps a tip
        // from being added twice when several battles end at that stage.
        if (StageRules::Stage() == boss.stage - 1 && seen->IndexOf(boss.tip) < 0) seen->Add(boss.tip);
        if (StageRules::Stage() != boss.stage || ifWin) continue;
        // After a defeat at stage 14, tip 133 is no longer marked as seen. The event is then
        // raised locally, with an empty value, to announce the change.
        seen->Remove(boss.tip);
        Events().CallEvent(Opcodes::RESPONSE_OPENSYSTEM, Value());
    }
}

void BattleResultPanel::ShowEft() {
    // A defeat may list rewards too, but they neither fly nor sound.
    if (!ifWin) return;
    for (const Ref<BattleResultBar>& bar : *bars)
        for (const Ref<DropItem>& item : *bar->items)
            if (item->GetNode()->Active()) item->ShowFlyEft({});
    AudioManager::instance->PlayYinXiao("4_ReceiveReward");
}

void BattleResultPanel::Remove() {
    if (UIManager::instance) {
        // The flag is set while a battle screen is up and cleared by its Remove(), so other
        // battles leave the run counter alone.
        if (Data().inFuBenBattle) LeaveBattleScreen();
        Panels().Destroy(PANEL_ID::GetRewardPanel);
    }
    if (Data().ShowLevelUp) Events().CallEvent(GameEventTypeDefine::ShowLevelUp, this);
    Events().CallEvent(GameEventTypeDefine::PnClose, this);
    // Null when no reward-up panel was opened, as after a defeat.
    if (battleRewardUpPanel) battleRewardUpPanel->WhenDistory();
    if (guideTip135->GetNode()->Active()) guideTip135->ClickTip();
}

/// In a run through the tower the screen stays for the next floor.
void BattleResultPanel::LeaveBattleScreen() {
    if (battleType == BattleTypeDefine::WUJIN) {
        // With the counter at 2 the run goes on and drops to 1; the next result finds 1, ends the
        // run and closes the screen. More than 299 attacks end it whatever the counter says.
        bool goesOn = Data().uiData->wujinTiaoZhan10 > 1 && Data().wuJingModel->attackTime <= MostTowerAttacks;
        Events().CallEvent(GameEventTypeDefine::WuJinLianXu, goesOn);
        // Lowered after the event, so a listener called at once still reads the old value. It can
        // fall below zero, which the tests here treat like zero.
        --Data().uiData->wujinTiaoZhan10;
        if (goesOn) return;
    }
    Panels().Destroy(PANEL_ID::BattlePanel2);
}
