#include "client/campwar/CampWar.h"
#include "client/config/StaticAchievementPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticOpenSystemPool.h"
#include "client/core/PlayerKey.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/localStorage.h"
#include "client/login/FangChenMiHelper.h"
#include "client/mainhub/MainPanel.h"
#include "client/model/BossHuoDongModel.h"
#include "client/model/ChengHaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/model/XinYuanModel.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/GameLevelPanel.h"
#include "client/stage/JuQingDialogPanel.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideManager.h"
#include "client/tasks/achievements/AchievementProgressPanel.h"
#include "client/ui/GlobalDefine.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/TapShield.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/popups/ConfirmPanel.h"

namespace {
constexpr int ComicStep = 1, StoryStep = 2;

bool IsShown(PANEL_ID panel) { return Panels().HadOpenPanel(static_cast<int>(panel)); }

/// Answering a question may lead to another page, which would end the fight.
bool WatchesFight() {
    return IsShown(PANEL_ID::BattlePanel2) || IsShown(PANEL_ID::MoNiZhanPanel) ||
           IsShown(PANEL_ID::WeiMianZhanTiaoZhanPanel);
}

/// Whoever calls a hero, follows the guide or fights a boss is congratulated afterwards.
bool IsAbsorbed() {
    const Ref<GameLevelPanel>& road = GameLevelPanel::instance;
    return WatchesFight() || (road && road->inBossOrFuBenBattle) || GuideManager::Instance()->nowGuideVo ||
           IsShown(PANEL_ID::ZhaoMuPanel) || IsShown(PANEL_ID::HeroFirstGetPanel) ||
           IsShown(PANEL_ID::HeroFirstGetLiHuiPanel);
}

/// Reminders come again with each boss event.
std::string ThisSeason(const char* reminder) { return std::to_string(Data().bossHuoDongModel->startTime) + reminder; }
}

// ---- after a login

/// Each panel of the sequence raises the step when it closes, and brings us here again. So does every step of the
/// tutorial, which is why the black cover only opens for a panel that stands on it.
void MainPanel::ShowGuide(Value) {
    constexpr int OpeningStory = -1;
    const RoleVo& role = *Data().roleVo;
    if (role.guideId > ComicStep && !std::exchange(initYinYue, true)) AudioManager::instance->InitYinYue();
    if (role.guideId > StoryStep && role.IsNamed()) {
        Panels().Destroy(PANEL_ID::BlackPanel);
        return ShowGuaJi({});
    }
    Panels().Create(PANEL_ID::BlackPanel);
    if (role.guideId <= ComicStep) Panels().Create(PANEL_ID::SiGePanel);
    else if (role.guideId > StoryStep) Panels().Create(PANEL_ID::CreateRolePanel);
    else if (auto story = Panels().Open<JuQingDialogPanel>())
        story->CreateGuanKa(Tables().staticOpenSystemPool->GetStaticDataVo(OpeningStory));
}

void MainPanel::ShowGuaJi(Value) {
    FubenModel& stages = *Data().fubenModel;
    if (stages.openGuaJi || stages.lastGuaJiTime < 0) return;
    stages.openGuaJi = true;
    const int level = Data().roleVo->level;
    if (level < 1) return;
    // After a relink the player may have popups open, but the cards of the rewards have to stay in front. A fight is
    // watched to its end first.
    const int cards = GlobalDefine::GetLayerIndex(static_cast<int>(PANEL_ID::BuyPanel));
    Panels().Create(PANEL_ID::OffLinePanel, IsShown(PANEL_ID::BattlePanel2)
                                                ? UIManager::OwnLayer
                                                : std::min(Shortcuts::FrontLayer(PANEL_ID::OffLinePanel), cards));
    // A new player has earned nothing yet, but it is this panel's closing that starts the tutorial.
    if (level == 1) Panels().Destroy(PANEL_ID::OffLinePanel);
}

void MainPanel::OnStartPacketEnd(Value) {
    Data().fubenModel->openGuaJi = false;
    ShowGuide({});
}

/// Before a new link has brought the player's data he would look like a new one. The panel comes again with them.
void MainPanel::OfflinePanelClose(Value) {
    if (!Data().loadfinished) return;
    GuideManager::Instance()->StartGuide();
    if (GuideManager::Instance()->nowGuideVo) return;
    RemindOfCampWar();
    RemindOfTitle();
    OfferWish();
}

void MainPanel::RemindOfCampWar() {
    const ZhenYingData& war = *Data().zhenYingModel->zhenYingData;
    bool called = StageRules::Reborn() || Data().roleVo->level >= CampWar::CallLevel;
    if (called && StageRules::Passed(CampWar::OpeningStage) && war.day == CampWar::SignUpDay && !war.baoming &&
        ServerTime::IsBetween(war.startTime, war.endTime))
        Confirm(Tr("dishiyipi0124"), Bind(this, &MainPanel::OpenReminded),
                static_cast<int>(PANEL_ID::ZhenYingZhanBaoMingPanel));
}

void MainPanel::RemindOfTitle() {
    constexpr int BossSlayer = 100078;
    const ChengHaoModel& titles = *Data().chenghaoModel;
    if (!titles.chIds->Contains(BossSlayer) || titles.nowUseId == BossSlayer) return;
    std::string key = PlayerKey(ThisSeason("bossshashouTip"));
    if (!localStorage::getItem(key).empty()) return;
    Confirm(Tr("dishiwupi0074"), Bind(this, &MainPanel::OpenReminded), static_cast<int>(PANEL_ID::AchievementPanel));
    localStorage::setItem(key, "true");
}

void MainPanel::OpenReminded(Value panelId) { Panels().Create(panelId.Get<int>()); }

void MainPanel::OfferWish() {
    XinYuanModel& wishes = *Data().xinYuanModel;
    if (!wishes.IfShowXinYuanHuoDong()) return;
    std::string key = PlayerKey(ThisSeason("XinYuanOpen"));
    if (int offered = 0; Number::TryInt(localStorage::getItem(key), offered) && offered == wishes.xinyuanGroupId)
        return;
    TapShield::Cover(Panels().Create(PANEL_ID::XinYuanPanel));
    localStorage::setItem(key, std::to_string(wishes.xinyuanGroupId));
}

// ---- while playing

/// There is one dialog, so a player who is short of both kinds of room is only asked about the heroes.
void MainPanel::RoleInfo(Value) {
    constexpr int Full = 500, ForgeStage = 46;
    if (!IsAskedSomethingElse() && !WatchesFight()) {
        if (Data().equipModel->items->Count() >= Full && Data().fubenModel->guajiLevel > ForgeStage &&
            !IsShown(PANEL_ID::EquipRongLianPanel))
            Confirm(Tr("diqipi0099"), Bind(this, &MainPanel::RongLian));
        if (Data().heroModel->cells->Count() >= Full && !IsShown(PANEL_ID::HERO_TIQUJIBAN_Panel) &&
            !IsShown(PANEL_ID::ZhaoMuPanel))
            Confirm(Tr("diqipi0100"), Bind(this, &MainPanel::FenJie));
    }
    if (FangChenMiHelper::instance) FangChenMiHelper::instance->KickOut();
}

/// A question about a purchase must not turn into another one under the player's finger.
bool MainPanel::IsAskedSomethingElse() {
    Ref<Node> open = Panels().GetPanelById(PANEL_ID::ConfirmPanel);
    if (!open) return false;
    const auto& ok = open->Get<ConfirmPanel>()->OK;
    return ok != Bind(this, &MainPanel::RongLian) && ok != Bind(this, &MainPanel::FenJie);
}

/// A fight may have begun since the question came up. It comes up again afterwards.
void MainPanel::RongLian(Value) {
    constexpr int ForgePage = 5;
    if (WatchesFight()) return;
    Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, ForgePage);
}

/// The panels that close hold heroes whom the player may now part with.
void MainPanel::FenJie(Value) {
    Panels().Create(PANEL_ID::HERO_TIQUJIBAN_Panel);
    for (PANEL_ID picker : {PANEL_ID::HERO_SHENGJI_Panel, PANEL_ID::HERO_SHENGXING_Panel, PANEL_ID::HERO_PINJIE_Panel,
                            PANEL_ID::YuanZhengHeroChoosePanel})
        Panels().Destroy(picker);
}

/// Backwards, so that the one popup ends up with the earliest. Those of battles are set aside.
void MainPanel::ShowAchievement(Value) {
    constexpr float SecondsBetweenLooks = 0.5f;
    Ref<List<int>> reached = Data().achId;
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &MainPanel::ShowAchievement));
    if (!reached->IsEmpty() && IsAbsorbed()) {
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &MainPanel::ShowAchievement), SecondsBetweenLooks, {},
                                              GetNode());
        return;
    }
    while (!reached->IsEmpty()) {
        int id = reached->Last();
        reached->RemoveAt(reached->Count() - 1);
        Ref<StaticAchievementVo> row = Tables().staticAchievementPool->GetStaticDataVo(id);
        if (!row) Log::Warning("there is no achievement " + std::to_string(id));
        else if (row->groupId == 1 || row->groupId == 5) Data().zhandouAchId->Add(id);
        else if (auto popup = Panels().Open<AchievementProgressPanel>()) popup->Create(id);
    }
}

// ---- the pay cover

void MainPanel::PaySuccess(Value) {
    Panels().Destroy(PANEL_ID::ChongZhiMethodPanel);
    HidePayCover();
}

void MainPanel::PayFail(Value) { HidePayCover(); }

void MainPanel::GetSuccess(Value) {
    if (Data().tipData->requestId == Opcodes::RESPONSE_CHONGZHI) HidePayCover();
}

void MainPanel::HidePayCover() {
    payRect->GetNode()->Active(false);
    payRect->Depth(GetNode()->Get<ClipPanel>()->Depth() + 50);
}
