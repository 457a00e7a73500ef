/*
 * Draws one field of the farm from the player's home record and turns its buttons into requests to
 * the server. ShowView finds the field's table row by its level, then fills the labels, the crops
 * that can grow, the current crop and the buttons. A handler first asks the player, and the
 * confirmed callback sends the request without touching the record, so the picture changes when
 * the cell is drawn again. OnFrame keeps a growing crop up to date and runs the shuffle of crop
 * pictures that comes before a refresh request.
 */
#include "client/home/farm/JiaYuanFarmCell.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanNongTianPool.h"
#include "client/config/StaticJiaYuanZhuWuPool.h"
#include "client/core/Any.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/OwnHeroes.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/home/Home.h"
#include "client/home/HomeRequest.h"
#include "client/home/farm/JiaYuanFarmChooseSeedPanel.h"
#include "client/home/farm/JiaYuanFarmPanel.h"
#include "client/home/workers/Workplaces.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/rewards/Reward.h"

namespace {
// Each crop picture stays for two frames of the shuffle.
constexpr int framesPerCrop = 2;
constexpr float shuffleSeconds = 0.2f;
/// One question closes before the next opens.
constexpr float questionGap = 0.3f;

// Only the upper end is checked, so the index must not be negative. A list shorter than the row of
// cells yields the fallback.
template <class T>
T EntryOr(const Ref<List<T>>& list, int index, T missing) {
    return index < list->Count() ? list->At(index) : missing;
}

// The ticked list holds icon slots, not reward types, so the type is converted first.
bool IsWanted(int type) { return JiaYuanFarmPanel::nowSelectItems->Contains(Crop::SlotOf(type)); }
}

int JiaYuanFarmCell::GetItemIndex(int type) { return Crop::SlotOf(type); }

void JiaYuanFarmCell::OnCreate() {
    types = Crop::Types();
    OnClick(Bind(this, &JiaYuanFarmCell::BtnClick), btnLevelUp, btnBoZhong, btnZhongZhi, btnShouHuo, btnAddSpeed);
    for (const Ref<Node>& mark : *chooseItems) mark->Active(false);
}

void JiaYuanFarmCell::OnStart() {
    listening.Add(GameEventTypeDefine::JiaYuanFarmSelect, Bind(this, &JiaYuanFarmCell::SelectItem));
}

Ref<StaticJiaYuanNongTianVo> JiaYuanFarmCell::GetStaticNongTianVo() { return staticNongTianVo; }

Ref<List<int>> JiaYuanFarmCell::GetRewardType() { return rewardTypes; }

// Read from the record at each call, so it can be newer than what the cell last drew.
int64_t JiaYuanFarmCell::EndTime() { return EntryOr(Data().jiaYuanModel->ntEndTimes, index, Crop::EMPTY); }

std::string JiaYuanFarmCell::Yield() { return EntryOr(Data().jiaYuanModel->ntRewards, index, std::string()); }

// True means that the target refresh leaves this field alone. An empty field never qualifies. If
// only slots 2 and 5 are ticked and neither grows here, whatever crop it holds will do. The kinds
// and the current type come from the last ShowView, which must therefore run first.
bool JiaYuanFarmCell::GetIfShuaXinTarget() {
    return EndTime() != Crop::EMPTY && (!Any(rewardTypes, IsWanted) || IsWanted(nowRewardType));
}

// ---- drawing

void JiaYuanFarmCell::Create() { ShowView(); }

/// A field that the record or the table lacks looks locked.
void JiaYuanFarmCell::ShowView() {
    Ref<JiaYuanModel> home = Data().jiaYuanModel;
    Ref<StaticJiaYuanZhuWuVo> house = Tables().staticJiaYuanZhuWuPool->GetStaticDataVo(home->homeLevel);
    level = EntryOr(home->nongtianLevels, index, 0);
    // The index counts from 0: a house with three fields opens 0, 1 and 2.
    bool unlocked = house && index < house->nongtianNum && index < home->ntEndTimes->Count();
    staticNongTianVo = unlocked ? Tables().staticJiaYuanNongTianPool->GetStaticDataVo(level) : nullptr;
    open = static_cast<bool>(staticNongTianVo);
    groupInfo->Active(open);
    txtOpen->GetNode()->Active(!open);
    if (!open)
        return txtOpen->SetText(Tr("dishierpi0017", Tables().staticJiaYuanZhuWuPool->GetLevelByNongTianNum(index + 1)));
    txtExp->SetText(std::to_string(staticNongTianVo->needExp));
    txtGold->SetText(std::to_string(staticNongTianVo->needGold));
    txtLevel->SetText(HeroLook::LevelText(level));
    Home::ShowPicture(imgTuDi, staticNongTianVo->icon);
    // The order matters: ShowCrop sets the reward type and clears the remembered picture, and
    // ChangeBtnState uses both to choose the plants.
    UpdateOpenItem();
    ShowCrop();
    ChangeBtnState();
}

// Kinds with weight 0 can't be drawn here, so they are left out and their icons stay black. All
// icons are blackened first, because the last level may have lit others.
void JiaYuanFarmCell::UpdateOpenItem() {
    rewardTypes->Clear();
    for (const Odds& odds : Odds::ParseAll(staticNongTianVo->reward))
        if (odds.weight != 0) rewardTypes->Add(odds.type);
    for (const Ref<Sprite>& item : *items) item->Tint(Color::Black());
    for (int type : *rewardTypes) items->At(GetItemIndex(type))->Tint(Color::White());
}

void JiaYuanFarmCell::ShowCrop() {
    int64_t end = EndTime();
    nowRewardType = end == Crop::EMPTY ? -1 : Crop::TypeOf(Yield());
    // A reward text of one piece is built just to get the crop's name; the "x1" is then cut off.
    // An empty line gives way to a fixed text.
    std::string line = Home::RewardLine(std::to_string(nowRewardType) + "|0|1");
    txtReward->SetText(line.empty() ? Tr("dishierpi0016") : Text::Replace(line, "x1", ""));
    imgSeed->GetNode()->Active(end == Crop::DRAWN);
    if (end == Crop::DRAWN) Home::ShowPicture(imgSeed, Crop::RipePicture(nowRewardType));
    ShowGroup(Crop::IsPlanted(end), level);
    lastZupWuIcon.clear();  // a new level may have brought another group
}

// Runs on each redraw and on each frame while the crop grows. In the frame in which the crop
// ripens, ifUpdate turns false, the harvest group appears and the calls from OnFrame end. The
// plants get a new picture only when it differs from the remembered one.
void JiaYuanFarmCell::ChangeBtnState() {
    int64_t end = EndTime();
    bool planted = Crop::IsPlanted(end), ripe = Crop::IsRipe(end);
    ifUpdate = planted && !ripe;
    groupKeZhongZhi->Active(!planted);
    groupKeShouHuo->Active(ripe);
    txtCountDown->GetNode()->Active(ifUpdate);
    btnAddSpeed->Active(Home::ItemCount(Home::FIELD_SPEED_UP) > 0);
    if (!planted) return AITool::SetImgGrey(btnZhongZhi, end == Crop::EMPTY);
    std::string picture = Crop::PictureAt(nowRewardType, end);
    if (picture != lastZupWuIcon) ShowPlants(picture);
    lastZupWuIcon = ifUpdate ? picture : "";
}

/// The clock counts the time since the planting.
void JiaYuanFarmCell::OnFrame() {
    // ChangeBtnState may find the crop ripe and clear ifUpdate, so the flag is tested again before
    // the clock is written. The end time lies half a day after the planting: one hour after
    // planting it is 11 hours ahead, and 12 - 11 leaves 1 hour. Times are in milliseconds, hence
    // the division.
    if (open && ifUpdate) ChangeBtnState();
    if (open && ifUpdate)
        txtCountDown->SetText(Home::ClockText((Data().GetServerTime() + Home::HALF_DAY - EndTime()) / 1000));
    if (ifShuaXin) Shuffle();
}

// The counter starts at framesPerCrop, so the first frame already changes the picture; after that
// it is every second frame. Mod leads from the last crop back to the first.
void JiaYuanFarmCell::Shuffle() {
    if (++playspeed < framesPerCrop) return;
    playspeed = 0;
    nowIndex = Mod(nowIndex + 1, types->Count());
    Home::ShowPicture(imgSeed, Crop::RipePicture(types->At(nowIndex)));
}

// The panel changes the ticked list before it sends this event, so the list tells whether the slot
// was ticked or cleared. Ticks for crops that can't grow here are ignored, but clearing always
// goes through, so no mark is left behind. Mark and icon take turns: one shows while the other
// hides.
void JiaYuanFarmCell::SelectItem(Value slot) {
    int place = slot.Get<int>();
    bool wanted = JiaYuanFarmPanel::nowSelectItems->Contains(place);
    if (wanted && !Any(rewardTypes, [&](int type) { return GetItemIndex(type) == place; })) return;
    chooseItems->At(place)->Active(wanted);
    items->At(place)->GetNode()->Active(!wanted);
}

// ---- buttons

void JiaYuanFarmCell::BtnClick(Ref<Node> clicked) {
    if (JiaYuanFarmPanel::shuaxin) Tip(Tr("dishierpi0004"));
    else if (!staticNongTianVo) return;
    else if (clicked == btnLevelUp) AskLevelUp();
    else if (clicked == btnBoZhong) OfferSeeds();
    else if (clicked == btnZhongZhi) AskPlant();
    else if (clicked == btnShouHuo) AskHarvest();
    else if (clicked == btnAddSpeed) Confirm(Tr("dishierpi0015"), Bind(this, &JiaYuanFarmCell::SpeedUp));
}

// A field can't rise above the house: with a house of level 4, a field of level 3 may go up and
// one of level 4 may not.
void JiaYuanFarmCell::AskLevelUp() {
    if (level >= Data().jiaYuanModel->homeLevel) return Tip(Tr("dishierpi0006"));
    Confirm(Tr("dishierpi0005", index + 1, staticNongTianVo->needExp, staticNongTianVo->needGold),
            Bind(this, &JiaYuanFarmCell::LevelUp));
}

void JiaYuanFarmCell::LevelUp(Value) {
    HomeRequest::LevelUp(Home::FARM, index, staticNongTianVo->needExp, staticNongTianVo->needGold);
}

// Without a seed in the bag the choice is skipped and the paid refresh is offered at once. With
// one, declining the seed leads to that same question.
void JiaYuanFarmCell::OfferSeeds() {
    if (!JiaYuanFarmChooseSeedPanel::HasSeeds()) return AskRefresh({});
    Panels().CreateConfirmPanel(Tr("dishierpi0007"), Bind(this, &JiaYuanFarmCell::ChooseSeed), {},
                                Bind(this, &JiaYuanFarmCell::DeclineSeed), {});
}

void JiaYuanFarmCell::ChooseSeed(Value) {
    if (auto seeds = Panels().Open<JiaYuanFarmChooseSeedPanel>()) seeds->Create(index);
}

void JiaYuanFarmCell::DeclineSeed(Value) {
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &JiaYuanFarmCell::AskRefresh), questionGap, {}, GetNode());
}

// The limit on refreshes holds only for replacing a drawn crop; an empty field may still draw once
// the limit is reached. The gold is needed in both cases.
void JiaYuanFarmCell::AskRefresh(Value) {
    bool empty = EndTime() == Crop::EMPTY;
    if (!empty && Data().jiaYuanModel->flashNtTime >= staticNongTianVo->fleshTime) return Tip(Tr("dishierpi0008"));
    if (Data().roleVo->gold < staticNongTianVo->fleshGold) return Tip(Tr("dishipi0055"));
    Confirm(Tr(empty ? "dishierpi0009" : "dishierpi0010", staticNongTianVo->fleshGold),
            Bind(this, &JiaYuanFarmCell::OnShuaXinConfirm));
}

// Reached from the player's confirmation and straight from the panel's target refresh. A second
// call during the shuffle does nothing, so one shuffle sends one request.
void JiaYuanFarmCell::OnShuaXinConfirm(Value) {
    if (std::exchange(ifShuaXin, true)) return;
    playspeed = framesPerCrop;
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &JiaYuanFarmCell::EndChange), shuffleSeconds, {}, GetNode());
}

// The flag falls only once the request is out; until then the panel's OnHome won't take the next
// step of a run.
void JiaYuanFarmCell::EndChange(Value) {
    HomeRequest::Send(HomeRequest::CROP, 0, index, HomeRequest::DRAW_CROP);
    ifShuaXin = false;
}

void JiaYuanFarmCell::AskPlant() {
    if (EndTime() == Crop::EMPTY) return Tip(Tr("dishierpi0012"));
    Confirm(Tr("dishierpi0013", index + 1), Bind(this, &JiaYuanFarmCell::PlantWithEffect));
}

// The effect starts with the request and does not wait for the answer.
void JiaYuanFarmCell::PlantWithEffect(Value) {
    HomeRequest::Send(HomeRequest::CROP, 0, index, HomeRequest::PLANT_CROP);
    Make("Effects/jiayuan/zhongxia", tsEffect);
}

// The bonus is a share on top of 1. It is 0 when no worker is assigned to the field or the
// worker's hero is not among the player's own.
float JiaYuanFarmCell::WorkerBonus() {
    Ref<HuoBanVo> worker = Data().jiaYuanModel->GetHuoBanVoByIndex(Home::FARM, index);
    Ref<HeroVo> hero = worker ? OwnHeroes::Find(worker->hbIndex) : nullptr;
    return hero ? Workplaces::Bonus(Home::FARM, hero) : 0;
}

/// A ripe crop grows on for half a day, to twice its amount. The floats round as the server's do.
void JiaYuanFarmCell::AskHarvest() {
    // Seconds since the crop ripened, at most half a day. The cap is applied before the cast,
    // which keeps the value within an int.
    int waited = static_cast<int>(std::min(Data().GetServerTime() - EndTime(), Home::HALF_DAY) / 1000);
    Reward crop = Reward::Parse(Yield()).value_or(Reward());
    // With half of the time waited, a count of 100 and a bonus of 0.5, share is 0.5 and factor
    // 1.5. The total is 1.5 * 1.5 * 100 = 225, and the extra is 0.5 * 150 = 75. The extra is part
    // of the total, not added to it.
    float share = static_cast<float>(waited) / static_cast<float>(Home::HALF_DAY / 1000);
    float factor = 1 + WorkerBonus(), count = static_cast<float>(crop.count);
    crop.count = Number::ToLong(std::floor(factor * ((share + 1) * count)));
    int64_t extra = Number::ToLong(std::floor(share * (factor * count)));
    Confirm(Tr("dishierpi0014", Home::RewardLine(crop.ToText()), extra, waited / 3600,
               AITool::SetNumTo2Lenth(waited / 60 % 60), AITool::SetNumTo2Lenth(waited % 60)),
            Bind(this, &JiaYuanFarmCell::Harvest));
}

// Only the field is sent; the amounts in the question are for display.
void JiaYuanFarmCell::Harvest(Value) { HomeRequest::Send(HomeRequest::HARVEST, 0, index); }

void JiaYuanFarmCell::SpeedUp(Value) {
    HomeRequest::Send(HomeRequest::USE_ITEM, Home::FARM, index, Home::FIELD_SPEED_UP);
}
