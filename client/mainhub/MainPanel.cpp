/*
 * Runs the main screen, which switches between a stage map and a town of tappable buildings.
 * Static tables of member pointers tie each building to its button, name plate, target panel and
 * tip bubbles, so start-up, redrawing, tapping and teardown walk the same rows. Messages and game
 * events call the handlers registered in Subscribe; the town's looks and dots are redrawn only
 * while inMainCityView is true, so ChangePanel refreshes them on entry. Guided scrolling waits for
 * the first map tween to finish, then moves the town and its clip window together with dragging
 * switched off. Remove undoes the registrations.
 */
#include "client/mainhub/MainPanel.h"

#include "client/campwar/CampWar.h"
#include "client/core/PlayerKey.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/events/EventClock.h"
#include "client/home/JiaYuanPanel.h"
#include "client/mainhub/Entrances.h"
#include "client/mainhub/MainBtnState.h"
#include "client/mainhub/RedPointManager.h"
#include "client/mainhub/TownDots.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/LianZhiModel.h"
#include "client/model/UIDataModel.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideManager.h"
#include "client/tasks/GuideTipPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/tweens/TweenOffset.h"
#include "engine/ui/ScrollView.h"

#include <span>

namespace {
using Bubble = Ref<GuideTipPanel> MainPanel::*;

// One row of the building table. It holds pointers to members rather than references, so the table
// can be constant and exist before any panel does; each use applies them to the current panel with
// this->*.
struct Building {
    Ref<Sprite> MainPanel::*button;
    // UpdateBtnState skips a row whose plate is null, bubbles included, so a row that needs its
    // bubbles checked there must have a plate.
    Ref<MainBtnState> MainPanel::*plate;  // none where the look follows no gate
    PANEL_ID panel;
    std::vector<Bubble> bubbles;
};
// Row order matters: guidedBuildings takes the first twelve, ending at btnJueXing. A row inserted
// above that point pushes btnJueXing out of the tutorial's reach. A row's panel also decides
// whether the building is drawn open, even where OpenPanel handles the tap separately, as for
// btnJiaYuan.
const Building buildings[] = {
    {&MainPanel::btnZhaoMu, &MainPanel::jiuguanWenZi, PANEL_ID::ZhaoMuPanel, {&MainPanel::guideTip36}},
    {&MainPanel::btnFuBen, &MainPanel::fubenWenZi, PANEL_ID::EverydayFuBenPanel, {&MainPanel::guideTip35}},
    {&MainPanel::btnLianZhi, &MainPanel::lianzhiwenzi, PANEL_ID::LianZhiPanel, {&MainPanel::guideTip15}},
    {&MainPanel::btnWuJin, &MainPanel::wujinwenzi, PANEL_ID::WuJinPanel, {&MainPanel::guideTip37}},
    {&MainPanel::groupTuJian, &MainPanel::tujianguanWenZi, PANEL_ID::HERO_TUJIAN_Panel, {&MainPanel::guideTip38}},
    {&MainPanel::btnPVP, &MainPanel::jjcwenzi, PANEL_ID::PVPPanel, {&MainPanel::guideTip39}},
    {&MainPanel::btnHeChengGuan, &MainPanel::hechengguanWenZi, PANEL_ID::HeroHeChengPanel, {&MainPanel::guideTip40}},
    {&MainPanel::btnBoss, &MainPanel::bosswenzi, PANEL_ID::BossBattlePanel, {&MainPanel::guideTip42}},
    {&MainPanel::btnSpecialFuBen,
     &MainPanel::teshufubenwenzi,
     PANEL_ID::SpecialFuBenPanel,
     {&MainPanel::guideTip45, &MainPanel::guideTip47, &MainPanel::guideTip132}},
    {&MainPanel::btnTanSuo, &MainPanel::tansuowenzi, PANEL_ID::TanSuoPanel, {&MainPanel::guideTip48}},
    {&MainPanel::btnShenQi, &MainPanel::shenqiwenzi, PANEL_ID::ShenQiListPanel, {&MainPanel::guideTip53}},
    {&MainPanel::btnJueXing, &MainPanel::juexingwenzi, PANEL_ID::JueXingListPanel, {}},
    {&MainPanel::btnXueZhan, &MainPanel::xuezhanwenzi, PANEL_ID::XueZhanJJCPanel, {&MainPanel::guideTip55}},
    {&MainPanel::btnLaXiang, &MainPanel::laxiangguanwenzi, PANEL_ID::LaXiangGuanPanel, {&MainPanel::guideTip51}},
    {&MainPanel::btnYuanZheng, &MainPanel::yuanzhengwenzi, PANEL_ID::YuanZhengPanel, {&MainPanel::guideTip57}},
    {&MainPanel::btnZuDui, &MainPanel::zuduiwenzi, PANEL_ID::ZuDuiZhanPanel, {&MainPanel::guideTip61}},
    {&MainPanel::btnJiaYuan, &MainPanel::jiayuanwenzi, PANEL_ID::JiaYuanPanel, {&MainPanel::guideTip72}},
    {&MainPanel::btnZhuZhan, &MainPanel::zhuzhanwenzi, PANEL_ID::ZhuZhanSelectHeroPanel, {}},
    {&MainPanel::btnWeiMianZhan, nullptr, PANEL_ID::WeiMianZhanBaoMingPanel, {}},
    {&MainPanel::btnShop, nullptr, PANEL_ID::ShopPanel, {}},
};
/// The tutorial can point at the first twelve.
const std::span guidedBuildings(buildings, 12);

/// Buttons that the template or a script may add to the screen.
const std::pair<std::string_view, PANEL_ID> shortcuts[] = {
    {"btnActive7", PANEL_ID::Active7Panel},
    {"btnActive15", PANEL_ID::Active15Panel},
    {"btnBossHuoDong", PANEL_ID::BossHuoDongPanel},
    {"btnXinShouJingYan", PANEL_ID::XinShouJingYanPanel},
    {"btnFriend", PANEL_ID::FriendPanel},
    {"btnDaTiHuoDong", PANEL_ID::DaTiPanel},
    {"btnRank", PANEL_ID::RankingPanel},
    {"btnTaoZhuangDuiHuan", PANEL_ID::EquipChangePanel},
    {"btnJiZi", PANEL_ID::JiZiPanel},
    {"btnChapterDesc", PANEL_ID::JuQingHuiGuPanel},
    {"btnDoubleSystem", PANEL_ID::DoubleTipPanel},
    {"btnXueJingUp", PANEL_ID::XueJingUpPanel},
    {"btnQianDao", PANEL_ID::QianDaoPanel},
    {"btnMoNiZhan", PANEL_ID::MoNiZhanPanel},
    {"btnShuangMianBoss", PANEL_ID::ShuangMianBossPanel},
    {"btnPackage", PANEL_ID::PackagePanel},
    {"btnShouChong", PANEL_ID::ShouChongPanel},
    {"btnGongLve", PANEL_ID::GongLvePanel},
    {"btnLaXiangDuiHuan", PANEL_ID::LaXiangExchangePanel},
    {"btnChongZhi", PANEL_ID::LeiChongPanel},
    {"btnLaoQuRewardBtn", PANEL_ID::LaoQuQianDaoPanel},
    {"btnEmail", PANEL_ID::EMAILPANEL},
    {"btnEveryDayTask", PANEL_ID::EveryDayTaskPanel},
};

/// Where the town stands for a row of the tutorial, or for a bubble. Of several that hold, the last counts.
struct Stop {
    // The x position that the town node slides to, passed to ScrollView with y 0.
    float x;
    // Compared with the guide's nowStep and nowIndex, and both must match. They are ignored when a
    // bubble is set.
    int step = 0, index = 0;
    Bubble bubble = nullptr;
};
const Stop stops[] = {
    {-1432, 16, 1},
    {664, 28, 3},
    {62, 29, 3},
    {-765, 34, 3},
    {609, 35, 3},
    {-589, 36, 3},
    {596, 40, 3},
    {-1093, 39, 3},
    {-1032, 37, 3},
    {.x = -1032, .bubble = &MainPanel::guideTip47},
    {119, 38, 3},
    {.x = 224, .bubble = &MainPanel::guideTip51},
    {-1434, 41, 3},
    {-715, 42, 3},
    {.x = -180, .bubble = &MainPanel::guideTip55},
    {.x = -1333, .bubble = &MainPanel::guideTip57},
    {.x = -1095, .bubble = &MainPanel::guideTip61},
    {.x = -414, .bubble = &MainPanel::guideTip72},
};

// These values arrive as plain integers in the ChangeMainPanel event, so the numbers are part of
// the contract with whoever raises it.
enum View { StageMap = 1, Town };
// The key under which the guide buttons are registered; OnStart and Remove must use the same one.
constexpr int OwnId = static_cast<int>(PANEL_ID::MainPanel);
}

// Handlers are subscribed first and then called once by hand with an empty value, so the screen
// reflects data that is already there instead of waiting for the next message. The panel begins on
// the stage map, so this first UpdateTip draws no dots; ChangePanel calls it again on entering the
// town.
void MainPanel::OnStart() {
    AudioManager::instance->PlayYinYue("");
    // Any stored text other than exactly "true" leaves shaking off.
    Data().ifShake = localStorage::getItem("shake1") == "true";
    AudioManager::instance->InitYinYue();
    AddRoleResPanel(301);
    // All buildings share one handler, which tells them apart by the name of the tapped node.
    for (const Building& building : buildings) OnClick(Bind(this, &MainPanel::OpenPanel), (this->*building.button));
    Subscribe();
    payRect->GetNode()->Active(false);
    battleGroup->Active(true);
    zhuchengGroup->Active(false);
    RoleInfo({});
    UpdateTip({});
    ShowGuide({});
    ShowAchievement({});
    // The setting is kept per role and defaults to on: an empty value or "True", with a capital T,
    // enables it. During review it is off whatever is stored.
    std::string hints = localStorage::getItem(std::to_string(Data().roleId) + "#showGongLveInBattle");
    Data().uiData->showGongLveInBattle = (hints.empty() || hints == "True") && !GameMain::instance->inReview;
    Events().CallEvent(GameEventTypeDefine::ShowGongLveBtn, Data().uiData->showGongLveInBattle);
    // Dragging stays off until MapTwOnFinish, so the player cannot pull the town while its opening
    // tween plays.
    EnableDrags(false);
    GetNode()->GetOrAdd<EventClock>();
    mapTw->SetOnFinished(Bind(this, &MainPanel::MapTwOnFinish));
    for (const Building& building : guidedBuildings)
        GuideManager::Instance()->AddGuideBtns(OwnId, (this->*building.button)->GetNode());
}

void MainPanel::Subscribe() {
    // RESPONSE_FUBEN and RESPONSE_ROLE_HERO_INFO also stand in the next list, so one such message
    // runs both RoleInfo and UpdateBtnState.
    listening.Add({Opcodes::RESPONSE_ROLE_INFO, Opcodes::RESPONSE_FUBEN, Opcodes::RESPONSE_ROLE_HERO_INFO},
                  Bind(this, &MainPanel::RoleInfo));
    listening.Add({Opcodes::RESPONSE_FUBEN, Opcodes::RESPONSE_ROLE_HERO_INFO, Opcodes::RESPONSE_CHONGZHI,
                   Opcodes::RESPONSE_ACTIVE15, Opcodes::RESPONSE_ACTIVEXUEJING, Opcodes::RESPONSE_BOSS_HUODONG_DATA,
                   Opcodes::RESPONSE_XINGSHOUJINGYAN, Opcodes::RESPONSE_LAOQU_REWARD, Opcodes::RESPONSE_MONIZHAN,
                   Opcodes::RESPONSE_WEIMIANZHAN_DATA},
                  Bind(this, &MainPanel::UpdateBtnState));
    // A dot's messages live in its TownDot row. UpdateTip walks the same table, so a new row there
    // is both subscribed and included in the full refresh.
    for (const TownDot& dot : TownDot::all)
        for (int message : dot.messages) listening.Add(message, Bind(this, dot.onBuilding));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &MainPanel::GetSuccess));
    listening.Add(Opcodes::RESPONSE_OPENSYSTEM, Bind(this, &MainPanel::OpenSystem));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &MainPanel::OnStartPacketEnd));
    listening.Add(GameEventTypeDefine::GuideEvent, Bind(this, &MainPanel::ShowGuide));
    listening.Add(GameEventTypeDefine::ChangeMainPanel, Bind(this, &MainPanel::ChangePanel));
    listening.Add(GameEventTypeDefine::PaySuccess, Bind(this, &MainPanel::PaySuccess));
    // Under the cover nobody could answer whether to link again.
    listening.Add({GameEventTypeDefine::PayFail, GameEventTypeDefine::NetConnectError},
                  Bind(this, &MainPanel::PayFail));
    listening.Add(GameEventTypeDefine::ClickEquipItem, Bind(this, &MainPanel::ClickChongZhi));
    listening.Add(GameEventTypeDefine::ShowAchievement, Bind(this, &MainPanel::ShowAchievement));
    listening.Add(GameEventTypeDefine::OfflinePanelClose, Bind(this, &MainPanel::OfflinePanelClose));
    // Bound to GameMain rather than to this panel, yet held in the same listening set, so
    // RemoveAll in Remove drops it too.
    listening.Add(GameEventTypeDefine::QuDaoLogout, Bind(&*GameMain::instance, &GameMain::Quit));
}

// Mirrors OnStart: the guide buttons are withdrawn while the manager still exists, and the manager
// is destroyed last. A button reference that is already empty is skipped, since its node could not
// be asked for.
void MainPanel::Remove() {
    for (const Building& building : guidedBuildings)
        if (Ref<Sprite> button = this->*building.button)
            GuideManager::Instance()->RemoveGuideBtns(OwnId, button->GetNode());
    listening.RemoveAll();
    GuideManager::Instance()->Destroy();
}

/// The server says nothing when a refining run ends.
void MainPanel::OnFrame() {
    constexpr int64_t SecondsPerItem = 7200;
    for (const Ref<LianZhiVo>& slot : *Data().lianzhiModel->cells) {
        if (!slot || slot->itemId == 0) continue;
        // Times are in milliseconds and are reduced to seconds here; each item takes 7200 seconds.
        // With two items the run lasts 14400 seconds, so 14,400,000 ms after the start the sum is
        // -14400 + 14400 = 0 and the run counts as done.
        bool done = (slot->startTime - Data().GetServerTime()) / 1000 + slot->num * SecondsPerItem <= 0;
        // Stores the new state and returns the old one, so the event fires on the change from
        // running to done and not on every frame. A new run in the slot sets tip back to false,
        // which arms it again.
        bool told = std::exchange(slot->tip, done);
        if (done && !told) Events().CallEvent(GameEventTypeDefine::UpdateLianZhiTip, this);
    }
}

void MainPanel::OpenSystem(Value) {}
void MainPanel::ClickChongZhi(Value) {}

void MainPanel::ChangePanel(Value view) {
    int shown = view.Get<int>();
    if (shown != StageMap && shown != Town) return;
    // Must be set before the two refreshes below, because both read it and draw nothing while the
    // stage map is shown.
    inMainCityView = shown == Town;
    UpdateTip({});
    UpdateBtnState({});
    battleGroup->Active(!inMainCityView);
    zhuchengGroup->Active(inMainCityView);
    Panels().ClearMainUpPanel(0);
    // On the first visit the map tween is still to finish, and MapTwOnFinish does the scrolling
    // itself. Later visits have no such callback, so the scroll is scheduled here after a short
    // delay.
    if (inMainCityView && ifMapTwFinish)
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &MainPanel::DelayedGuideScroll), 0.1f, {}, GetNode());
}

// ---- buildings

void MainPanel::UpdateBtnState(Value) {
    // Messages that arrive while the stage map is shown are dropped here; nothing is lost, because
    // ChangePanel calls this again on entering the town.
    if (!inMainCityView) return;
    for (const Building& building : buildings) {
        if (!building.plate) continue;
        // A locked building is tinted black but stays tappable.
        bool open = StageRules::IsOpen(building.panel);
        (this->*building.button)->Tint(open ? Color::White() : Color::Black());
        (this->*building.plate)->SetStateOpen(open);
        // Bubbles of one building stand in one place, and a tap follows them all.
        for (Bubble bubble : building.bubbles) (this->*bubble)->CheckActive();
    }
    ShowPlaneWar();
}

void MainPanel::ShowPlaneWar() {
    // In review the plate is simply shown as open, and the early return also skips the lines at
    // the end that hide the button.
    if (GameMain::instance->inReview) return weimianzhanwenzi->SetStateOpen(true);
    const WeiMianZhanModel& war = *Data().weiMianZhanModel;
    const bool firstCamp = war.data->zhenying == 1;
    // Both conditions are needed: a running war still shows a closed plate to a player who has not
    // passed stage 600.
    const bool open = war.data->open && StageRules::Passed(600);
    weimianzhanwenzi->SetStateOpen(open);
    if (open) {
        weimianzhanwenzi->imgDi->SpriteName(firstCamp ? "btn_zcicon" : "btn_zcicon02");
        weimianzhanwenzi->imgIcon->SpriteName(firstCamp ? "zcicon_weimian" : "zcicon_weimian02");
        weimianzhanwenzi->text->GradientTop(firstCamp ? Color::Bytes(184, 255, 246) : Color::Bytes(255, 245, 222));
    }
    // The finals begin at the exact moment day1Time + endTime1. With 1000 and 500, a server time
    // of 1499 still gives the ordinary text and 1500 gives the finals text.
    const bool finals = war.data->open && Data().GetServerTime() >= war.day1Time + war.endTime1;
    weimianzhanwenzi->text->SetText(Tr(finals ? "dishiwupi0484" : "dishiwupi0005"));
    std::string effect = std::string(finals ? "ZuiZhongJueZhan" : "WeiMianZhan") + (firstCamp ? "_F" : "_T");
    // This method runs on many messages, so the effect is rebuilt only when its name differs from
    // that of the first child, for instance when WeiMianZhan_F becomes ZuiZhongJueZhan_F.
    if (war.data->open && (transWeiMianZhanEft->ChildCount() == 0 || transWeiMianZhanEft->Child(0)->Name() != effect)) {
        Tools::ClearTransFormChild(transWeiMianZhanEft);
        Make("Effects/WeiMianZhan/A_WeiMianZhan_RuKo/" + effect, transWeiMianZhanEft);
    }
    // Only a build in review offers this way in.
    btnWeiMianZhan->GetNode()->Active(false);
    transWeiMianZhanEft->Active(false);
}

void MainPanel::OpenPanel(Ref<Node> btn) {
    if (Ref<Node> group = btn->Parent(); group && (group->Name() == "groupBtns0" || group->Name() == "groupBtns1"))
        Events().CallEvent(GameEventTypeDefine::OpenMainBtns, this);
    // Names with their own rules are handled first and return; the rest fall through to the
    // building table and then to the shortcuts. A name found in none of them opens nothing.
    const std::string name = btn->Name();
    if (name == "btnJiaYuan") return OpenHome();
    if (name == "btnWeiMianZhan") return OpenPlaneWar();
    if (name == "btnYueKa") return Entrances::OpenCards();
    if (name == "btnZhenYingZhan") {
        if (CampWar::IsOpen()) return Entrances::OpenCampWar();
        return Tip(StageRules::LockedText(CampWar::OpeningStage, Tr("dishiyipi0122")));
    }
    if (name == "btnShenQi") {
        Panels().Create(PANEL_ID::ShenQiListPanel);
        return guideTip53->ClickTip();
    }
    // Matching uses the node's name in the template, not the field's name, so renaming a node
    // there changes which row a tap finds.
    for (const Building& building : buildings) {
        if ((this->*building.button)->GetNode()->Name() != name) continue;
        for (Bubble bubble : building.bubbles) (this->*bubble)->ClickTip();
        Panels().Create(building.panel);
    }
    for (auto [shortcut, panel] : shortcuts)
        if (shortcut == name) Panels().Create(panel);
}

void MainPanel::OpenPlaneWar() {
    const WeiMianZhanData& war = *Data().weiMianZhanModel->data;
    if (!GameMain::instance->inReview && (!war.open || war.zhenying == 0)) return Tip(Tr("dishiwupi0075"));
    // The key includes war.index, so the introductory panel appears once per player for each
    // index: index 3 gives "weimianzhanEnter3" as the part handed to PlayerKey, and index 4 starts
    // afresh.
    std::string entered = PlayerKey("weimianzhanEnter" + std::to_string(war.index));
    bool first = localStorage::getItem(entered).empty();
    Panels().Create(first ? PANEL_ID::WeiMianZhanBaoMingFirstPanel : PANEL_ID::WeiMianZhanBaoMingPanel);
    if (first) localStorage::setItem(entered, "true");
}

/// Who has no plot yet chooses one in the street.
void MainPanel::OpenHome() {
    constexpr int OwnHome = 0;
    if (Data().jiaYuanModel->jieIndex == 0) {
        Panels().Create(PANEL_ID::JiaYuanStreetPanel);
    } else {
        Ref<JiaYuanPanel> home = Panels().Open<JiaYuanPanel>();
        // If the panel was not opened, the bubble below is left untouched, so the hint is not used
        // up.
        if (!home) return;
        home->Create(OwnHome);
    }
    guideTip72->ClickTip();
}

// ---- scrolling

void MainPanel::EnableDrags(bool enabled) {
    for (const auto& drag : *drags) drag->Enabled(enabled);
}

void MainPanel::MapTwOnFinish() {
    // Must come before GuideScroll, which may start a slide that turns dragging off again; in the
    // other order the player could drag during the slide.
    EnableDrags(true);
    ifMapTwFinish = true;
    GuideScroll();
}

void MainPanel::DelayedGuideScroll(Value) { GuideScroll(); }

void MainPanel::GuideScroll() {
    Ref<GuideManager> guide = GuideManager::Instance();
    // There is no early exit, so a later match calls ScrollView again and replaces the target. At
    // step 37, index 3 the target is -1032, but if guideTip51 is active as well, its later row
    // changes it to 224.
    for (const Stop& stop : stops)
        if (stop.bubble ? (this->*stop.bubble)->CheckActive()
                        : guide->nowStep == stop.step && guide->nowIndex == stop.index)
            ScrollView(stop.x, 0);
}

/// The window moves against the town, so it stays where it is on the screen.
void MainPanel::ScrollView(float x, float y) {
    EnableDrags(false);
    tpScroller->SetOnFinished(Bind(this, &MainPanel::OnScrollEnd));
    // Read before the tweens are reset, as both starting values and the correction in OnLateFrame
    // are measured from this position.
    const Vector3 from = scroller->GetNode()->Position();
    const Region window = scroller->BaseClipRegion();
    tpScroller->from = from;
    tpScroller->to = {x, y, from.z};
    // Both tweens share one duration so that town and window arrive together.
    toScroller->duration = tpScroller->duration;
    // Keeps position + clip offset + base region at zero on both axes. With the town at 0 and a
    // region x of 10 the offset starts at -10; for a target of 100 it ends at -110.
    toScroller->from = {-(from.x + window.x), -(from.y + window.y)};
    toScroller->to = {-(x + window.x), -(y + window.y)};
    tpScroller->ResetToBeginning();
    tpScroller->PlayForward();
    toScroller->PlatForward();
}

/// The window goes in fixed steps and the town with the frames; left alone, the screen's edges would flicker.
void MainPanel::OnLateFrame() {
    if (!toScroller->start) return;
    // Derives the offset from how far the town has really moved, not from the second tween's own
    // progress. Starting at offset -10, a town that has moved 50 gets -60, which keeps the sum at
    // zero.
    const Vector3 moved = scroller->GetNode()->Position() - tpScroller->from;
    scroller->ClipOffset({toScroller->from.x - moved.x, toScroller->from.y - moved.y});
}

void MainPanel::OnScrollEnd() {
    // The second tween is stopped and the exact final offset written, so no remainder of the last
    // step is left. Dragging returns before GuideCode1 is raised, so listeners find the town at
    // rest and usable.
    toScroller->Stop();
    scroller->ClipOffset(toScroller->to);
    EnableDrags(true);
    Events().CallEvent(GameEventTypeDefine::GuideCode1, {});
}

// ---- dots

void MainPanel::ShowDot(Ref<Node> dot, bool waiting) {
    // Does nothing on the stage map, not even hide a dot; the dot keeps its old state until
    // UpdateTip runs on the way back into the town.
    if (inMainCityView) dot->Active(waiting);
}

void MainPanel::UpdateTip(Value) {
    for (const TownDot& dot : TownDot::all) (this->*dot.onBuilding)({});
}

// These handlers ignore the message's value and read the current flags from Dots(), which is why
// UpdateTip can call them with an empty value. Where several flags share a dot, one of them is
// enough to show it.
void MainPanel::UpdateLaXiangPt(Value) { ShowDot(laxiangPt, Dots().blLaXiang || Dots().blLaXiangFuBen); }
void MainPanel::UpdateBossPt(Value) { ShowDot(bossPt, Dots().blBoss); }
void MainPanel::UpdateFuBenPt(Value) { ShowDot(fubenPt, Dots().blFuBen); }
void MainPanel::UpdateTeShuFuBenPt(Value) { ShowDot(teshufubenPt, Dots().blTeShuFuBen); }
void MainPanel::UpdateWuJinPt(Value) { ShowDot(wujinPt, Dots().blWuJin); }
void MainPanel::UpdateJJCPt(Value) { ShowDot(jjcPt, Dots().blJJC); }
void MainPanel::UpdateZhaoHuanPt(Value) { ShowDot(zhaohuanPt, Dots().blZhaoHuan); }
void MainPanel::UpdateTuJianPt(Value) { ShowDot(tujianPt, Dots().blTuJian); }
void MainPanel::UpdateTanSuoPt(Value) { ShowDot(tansuoPt, Dots().blTanSuo); }
void MainPanel::UpdateShenQiPt(Value) { ShowDot(shenqiPt, Dots().blShenQi); }
void MainPanel::UpdateLianZhiPt(Value) { ShowDot(lianzhiPt, Dots().blLianZhi); }
void MainPanel::UpdateJueXingPt(Value) { ShowDot(jueXingPt, Dots().blJueXing); }
void MainPanel::UpdateXueZhanPt(Value) {
    ShowDot(xuezhanPt, Dots().blXueZhan || Dots().blXueZhanBiWu || Dots().blXueZhanEmail);
}
// This dot belongs to the btnYuanZheng building, despite the different name.
void MainPanel::UpdateMiGongPt(Value) { ShowDot(migongPt, Dots().blMiGong); }
void MainPanel::UpdateZhuZhanPt(Value) { ShowDot(zhuzhanPt, Dots().blZhuZhanZhuCheng); }
void MainPanel::UpdateZuDuiPt(Value) {
    ShowDot(zuduiPt,
            Dots().blZuDuiZhan || Dots().blZuDuiZhanInfo || Dots().blZuDuiZhanRequest || Dots().blZuDuiZhanTask);
}
void MainPanel::UpdateJiaYuanPt(Value) { ShowDot(jiayuanpt, Dots().blJiaYuan); }
void MainPanel::UpdateWeiMianZhanPt(Value) { ShowDot(weimianzhanPt, Dots().blWeiMianZhan); }
