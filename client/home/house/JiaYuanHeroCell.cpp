/*
 * Ties one record to a drawn figure. `Create` finds the hero's row and builds the figure, then
 * `ShowTip` sets the badge and the speed-up button and runs again with each home reply.
 * `staticHeroVo` decides what a cell can do: while it is null, touches are ignored and both marks
 * stay hidden. Speech shares its state with the talk controller, which `CreateTalk` must supply
 * before a line or a touch. A walk is a tween that reports back to the caller of `Move` when it
 * ends.
 */
#include "client/home/house/JiaYuanHeroCell.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJiaYuanChongWuPool.h"
#include "client/config/StaticJiaYuanTalkSelfPool.h"
#include "client/core/TimeLine.h"
#include "client/core/forms/MyDateTime.h"
#include "client/hero/OwnHeroes.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/home/Home.h"
#include "client/home/HomeRequest.h"
#include "client/home/house/JiaYuanHeroTalkController.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/JiaYuanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "engine/ui/TouchArea.h"

namespace {
// Residents are made at this depth too, and keep it until `ChangeDepth` gives them the depth of
// their floor cell.
constexpr int petDepth = 2252, shadowDepth = 2;

// Asks the player's own heroes, also when the home is another's; a template that the player lacks
// gives 0.
int OwnSkin(int templateId) {
    RefList<HeroVo> owned = Data().heroModel->GetHeroByTemplateId(templateId);
    return owned->IsEmpty() ? 0 : owned->First()->pifuId;
}
}

void JiaYuanHeroCell::OnCreate() {
    OnClick(Bind(this, &JiaYuanHeroCell::BtnClick), groupTalkL, groupTalkR, boxCollider, btnAddSpeed);
    ts->ResetToBeginning();
    listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &JiaYuanHeroCell::ShowTip));
}

void JiaYuanHeroCell::CreateTalk(Ref<JiaYuanHeroTalkController> controller) { this->controller = controller; }

// ---- drawing

void JiaYuanHeroCell::Create(Ref<HuoBanVo> record, Ref<JiaYuanModel> home, Value) {
    // `FindRow`, `ShowPet` and `ShowTip` read these two fields, so they are set first.
    huobanVo = record;
    nowModel = home;
    bool isPet = record && record->hbIndex == THE_PET;
    staticHeroVo = record && !isPet ? FindRow() : nullptr;
    int heroId = staticHeroVo ? staticHeroVo->templeteId : 0;
    staticJiaYuanTalkSelfVo = Tables().staticJiaYuanTalkSelfPool->GetStaticDataVo(heroId);
    if (isPet) ShowPet();
    else ShowFigure(heroId, heroId != 0 ? OwnSkin(heroId) : 0);
    // For the pet `heroId` is 0 as well, so it gets a figure but neither a touch box nor a shadow.
    boxCollider->Enabled(heroId != 0);
    objShadow->GetNode()->Active(heroId != 0);
    ShowTip({});
}

Ref<StaticHeroVo> JiaYuanHeroCell::FindRow() {
    // In a visited home the record's template id is enough. In the player's own, the hero is found
    // by index and may be missing, which leaves the cell empty.
    if (!Home::IsOwn(nowModel)) return Tables().staticHeroPool->GetStaticDataVo(huobanVo->templateId);
    Ref<HeroVo> hero = OwnHeroes::Find(huobanVo->hbIndex);
    return hero ? hero->GetTemplate() : nullptr;
}

void JiaYuanHeroCell::ShowFigure(int heroId, int skin) {
    // The same hero in the same skin keeps his figure, so a refresh does not build it anew.
    if (heroView && heroView->heroId == heroId && heroView->pifuId == skin) return;
    Tools::ClearTransFormChild(tsHero);
    heroView = heroId != 0 ? HeroLook::MakeFigure(tsHero, heroId, skin, petDepth) : nullptr;
}

void JiaYuanHeroCell::ShowPet() {
    Ref<StaticJiaYuanChongWuVo> row = Tables().staticJiaYuanChongWuPool->GetStaticDataVo(nowModel->chongwuLevel);
    ShowFigure(row ? row->icon : 0, 0);
}

void JiaYuanHeroCell::ShowTip(Value) {
    bool works = staticHeroVo && Home::IsOwn(nowModel);
    // A reply may bring new records, so the one with the same index replaces the old, and
    // `startTime` below is current. Without a match the old record stays.
    if (works)
        for (const Ref<HuoBanVo>& resident : *nowModel->GetHuoBanByType(Home::HOUSE))
            if (resident->hbIndex == huobanVo->hbIndex) huobanVo = resident;
    const bool ready = works && Home::IsReady(huobanVo);
    // Once the resident is no longer ready, the last collection is over, and `ClickFigure` may
    // open the next.
    if (!ready) collecting.Close();
    imgTip->Active(ready);
    btnAddSpeed->Active(works && Home::ItemCount(Home::HOUSE_SPEED_UP) > 0 &&
                        Data().GetServerTime() - huobanVo->startTime <= Home::DAY);
}

void JiaYuanHeroCell::ChangeDepth(int depth) {
    if (heroView) heroView->ChangeRanderQ(depth);
    boxCollider->GetNode()->Get<Widget>()->Depth(depth);
    objShadow->Depth(shadowDepth);
}

// ---- touches

void JiaYuanHeroCell::BtnClick(Ref<Node> clicked) {
    if (!staticHeroVo) return;
    if (clicked == btnAddSpeed) return AskSpeedUp();
    if (clicked == boxCollider->GetNode()) return ClickFigure();
    // The controller goes first, to drop the dialogue's next line; closing the bubble alone would
    // let the chat go on.
    controller->StopTalk();
    StopTalk();
}

void JiaYuanHeroCell::ClickFigure() {
    if (Home::IsReady(huobanVo)) {
        if (Home::IsOwn(nowModel) && collecting.TryOpen())
            HomeRequest::Send(HomeRequest::COLLECT_RESIDENT, 0, 0, huobanVo->hbIndex);
    } else if (!controller->talking) StartSelfTalk();
}

void JiaYuanHeroCell::AskSpeedUp() {
    // Server time is in milliseconds, and work counts for a day at most: 5,400,000 becomes 5,400
    // seconds.
    Ref<MyDateTime> worked =
        New<MyDateTime>(std::min(Data().GetServerTime() - huobanVo->startTime, Home::DAY) / 1000, 0);
    // The index travels with the question, so the item goes to the hero it was asked for even if
    // the cell is refilled meanwhile.
    Confirm(Tr("dishipi0145", worked->Hour(), worked->_minute), Bind(this, &JiaYuanHeroCell::SpeedUp),
            huobanVo->hbIndex);
}

void JiaYuanHeroCell::SpeedUp(Value heroIndex) {
    HomeRequest::Send(HomeRequest::USE_ITEM, Home::HOUSE, heroIndex.Get<int>(), Home::HOUSE_SPEED_UP);
}

// ---- talking

void JiaYuanHeroCell::StartTalk(std::string text) {
    bool right = GetNode()->WorldPosition().x > 0;
    groupTalkR->Active(right);
    groupTalkL->Active(!right);
    for (const Ref<Label>& label : {txtTalk, txtTalk1}) label->SetText(Text::Replace(text, "\\，", ","));
    ts->PlayForward();
    controller->talking = true;
    // Takes away the timer of an earlier line, which would otherwise close this bubble too soon.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &JiaYuanHeroCell::StopTalk));
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &JiaYuanHeroCell::StopTalk), controller->ReadingTime(text), {},
                                          GetNode());
}

bool JiaYuanHeroCell::StartSelfTalk() {
    if (!staticJiaYuanTalkSelfVo) return false;
    std::vector<std::string> lines = Text::Split(staticJiaYuanTalkSelfVo->talks, "|");
    // Relies on `Random::Int` leaving out its upper bound, since `at` throws for an index equal to
    // the size.
    StartTalk(lines.at(Random::Int(0, static_cast<int>(lines.size()))));
    return true;
}

void JiaYuanHeroCell::StopTalk(Value) {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &JiaYuanHeroCell::StopTalk));
    ts->PlayReverse();
    controller->FallSilent();
}

// ---- walking

void JiaYuanHeroCell::Move(Vector3 end, Callback<void(int)> arrived, int argument) {
    this->arrived = arrived;
    arrivedArgument = argument;
    Vector3 way = end - GetNode()->Position();
    tsHero->Scale({way.x < 0 ? -1.0f : 1.0f, 1, 1});
    if (heroView) heroView->ChangeAnimate("Walk");
    // The time follows from the distance: 150 units at a speed of 100 take 1.5 seconds.
    tp = TweenPosition::Begin(GetNode(), std::hypot(way.x, way.y) / walkSpeed, end);
    tp->SetOnFinished(Bind(this, &JiaYuanHeroCell::OnArrived));
}

void JiaYuanHeroCell::OnArrived() {
    if (heroView) heroView->ChangeAnimate("Idle");
    if (arrived) arrived(arrivedArgument);
}

void JiaYuanHeroCell::StandAt(Vector3 position) {
    // A tween still running would pull the node away from its new place.
    if (tp) tp->Enabled(false);
    if (heroView) heroView->ChangeAnimate("Idle");
    GetNode()->Position(position);
}
