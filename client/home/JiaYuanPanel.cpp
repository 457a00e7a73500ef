/*
 * Runs the yard of a home, the player's own or a visited one, and leads from it to the other home
 * screens. Create chooses the home; ShowView fetches its record and redraws ground, buildings,
 * owner line, hints, pet and summoned figure from it. In the own yard each home report comes back
 * to ShowView, and the panel raises the same event itself when the pet is due. Touches go through
 * BtnClick, which opens panels, sends requests or switches to decorating. The visibility of
 * groupNormal tells the other methods whether decorating is on.
 */
#include "client/home/JiaYuanPanel.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanChongWuPool.h"
#include "client/config/StaticJiaYuanFeiQiuPool.h"
#include "client/config/StaticJiaYuanZhuWuPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/home/Home.h"
#include "client/home/HomeRequest.h"
#include "client/home/decoration/JiaYuanZhuangBanMenu.h"
#include "client/home/decoration/JiaYuanZhuangBanStage.h"
#include "client/home/farm/Crop.h"
#include "client/home/farm/JiaYuanFarmPanel.h"
#include "client/home/farm/JiaYuanNongTianCell.h"
#include "client/home/house/JiaYuanHeroCell.h"
#include "client/home/house/JiaYuanHousePanel.h"
#include "client/home/house/JiaYuanKuoJianPanel.h"
#include "client/home/log/HomeLog.h"
#include "client/home/log/JiaYuanDialogPanel.h"
#include "client/home/monument/JiaYuanMonumentPanel.h"
#include "client/home/pet/JiaYuanPetPanel.h"
#include "client/home/shop/JiaYuanShopPanel.h"
#include "client/home/street/JiaYuanFriendPanel.h"
#include "client/home/street/JiaYuanStreetPanel.h"
#include "client/home/workers/JiaYuanWorkPanel.h"
#include "client/home/workers/Workplaces.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/Refusal.h"
#include "client/ui/audio/AudioManager.h"
#include "engine/ui/TouchArea.h"

#include <optional>

namespace {
/// The ground at each level of expansion.
constexpr Region grounds[] = {{0, 0, 1520, 1680}, {380, 0, 2260, 1680}, {760, 0, 3040, 1680}};
constexpr int buildings[] = {Home::HOUSE, Home::FARM, Home::MONUMENT, Home::PET};
constexpr int summonedDepth = 2696;
// The figure shown when the summoned role is "norole".
constexpr int keeperOfTheStone = HeroDefine::MainRole;
constexpr float flinchSeconds = 0.3f;

void ShowHint(const Ref<TweenScale>& hint, bool& shown, bool wanted) {
    // The caller keeps the flag between reports, so a report that changes nothing does not start
    // the animation again.
    if (shown != wanted) hint->Play(wanted);
    shown = wanted;
}

/// When the first of the ripe fields ripened; none while no field is ripe.
std::optional<int64_t> RipeSince(const JiaYuanModel& home) {
    std::optional<int64_t> first;
    // Fields that ripened at 500 and 300 give 300: value_or makes the first ripe field its own
    // minimum.
    for (int64_t end : *home.ntEndTimes)
        if (Crop::IsRipe(end)) first = std::min(first.value_or(end), end);
    return first;
}

/// When the first of the ready residents began; none while nobody is ready.
std::optional<int64_t> WorkingSince(const JiaYuanModel& home) {
    std::optional<int64_t> first;
    for (const Ref<HuoBanVo>& worker : *home.hbList)
        if (Home::IsReady(worker)) first = std::min(first.value_or(worker->startTime), worker->startTime);
    return first;
}

bool PetIsBack(const JiaYuanModel& home) {
    // A zero end time lies before any server time too, so it has to be ruled out by itself.
    return home.chongwuEndTime != 0 && home.chongwuEndTime < Data().GetServerTime();
}

std::string ElapsedText(const char* key, int64_t since, int64_t cap) {
    // The cap is in milliseconds, like the times. With a cap of one day, 26 hours read as 24
    // hours, 0 minutes and 0 seconds; 3909500 milliseconds become 3909 seconds, or 1, 5 and 9.
    int seconds = static_cast<int>(std::min(Data().GetServerTime() - since, cap) / 1000);
    return Tr(key, seconds / 3600, AITool::SetNumTo2Lenth(seconds / 60 % 60), AITool::SetNumTo2Lenth(seconds % 60));
}
}

void JiaYuanPanel::SuperAwake() {
    Listener::Click click = Bind(this, &JiaYuanPanel::BtnClick);
    OnClick(click, bg, tsFeiQiu, btnHouse, btnPet, btnFarm, btnMonument, btnShop, btnZhuangBan, btnBaiFang, btnDialog,
            btnWork, btnStreet, btnDianZan, btnYiDianZan, btnKuoJian, btnHuDong, btnHide, btnShow);
    for (const Ref<JiaYuanNongTianCell>& field : *nongTianCell) OnClick(click, field);
    Listener::Of(bg)->onDragStart = Bind(this, &JiaYuanPanel::OnDragStart);
    Listener::Of(bg)->onDragEnd = Bind(this, &JiaYuanPanel::OnDragEnd);
    // Kept apart from boxes, because ShowSummoned decides about this one by more than the
    // decorating mode.
    boxFeiQiu = tsFeiQiu->Get<TouchArea>();
    boxes = New<List<Ref<TouchArea>>>();
    for (const Ref<Node>& building : {btnHouse, btnPet, btnFarm, btnMonument})
        boxes->AddAll(building->GetBelow<TouchArea>());
    for (const Ref<TweenScale>& hint : {tsNongTian, tsZhuWu, tsChongWu, twsFeiQiu}) hint->ResetToBeginning();
}

void JiaYuanPanel::OnStart() {
    // IsOwn depends on what Create has set, so Create has to come first. The own yard follows the
    // home reports; a visited one listens for results, to take back a like that was refused.
    if (IsOwn()) listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &JiaYuanPanel::ShowView));
    else listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &JiaYuanPanel::OnResult));
    listening.Add(Opcodes::RESPONSE_ROLE_INFO, Bind(this, &JiaYuanPanel::UpdateRoleVo));
    UpdateRoleVo({});
    if (!btnHide || !btnShow) return;
    btnHide->Active(IsOwn());
    btnShow->Active(false);
}

void JiaYuanPanel::Create(int type) {
    this->type = type;
    lastKuoJian = -1;  // an open panel may be given another home
    twsFeiQiu->ResetToBeginning();
    // The flag has to go back together with the animation, else ShowHint would take the hint for
    // already shown.
    blFeiQiu = false;
    ShowView({});
    if (IsOwn()) AudioManager::instance->PlayYinYue(std::string("jiayuan"));
}

void JiaYuanPanel::ClosePanel() {
    // Both shops are opened from the yard and are closed with it.
    Panels().Destroy(PANEL_ID::JiaYuanShopPanel);
    Panels().Destroy(PANEL_ID::JiaYuanItemShopPanel);
}

/// The back key ends the decorating first.
void JiaYuanPanel::ClickCloseBg(Ref<Node> clicked) {
    if (groupNormal->Active()) BasePanel::ClickCloseBg(clicked);
    else zhuangBanMenu->Finish();
}

void JiaYuanPanel::Remove() {
    listening.RemoveAll();
    if (!IsOwn()) return;
    if (AudioManager::instance) AudioManager::instance->InitYinYue();
    Events().CallEvent(Opcodes::RESPONSE_JIAYUAN, Value());  // the red dot learns what was read
}

// False until ShowView has fetched a record, even if type is OWN.
bool JiaYuanPanel::IsOwn() { return nowModel && type == Home::OWN; }

// ---- drawing

void JiaYuanPanel::ShowView(Value) {
    // Fetched again at each report, since the record behind it may have been replaced.
    nowModel = Home::Of(type);
    if (IsOwn()) HomeLog::AnnounceVisitors(nowModel);
    ShowGround();
    ShowBuildings();
    txtDianZan->SetText(std::to_string(nowModel->zanNum));
    ShowOwnerLine();
    if (IsOwn()) {
        ShowHints();
        AwaitPet();
    }
    ShowPet();
    ShowSummoned();
    if (workPts) workPts->Active(std::ranges::any_of(buildings, Workplaces::HasFree));
}

void JiaYuanPanel::UpdateRoleVo(Value) { Home::ShowPurse(txtGold, txtRmb); }

/// A relink brings a new record, and the moves that were on their way may be lost.
void JiaYuanPanel::ShowGround() {
    int expansion = nowModel->kuozhan;
    // Other reports leave the stage alone, so the pieces are not rebuilt each time a number
    // changes.
    if (lastKuoJian != expansion || zhuangBan->nowModel != nowModel) {
        lastKuoJian = expansion;
        zhuangBan->Rebuild(nowModel, Home::YARD);
        ifAddMap = false;
    }
    // Lets the ground be built once after each rebuild: the first pass finds false and leaves
    // true, later ones return here.
    if (std::exchange(ifAddMap, true)) return;
    bool expanded = expansion == 1 || expansion == 2;
    Tools::ClearTransFormChild(mapContainer);
    if (expanded)
        Tools::CreateGameObject("UI/JiaYuanPanel/JiaYuanMap2", mapContainer, {1520, 0, 0}, {0.8f, 0.8f, 0.8f});
    // Expansion 1 picks the region that begins at 380; a value other than 1 or 2 falls back to the
    // smallest ground.
    softClip->BaseClipRegion(grounds[expanded ? expansion : 0]);
}

void JiaYuanPanel::ShowBuildings() {
    staticZhuWuVo = Tables().staticJiaYuanZhuWuPool->GetStaticDataVo(nowModel->homeLevel);
    staticFeiQiuVo = Tables().staticJiaYuanFeiQiuPool->GetStaticDataVo(nowModel->feiqiuLevel);
    staticChongWuVo = Tables().staticJiaYuanChongWuPool->GetStaticDataVo(nowModel->chongwuLevel);
    // Without a table row for the level, the building keeps the picture it has.
    if (staticZhuWuVo) Home::ShowPicture(imgHouse, staticZhuWuVo->icon);
    if (staticFeiQiuVo) Home::ShowPicture(imgMonument, staticFeiQiuVo->icon);
    // The index given here ties each cell to its field in the record.
    for (int i = 0; i < nongTianCell->Count(); ++i) nongTianCell->At(i)->Create(i, nowModel);
}

void JiaYuanPanel::ShowOwnerLine() {
    if (txtExp && IsOwn()) txtExp->SetText(std::to_string(nowModel->canUseExp));
    if (txtName) {
        txtName->GetNode()->Active(!IsOwn());
        txtName->SetText(Tr("dishiyipi0067", Literal(nowModel->roleName)));
    }
    // The own yard counts as liked, which hides the button for giving a like.
    ShowLiked(IsOwn() || Data().jiaYuanModel->todayDianZanRoles->Contains(nowModel->roleId));
}

/// A like shows before the server agrees.
void JiaYuanPanel::OnResult(Value) {
    bool liked = Data().jiaYuanModel->todayDianZanRoles->Contains(nowModel->roleId);
    // The record gains no like from Like itself, so zanNum is still the old number and can simply
    // be shown again.
    if (liked || !WasRefused(Opcodes::REQUEST_JIAYUAN)) return;
    txtDianZan->SetText(std::to_string(nowModel->zanNum));
    ShowOwnerLine();
}

void JiaYuanPanel::ShowLiked(bool liked) {
    btnDianZan->Active(!liked);
    btnYiDianZan->Active(liked);
}

void JiaYuanPanel::ShowHints() {
    ShowHint(tsNongTian, blTsNongTian, RipeSince(*nowModel).has_value());
    ShowHint(tsZhuWu, blTsZhuWu, WorkingSince(*nowModel).has_value());
    // Only this case turns the pet's hint on; ClickPet turns it off. While no pet is waiting,
    // collecting is closed, ready to be opened for the next return.
    if (PetIsBack(*nowModel)) ShowHint(tsChongWu, blTsChongWu, true);
    else collecting.Close();
    ShowHint(twsFeiQiu, blFeiQiu, nowModel->feiqiuRoleId.empty());
}

/// The clock beside the kennel counts to the next day, so the yard itself waits for the pet.
void JiaYuanPanel::AwaitPet() {
    constexpr int64_t second = 1000;
    // Each report comes through here, so without the removal several timers would wait for the
    // same pet.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &JiaYuanPanel::WelcomePet));
    int64_t left = nowModel->chongwuEndTime - Data().GetServerTime();
    // A zero end time gives a large negative rest and stops here, as does a return more than a day
    // away.
    if (left < 0 || left > Home::DAY) return;
    // Rounded up past the end, because PetIsBack wants a time strictly after it: 5400 milliseconds
    // give 5 + 1 = 6 seconds.
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &JiaYuanPanel::WelcomePet), static_cast<float>(left / second + 1),
                                          {}, GetNode());
}

// Raises the event of a home report without asking the server; the yard and the clocks then redraw
// from the record they have.
void JiaYuanPanel::WelcomePet(Value) { Events().CallEvent(Opcodes::RESPONSE_JIAYUAN, Value()); }

void JiaYuanPanel::ShowPet() {
    Ref<HuoBanVo> pet;
    // The pet is at home once its outing has ended, or with an end time of zero. In all other
    // cases, and while nameTime is zero, the cell receives null.
    if (nowModel->chongwuEndTime < Data().GetServerTime() && nowModel->nameTime != 0) {
        pet = New<HuoBanVo>();
        pet->buildType = Home::PET;
        pet->hbIndex = pet->templateId = JiaYuanHeroCell::THE_PET;
    }
    chongwuCell->Create(pet, nowModel);
}

void JiaYuanPanel::ShowSummoned() {
    bool stands = !nowModel->feiqiuRoleId.empty() && nowModel->feiqiuHp >= 1;
    bool nobody = nowModel->feiqiuRoleId == "norole";
    int heroId = nobody ? keeperOfTheStone : nowModel->feiqiuRoleTemplateId;
    // The figure can be hit only in the own yard and not while decorating, so SetDecorating has to
    // call this method again.
    boxFeiQiu->Enabled(stands && IsOwn() && groupNormal->Active());
    txtFeiQiu->SetText(!stands ? "" : nobody ? Tr("dishipi0156") : Literal(nowModel->feiqiuRoleName));
    // The name above is already updated; keeping the figure of the same hero lets a flinch play on
    // through a report.
    if (stands && heroView && heroView->heroId == heroId) return;
    Tools::ClearTransFormChild(tsFeiQiu);
    heroView = stands ? HeroLook::MakeFigure(tsFeiQiu, heroId, 0, summonedDepth) : nullptr;
    tsFeiQiu->Get<Widget>()->Depth(summonedDepth);
    txtFeiQiu->Depth(summonedDepth + 1);
}

/// Without them the player sees his yard alone.
void JiaYuanPanel::ShowControls(bool shown) {
    // Some of these may be absent from the template, hence the test of each before it is switched.
    for (const Ref<Node>& control :
         {btnHide, JiaYuanCountDownZhuWu, JiaYuanCountDownNongTian, JiaYuanCountDownFeiQiu, JiaYuanCountDownChongWu,
          btnShop, btnZhuangBan, btnBaiFang, btnDialog, btnWork, btnStreet, btnKuoJian, notchField})
        if (control) control->Active(shown);
    btnShow->Active(!shown);
}

// ---- touches

void JiaYuanPanel::OnDragStart(Ref<Node>) { Events().CallEvent(GameEventTypeDefine::DragDrop, true); }

void JiaYuanPanel::OnDragEnd(Ref<Node>) { Events().CallEvent(GameEventTypeDefine::DragDrop, false); }

void JiaYuanPanel::BtnClick(Ref<Node> clicked) {
    // The event carries no piece, so furniture whose remove button is open closes it.
    if (clicked == bg) Events().CallEvent(GameEventTypeDefine::JiaYuanZhuangBanClick, Value());
    else if (clicked == btnHouse) ClickHouse();
    else if (clicked == btnPet) ClickPet();
    else if (clicked == btnFarm || clicked->Get<JiaYuanNongTianCell>()) ClickFarm();
    else if (clicked == btnMonument && IsOwn()) Panels().Create(PANEL_ID::JiaYuanMonumentPanel);
    else if (clicked == tsFeiQiu) Attack();
    else if (clicked == btnShop) Panels().Create(PANEL_ID::JiaYuanShopPanel);
    else if (clicked == btnZhuangBan) SetDecorating(true);
    else if (clicked == btnBaiFang) Panels().Create(PANEL_ID::JiaYuanFriendPanel);
    else if (clicked == btnDialog) Panels().Create(PANEL_ID::JiaYuanDialogPanel);
    else if (clicked == btnWork) Panels().Create(PANEL_ID::JiaYuanWorkPanel);
    else if (clicked == btnStreet) Panels().Create(PANEL_ID::JiaYuanStreetPanel);
    else if (clicked == btnDianZan) Like();
    else if (clicked == btnYiDianZan && !IsOwn()) Tip(Tr("dishipi0155"));
    else if (clicked == btnHide || clicked == btnShow) ShowControls(clicked == btnShow);
    else if (clicked == btnHuDong) OpenItemShop();
    else if (clicked == btnKuoJian) ClickExpand();
}

void JiaYuanPanel::ClickHouse() {
    // A visitor gets no value here and goes straight into the house.
    std::optional<int64_t> since = IsOwn() ? WorkingSince(*nowModel) : std::nullopt;
    // The time is counted from the earliest start and capped at a day. One answer sends
    // COLLECT_ALL through Request, the other opens the house.
    if (since)
        return Panels().CreateConfirmPanel(ElapsedText("dishipi0153", *since, Home::DAY),
                                           Bind(this, &JiaYuanPanel::Request), HomeRequest::COLLECT_ALL,
                                           Bind(this, &JiaYuanPanel::OpenHouse), {});
    OpenHouse({});
    if (IsOwn()) Panels().Destroy(PANEL_ID::JiaYuanShopPanel);
}

void JiaYuanPanel::ClickFarm() {
    if (!IsOwn()) return;
    std::optional<int64_t> since = RipeSince(*nowModel);
    if (!since) return OpenFarm({});
    // Capped at half a day: a field that ripened 15 hours ago reads as 12 hours.
    Panels().CreateConfirmPanel(ElapsedText("dishipi0154", *since, Home::HALF_DAY), Bind(this, &JiaYuanPanel::Request),
                                HomeRequest::HARVEST_ALL, Bind(this, &JiaYuanPanel::OpenFarm), {});
}

void JiaYuanPanel::ClickPet() {
    if (!IsOwn()) return;
    if (PetIsBack(*nowModel)) {
        // The guard keeps repeated taps from sending the request again before the record changes;
        // the hint goes at once, without waiting for the answer.
        if (collecting.TryOpen()) HomeRequest::Send(HomeRequest::COLLECT_OUTING);
        ShowHint(tsChongWu, blTsChongWu, false);
    } else Panels().Create(PANEL_ID::JiaYuanPetPanel);
}

void JiaYuanPanel::ClickExpand() {
    // Only a home that was never expanded gets the panel; later ones get the tip.
    if (Data().jiaYuanModel->kuozhan != 0) return Tip(Tr("dishiwupi0052"));
    Panels().Create(PANEL_ID::JiaYuanKuoJianPanel);
}

void JiaYuanPanel::Like() {
    if (Data().jiaYuanModel->todayDianZanRoles->Contains(nowModel->roleId)) return Tip(Tr("dishipi0155"));
    HomeRequest::SendName(HomeRequest::LIKE, nowModel->roleName);
    // Shown ahead of the answer and not written to the record, which lets OnResult restore the
    // number.
    txtDianZan->SetText(std::to_string(nowModel->zanNum + 1));
    ShowLiked(true);
}

void JiaYuanPanel::Attack() {
    if (Data().jiaYuanModel->feiqiuHp < 1) return;
    // The return booked by an earlier tap must go first: with taps at 0 and 0.2 seconds it would
    // come at 0.3 and cut the second flinch to 0.1.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &JiaYuanPanel::ReturnToIdle));
    ReturnToIdle({});  // a figure ignores the animation that it was given last
    HomeRequest::Send(HomeRequest::ATTACK);
    if (!heroView) return;
    heroView->ChangeAnimate("BeAttack");
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &JiaYuanPanel::ReturnToIdle), flinchSeconds, {}, GetNode());
}

void JiaYuanPanel::ReturnToIdle(Value) {
    if (heroView) heroView->ChangeAnimate("Idle");
}

// The number of the operation travels through the confirm panel as the callback's value, so one
// method serves both COLLECT_ALL and HARVEST_ALL.
void JiaYuanPanel::Request(Value operate) { HomeRequest::Send(operate.Get<int>()); }

void JiaYuanPanel::OpenHouse(Value) {
    // Passes type on, so the house shows the same home as the yard.
    if (Ref<JiaYuanHousePanel> house = Panels().Open<JiaYuanHousePanel>()) house->Create(type);
}

void JiaYuanPanel::OpenFarm(Value) { Panels().Create(PANEL_ID::JiaYuanFarmPanel); }

// ---- decorating

void JiaYuanPanel::OpenItemShop() {
    Ref<JiaYuanShopPanel> shop = Panels().Open<JiaYuanShopPanel>(PANEL_ID::JiaYuanItemShopPanel);
    if (!shop) return;
    // The callback switches the stage off again when the shop closes. Unlike decorating, this
    // leaves groupNormal and the boxes of the buildings as they are.
    shop->InitCb(Bind(this, &JiaYuanPanel::OnCloseItemShop));
    zhuangBan->SetEnable(true);
}

void JiaYuanPanel::OnCloseItemShop() { zhuangBan->SetEnable(false); }

void JiaYuanPanel::OnCloseZhuangBanMenu() { SetDecorating(false); }

void JiaYuanPanel::SetDecorating(bool decorating) {
    // Must be switched before ShowSummoned at the end, which reads it to decide whether the
    // summoned figure can be touched.
    groupNormal->Active(!decorating);
    if (decorating) zhuangBanMenu->Init(Bind(this, &JiaYuanPanel::OnCloseZhuangBanMenu));
    zhuangBan->SetEnable(decorating);
    // The buildings stop taking touches while pieces are being moved, and take them again
    // afterwards.
    for (const Ref<TouchArea>& box : *boxes) box->Enabled(!decorating);
    ShowSummoned();
}
