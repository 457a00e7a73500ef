/*
 * Lets the player arrange six places in a draft that lies in the shared `uiData`. Each change goes
 * into the draft first, then `ShowView` redraws places, plates and the list of waiting members
 * from it. A tapped card or a relink reaches the panel by events; closing it sends the draft.
 * `loaded` remembers which draft object was filled, so that one replaced by a relink is neither
 * sent nor taken for the player's work.
 */
#include "client/expedition/team/YuanZhengBuZhenPanel.h"

#include "client/battle/formation/BuZhenGuide.h"
#include "client/battle/formation/BuZhenHeroList.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/Any.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/expedition/team/ExpeditionTeam.h"
#include "client/expedition/team/YuanZhengBuZhenHero.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/HeroOrder.h"
#include "client/hero/widgets/NowHeroInfo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/ShenQiModel.h"
#include "client/model/UIDataModel.h"
#include "client/model/YuanZhengModel.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "engine/ui/TouchArea.h"

Ref<HeroVo> YuanZhengBuZhenPanel::currentHeroVo;

namespace {
// Places 0 to 2 are the front column and 3 to 5 the back one.
constexpr int Places = 6, Front = 0, Back = 3, InColumn = 3;
constexpr int CardsInRow = 4, LeastRows = 5, SpareRows = 2;
/// So near to a place a hero has to be let go.
constexpr float DropDistance = 60;
/// With this artifact the main role fights in front, with any other behind.
constexpr int FrontArtifact = 3;

// Looked up at each call, because a relink puts another object there; do not keep the reference.
UIDataModel::Formation& Draft() { return *Data().uiData->yuanzhengBuZhenData; }

// Needs a member with a row. Those from `ExpeditionTeam::Member` have one.
int ClassOf(const Ref<HeroVo>& member) { return ExpeditionTeam::RowOf(member->index)->type; }

// Powers 300 and 500 give 1, which puts the second hero first. Comparing instead of subtracting
// cannot overflow.
int StrongerFirst(const Ref<HeroVo>& a, const Ref<HeroVo>& b) {
    int first = ExpeditionTeam::Power(a->index), second = ExpeditionTeam::Power(b->index);
    return (first < second) - (first > second);
}

RefList<HeroVo> Unplaced() {
    RefList<HeroVo> members = NewList();
    for (int index : *Data().yuanzhengModel->heroIndexs) {
        if (Any(Draft().value, [index](auto& placed) { return placed && placed->index == index; })) continue;
        if (Ref<HeroVo> member = ExpeditionTeam::Member(index)) members->Add(member);
    }
    return members;
}

// Fills the three places from `column` on with the first living members in the given order. The
// candidates are read from the draft at the start, so a second call leaves out whom the first has
// placed.
void FillColumn(int column, int (*order)(Ref<HeroVo>, Ref<HeroVo>), bool takesMainRole) {
    RefList<HeroVo> members = Unplaced();
    members->Sort(order);
    int pos = column;
    for (const Ref<HeroVo>& member : *members) {
        bool fits =
            ExpeditionTeam::Lives(member->index) && (takesMainRole || member->templateId != HeroDefine::MainRole);
        // The place advances only when somebody takes it, so skipped members leave no gap.
        if (fits && pos < column + InColumn) Draft().Set(pos++, member);
    }
}
}

void YuanZhengBuZhenPanel::OnStart() {
    Listener::Click click = Bind(this, &YuanZhengBuZhenPanel::BtnClick);
    OnClick(click, stageDown, btnYiJianXuanZe);
    for (const Ref<YuanZhengBuZhenHero>& place : *heros) OnClick(click, place, place->boxShangZhen);
    listening.Add(GameEventTypeDefine::BuZhenShangZhen, Bind(this, &YuanZhengBuZhenPanel::BuZhenShangZhen));
    listening.Add(GameEventTypeDefine::BuZhenMove, Bind(this, &YuanZhengBuZhenPanel::BuZhenMove));
    listening.Add(GameEventTypeDefine::ClickStage, Bind(this, &YuanZhengBuZhenPanel::ClickStage));
    listening.Add(Opcodes::RESPONSE_YUANZHENG_BUZHEN, Bind(this, &YuanZhengBuZhenPanel::OnFormation));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &YuanZhengBuZhenPanel::GoOn));
    Reload({});
    HeroClassBar::FillClasses(tabScroller, "UI/BuZhenPanel/BuZhenHeroPosBar");
    FilterBar::Mark(tabScroller, nowSortPos);
    tabScroller->panel->AddClipMove(Bind(this, &YuanZhengBuZhenPanel::OnWheelMove));
}

void YuanZhengBuZhenPanel::OnFrame() { moving = false; }

/// Not in `Remove`: a scene that ends sends nothing.
void YuanZhengBuZhenPanel::RemovePanel() {
    // After a relink the draft is a new object until `GoOn` has filled it. Sending it before that
    // would overwrite the saved formation with one the player never made.
    if (loaded != Data().uiData->yuanzhengBuZhenData) return;
    Ref<YuanZhengBuZhenPacket> packet = New<YuanZhengBuZhenPacket>();
    packet->operate = YuanZhengBuZhenPacket::OPERATE_ZHENRONG;
    // An empty place is sent as 0, so the position in the list remains the number of the place.
    for (int pos = 0; pos < Places; ++pos) packet->zhenrong->Add(Draft().Get(pos) ? Draft().Get(pos)->index : 0);
    GameMain::instance->Send(packet);
    Tip(Tr("dishisanpi0001"));
}

// The field is static and outlives the panel. A hero left in it would make the places ignore taps
// the next time.
void YuanZhengBuZhenPanel::Remove() { currentHeroVo = nullptr; }

void YuanZhengBuZhenPanel::Reload(Value) {
    Ref<List<int>> standing = Data().yuanzhengModel->zhenrong;
    // Places beyond the end of the saved list, and those holding 0, become empty.
    for (int pos = 0; pos < Places; ++pos)
        Draft().Set(pos, pos < standing->Count() ? ExpeditionTeam::Member(standing->At(pos)) : nullptr);
    // Null while the data is still coming in, which tells `GoOn` to load again once it is
    // complete.
    loaded = Data().loadfinished ? Data().uiData->yuanzhengBuZhenData : nullptr;
    ShowView();
}

/// A relink tells the saved formation too, but the player goes on with what he has arranged since.
void YuanZhengBuZhenPanel::OnFormation(Value message) {
    if (Data().loadfinished) Reload(message);
}

void YuanZhengBuZhenPanel::GoOn(Value) {
    if (!loaded) return Reload({});
    // The heroes are fetched again by index, because the relink has replaced the data behind the
    // old objects. Whoever is no longer a member becomes none.
    auto again = [](const Ref<HeroVo>& hero) { return hero ? ExpeditionTeam::Member(hero->index) : nullptr; };
    // Has to be read before `ShowView`, which clears `currentHeroVo` through `ClickStage`. The
    // places likewise still hold the arrangement only until they are redrawn.
    Ref<HeroVo> placing = again(currentHeroVo);
    for (const Ref<YuanZhengBuZhenHero>& place : *heros) Draft().Set(place->pos, again(place->nowHero));
    loaded = Data().uiData->yuanzhengBuZhenData;
    ShowView();
    if (placing) Events().CallEvent(GameEventTypeDefine::BuZhenShangZhen, placing);  // the places hear of it too
}

// Redraws everything from the draft and ends any choice in progress, so whoever needs
// `currentHeroVo` must use it before this call.
void YuanZhengBuZhenPanel::ShowView() {
    ClickStage({});
    for (int pos = 0; pos < Places; ++pos) {
        Ref<HeroVo> hero = Draft().Get(pos);
        Ref<StaticHeroVo> row = hero ? ExpeditionTeam::RowOf(hero->index) : nullptr;
        heros->At(pos)->Create(hero, row);
        herosInfo->At(pos)->Create(hero, row);
    }
    UpdateHero();
}

void YuanZhengBuZhenPanel::UpdateHero() {
    RefList<HeroVo> listed = NewList();
    for (const Ref<HeroVo>& member : *Unplaced())
        if (nowSortPos == FilterBar::All || ClassOf(member) == nowSortPos) listed->Add(member);
    listed->Sort(SortHero);
    scroller->Remove();
    // Two spare rows follow the cards, and at least five rows are made. Once the cards need four
    // rows, the total is six.
    GridRows::Add(scroller, "UI/YuanZhengPanel/YuanZhengBuZhenPanel/YuanZhengBuZhenBar", listed, CardsInRow,
                  std::max(LeastRows, GridRows::Needed(listed->Count(), CardsInRow) + SpareRows));
    scroller->Init();
}

void YuanZhengBuZhenPanel::OnWheelMove(Ref<ClipPanel>) {
    int pos = FilterBar::Arrived(tabScroller, tsSelect, nowSortPos);
    // The wheel has stopped on no class, so the present filter stays.
    if (pos == FilterBar::Spacer) return;
    nowSortPos = pos;
    FilterBar::Mark(tabScroller, pos);
    UpdateHero();
}

// ---- placing

void YuanZhengBuZhenPanel::BuZhenShangZhen(Value hero) {
    currentHeroVo = hero.As<HeroVo>();
    ShowChoice(true);
    nowSelectHero->Create(currentHeroVo);
    YuanZhengBuZhenHeroInfo::ShowAssistsAndLife(currentHeroVo, groupZhuZhan, imgZhuZhan, hpBar, 13.6f, 122.8f);
    RefList<StaticHeroVo> standing = NewList();
    // Empty places add a null row, so the guide gets six entries in the order of the places.
    for (const Ref<YuanZhengBuZhenHero>& place : *heros) standing->Add(place->staticHero);
    buzhenGuide->Create(nowSelectHero->staticHero, standing);
}

void YuanZhengBuZhenPanel::ClickStage(Value) {
    currentHeroVo = nullptr;
    ShowChoice(false);
}

void YuanZhengBuZhenPanel::ShowChoice(bool choosing) {
    for (const Ref<Node>& part : {scroller->GetNode(), groupTab}) part->Active(!choosing);
    for (const Ref<Node>& part : {nowSelectHero->GetNode(), buzhenGuide->GetNode(), hpBar->GetNode()})
        part->Active(choosing);
    // Only hides the assists. Whether they appear for a waiting hero is decided in
    // `ShowAssistsAndLife`.
    if (!choosing) groupZhuZhan->Active(false);
    for (const Ref<Node>& highlight : *shangzhenEft) highlight->Active(choosing);
}

void YuanZhengBuZhenPanel::BtnClick(Ref<Node> clicked) {
    // Goes out as an event instead of a direct call, so that other listeners learn of the tap as
    // well as this panel.
    if (clicked == stageDown) Events().CallEvent(GameEventTypeDefine::ClickStage, clicked);
    else if (clicked == btnYiJianXuanZe) FillAll();
    else ClickPlace(clicked->GetAbove<YuanZhengBuZhenHero>());
}

// With nobody waiting this sets null and so frees the place. Otherwise the new hero replaces the
// one who stood there, who then shows up among the waiting again.
void YuanZhengBuZhenPanel::ClickPlace(Ref<YuanZhengBuZhenHero> place) {
    Draft().Set(place->pos, currentHeroVo);
    // Comes before `ShowView`, after which `currentHeroVo` is null.
    if (currentHeroVo) place->Welcome(currentHeroVo->templateId);
    ShowView();
}

void YuanZhengBuZhenPanel::BuZhenMove(Value value) {
    Ref<YuanZhengBuZhenHero> dragged = value.As<YuanZhengBuZhenHero>();
    if (!dragged) return;
    // A place is hit when its resting position is less than 60 from the point of the drop. The
    // dragged place itself does not count, so a short drag changes nothing.
    Ref<YuanZhengBuZhenHero> target = heros->Find([&](const Ref<YuanZhengBuZhenHero>& place) {
        return place != dragged && Distance(place->initPos, dragged->targetPoint) < DropDistance;
    });
    if (!target || !dragged->nowHero) return;
    moving = true;
    // The two heroes are read from the places, not from the draft, so the first write does not
    // spoil the second. If the target is empty, the dragged hero simply moves and leaves his place
    // empty.
    Draft().Set(target->pos, dragged->nowHero);
    Draft().Set(dragged->pos, target->nowHero);
    ShowView();
    target->Welcome(Draft().Get(target->pos)->templateId);
}

void YuanZhengBuZhenPanel::FillAll() {
    // Everybody has to leave the draft first, or those who stand in it would not be candidates.
    for (int pos = 0; pos < Places; ++pos) Draft().Set(pos, nullptr);
    int artifact = Data().shenQiModel->nowUseId;
    Ref<List<int>> lives = Data().yuanzhengModel->hps;
    bool leaderLives = !lives->IsEmpty() && lives->First() > 0;
    // Artifact 3 admits the main role only in front, any other except 0 only behind. With 0 he may
    // stand in front if the first entry of `hps` is above 0, and the back column can still take
    // him if the front had no room. The front has to be filled first for this.
    FillColumn(Front, SortYuanZhengBuZhenHero1, artifact == FrontArtifact || (artifact == 0 && leaderLives));
    FillColumn(Back, SortYuanZhengBuZhenHero2, artifact != FrontArtifact);
    ShowView();
}

// ---- orders

int YuanZhengBuZhenPanel::SortHero(Ref<HeroVo> a, Ref<HeroVo> b) { return HeroOrder::MainRoleFirst(a, b); }

// The higher class number comes first: classes 3 and 1 give 1 - 3 = -2, so the first hero leads.
int YuanZhengBuZhenPanel::SortYuanZhengBuZhenHero1(Ref<HeroVo> a, Ref<HeroVo> b) {
    return ClassOf(a) != ClassOf(b) ? ClassOf(b) - ClassOf(a) : StrongerFirst(a, b);
}

// Only the order of classes is reversed; within a class the strongest still leads.
int YuanZhengBuZhenPanel::SortYuanZhengBuZhenHero2(Ref<HeroVo> a, Ref<HeroVo> b) {
    return ClassOf(a) != ClassOf(b) ? ClassOf(a) - ClassOf(b) : StrongerFirst(a, b);
}
