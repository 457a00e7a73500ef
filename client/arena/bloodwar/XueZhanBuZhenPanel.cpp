/*
 * Lets the player arrange the three rows of the blood war. The teams live in the shared
 * WarTeams::BloodWar(): UpdateBuZhen fills them from xueZhanModel, and edits change them there and
 * redraw through ShowView. A hero is placed in two steps, chosen in BuZhenShangZhen and put into a
 * slot by IconClick, or is dragged, which ends in BuZhenMove. The server hears of it only through
 * Save, on the button or on removal, and only while loadedInto matches the current uiData.
 */
#include "client/arena/bloodwar/XueZhanBuZhenPanel.h"

#include "client/arena/bloodwar/BloodWar.h"
#include "client/arena/formation/WarTeams.h"
#include "client/arena/formation/XueZhanBuZhenCell.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroOrder.h"
#include "client/hero/OwnHeroes.h"
#include "client/hero/widgets/NowHeroInfo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/XueZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int FirstRow = 1, FrontRow = 2, BackRow = 3;
constexpr int MostSubstitutes = 5;
}

void XueZhanBuZhenPanel::SuperAwake() {
    OnClick(Bind(this, &XueZhanBuZhenPanel::ClickStage), stage);
    listening.Add(GameEventTypeDefine::BuZhenShangZhen, Bind(this, &XueZhanBuZhenPanel::BuZhenShangZhen));
    listening.Add(GameEventTypeDefine::BuZhenMove, Bind(this, &XueZhanBuZhenPanel::BuZhenMove));
    listening.Add(GameEventTypeDefine::XueZhanBuZhenUpdate, Bind(this, &XueZhanBuZhenPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_XUEZHAN_BUZHEN, Bind(this, &XueZhanBuZhenPanel::OnRows));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &XueZhanBuZhenPanel::GoOn));
    listening.Add(GameEventTypeDefine::XueZhanBuZhenCellIcon, Bind(this, &XueZhanBuZhenPanel::IconClick));
    // The rows may be in the model already. With an empty message they count as loaded only if the
    // first row holds something.
    UpdateBuZhen({});
}

void XueZhanBuZhenPanel::ClosePanel() {
    BasePanel::ClosePanel();
    Panels().Create(PANEL_ID::XueZhanJJCPanel);
}

void XueZhanBuZhenPanel::Remove() {
    listening.RemoveAll();
    Save();
}

void XueZhanBuZhenPanel::UpdateBuZhen(Value message) {
    XueZhanModel& war = *Data().xueZhanModel;
    Ref<WarTeams> teams = WarTeams::BloodWar();
    int pos = FirstRow;
    // This order must match FirstRow, FrontRow and BackRow, since pos just counts from 1 to 3.
    for (const Ref<List<int>>& row : {war.zhenrong, war.qianpai, war.houpai}) {
        for (int i = 0; i < row->Count(); ++i) teams->Team(pos)->Set(i, OwnHeroes::Find(row->At(i)));
        ++pos;
    }
    // An empty first row is believed only when a message came with it; otherwise the model may
    // just not have been filled yet.
    bool rowsCame = message || !war.zhenrong->IsEmpty();
    // While the model has no heroes, the ids in the rows have nothing to stand for, so loadedInto
    // stays as it was and a new panel cannot save.
    if (rowsCame && !Data().heroModel->cells->IsEmpty()) loadedInto = Data().uiData;
    ShowView({});
}

/// A relink tells the saved rows too, but the player goes on with what he has arranged since.
void XueZhanBuZhenPanel::OnRows(Value message) {
    // Until loadfinished is set, the rows are left to GoOn, which runs when the start packets end.
    if (Data().loadfinished) UpdateBuZhen(message);
}

// A panel that has loaded no rows yet takes them from the model. One that has takes the teams back
// from its own slots, so the player's arrangement outlives the relink, and then marks itself as
// loaded for the new uiData so that Save works again.
void XueZhanBuZhenPanel::GoOn(Value) {
    if (!loadedInto) return UpdateBuZhen({});
    WarTeams::BloodWar()->TakeBack(Slots());
    loadedInto = Data().uiData;
    // Fetched before ShowView, which clears currentHeroVo, and chosen again afterwards, so that a
    // placement under way survives the redraw.
    Ref<HeroVo> placing = OwnHeroes::Current(currentHeroVo);
    ShowView({});
    BuZhenShangZhen(placing);
}

/// Rows that the server never sent, or that a relink has emptied, would wipe the formation.
void XueZhanBuZhenPanel::Save() {
    // The instance is tested first, so Data() is not reached without one.
    if (!DataPool::instance || !loadedInto || loadedInto != Data().uiData) return;
    Ref<WarTeams> teams = WarTeams::BloodWar();
    Send<XueZhanBuZhenPacket>(teams->Indexes(FirstRow), teams->Indexes(FrontRow), teams->Indexes(BackRow));
}

void XueZhanBuZhenPanel::BtnClick(Ref<Node> clicked) {
    if (clicked->Name() == "btnSave") Save();
}

// ---- drawing

RefList<WarSlotIcon> XueZhanBuZhenPanel::Slots() { return WarTeams::AllSlots(herosShouFa, herosQianPai, herosHouPai); }

void XueZhanBuZhenPanel::ShowView(Value) {
    // Every redraw ends a placement: this brings the list back and drops the chosen hero.
    ClickStage(nullptr);
    Ref<WarTeams> teams = WarTeams::BloodWar();
    teams->Show(herosShouFa, herosQianPai, herosHouPai);
    int pos = FirstRow;
    for (const Ref<Label>& power : {txtZhanLi0, txtZhanLi1, txtZhanLi2})
        power->SetText(std::to_string(teams->Power(pos++)));
    ShowHeroList();
}

void XueZhanBuZhenPanel::ShowHeroList() {
    RefList<HeroVo> heroes = WarTeams::BloodWar()->Others();
    heroes->Sort(SortHero);
    ListTool::Refill(scroller, [&] {
        GridRows::Add(scroller, "UI/XueZhanPanel/XueZhanBuZhenHeroBar", heroes, XueZhanBuZhenBar::Columns,
                      WarTeams::PaddedRows(heroes->Count(), XueZhanBuZhenBar::Columns));
    });
}

int XueZhanBuZhenPanel::SortHero(Ref<HeroVo> h1, Ref<HeroVo> h2) { return HeroOrder::BestFirst(h1, h2); }

// ---- editing

void XueZhanBuZhenPanel::BuZhenShangZhen(Value hero) {
    // From here until ClickStage the chosen hero is shown in place of the list, and currentHeroVo
    // holds it for IconClick.
    currentHeroVo = hero.As<HeroVo>();
    if (!currentHeroVo) return;
    scroller->GetNode()->Active(false);
    groupSelect->Active(true);
    nowSelectHero->GetNode()->Active(true);
    nowSelectHero->Create(currentHeroVo);
}

void XueZhanBuZhenPanel::ClickStage(Ref<Node>) {
    Events().CallEvent(GameEventTypeDefine::ClickStage, this);
    scroller->GetNode()->Active(true);
    groupSelect->Active(false);
    nowSelectHero->GetNode()->Active(false);
    currentHeroVo = nullptr;
}

// Front and back row share one limit of five. With three in front and two behind, an empty slot
// there refuses, which also drops the chosen hero. A filled slot accepts, because the newcomer
// takes a place that is already counted.
bool XueZhanBuZhenPanel::RefusesNewcomer(Ref<WarSlotIcon> slot) {
    Ref<WarTeams> teams = WarTeams::BloodWar();
    if (slot->pos == FirstRow || slot->nowHero) return false;
    if (teams->HeroCount(FrontRow) + teams->HeroCount(BackRow) < MostSubstitutes) return false;
    ClickStage(nullptr);
    Tip(Tr("diqipi0024"));
    return true;
}

void XueZhanBuZhenPanel::IconClick(Value icon) {
    Ref<WarSlotIcon> slot = icon.As<XueZhanBuZhenCellIcon>();
    // The event is not addressed to one panel, so a slot that is not among this panel's own is
    // ignored.
    if (!slot || !Slots()->Contains(slot)) return;
    // A click may not replace the main role in the first row.
    if (slot->pos == FirstRow && slot->nowHero && slot->nowHero->isMainRole) return Tip(Tr("diqipi0026"));
    if (RefusesNewcomer(slot)) return;
    // currentHeroVo must be read before ShowView clears it. It is null when a slot is clicked with
    // no hero chosen.
    WarTeams::BloodWar()->Put(slot, currentHeroVo);
    ShowView({});
}

void XueZhanBuZhenPanel::BuZhenMove(Value icon) {
    Ref<XueZhanBuZhenCellIcon> dropped = icon.As<XueZhanBuZhenCellIcon>();
    if (!dropped || !dropped->nowHero) return;
    for (const auto& row : {herosShouFa, herosQianPai, herosHouPai})
        for (const Ref<XueZhanBuZhenCellIcon>& slot : *row)
            if (slot != dropped) slot->ClickStage({});
    // A hero dropped where no slot lies stays where it was.
    Ref<WarSlotIcon> target = WarTeams::SlotUnder(dropped, Slots());
    if (!target) return;
    if (target->pos != FirstRow && dropped->nowHero->isMainRole) return Tip(Tr("diqipi0025"));
    // Only a hero who leaves the first row can add to the substitutes. A move between front and
    // back keeps their number, so it is allowed even when all five places are taken.
    if (dropped->pos == FirstRow && RefusesNewcomer(target)) return;
    WarTeams::BloodWar()->Swap(dropped, target);
    ShowView({});
}
