/*
 * Runs the editor of one formation: six places, and below them the filtered list of heroes who
 * wait. A hero picked from the list arrives by `BuZhenShangZhen`, which swaps the list for his
 * details and marks the places he may take, until `ClickStage` brings the list back. Dragging from
 * place to place goes through `BuZhenMove`. Both ways only send a request; `OnBuZhen` then redraws
 * list and places from the models. Two editors can be open at once, so each keeps its own `sysId`,
 * while the static `buzhenSysId` names the one in use.
 */
#include "client/battle/BuZhenPanel.h"

#include "client/battle/BuZhenCell.h"
#include "client/battle/formation/BuZhenBubbles.h"
#include "client/battle/formation/BuZhenGuide.h"
#include "client/battle/formation/BuZhenHeroList.h"
#include "client/battle/formation/BuZhenInfoCell.h"
#include "client/battle/formation/FormationLook.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroOrder.h"
#include "client/hero/widgets/NowHeroInfo.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/GlobalDefine.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"
#include "engine/ui/TouchArea.h"

// It is -1 until an editor is created. `Create` sets it, and `OnPnClose` sets it back when the
// other editor closes.
int BuZhenPanel::buzhenSysId = -1;

namespace {
/// So near to a place a hero has to be let go.
constexpr float dropDistance = 75;
constexpr int cardsInRow = 4;

/// By the id of the formation.
constexpr const char* titles[] = {nullptr, "zhucheng0020", "emochaoxue0001", "emochaoxue0003", "emochaoxue0005",
                                  nullptr, "zhucheng0022", "zhucheng0024",   "dishiwupi0006"};
}

void BuZhenPanel::Create(int sysId) {
    // The id comes first: `ShowPosBar` already fills the list of heroes, and that depends on
    // `sysId`.
    buzhenSysId = this->sysId = sysId;
    ShowPosBar();
    // Ids without a title, such as 0 and 5, and those outside the table, such as -1 and 9, leave
    // the label as the prefab has it.
    if (imgSys && sysId >= 0 && sysId < std::ssize(titles) && titles[sysId]) imgSys->SetText(Tr(titles[sysId]));
    UpdateUpHero();
}

void BuZhenPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_BUZHEN, Bind(this, &BuZhenPanel::OnBuZhen));
    listening.Add(GameEventTypeDefine::BuZhenMove, Bind(this, &BuZhenPanel::BuZhenMove));
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &BuZhenPanel::OnRoleHeroInfo));
    listening.Add(Opcodes::RESPONSE_HERO_REMOVE, Bind(this, &BuZhenPanel::OnHeroRemove));
    listening.Add(GameEventTypeDefine::BuZhenShangZhen, Bind(this, &BuZhenPanel::BuZhenShangZhen));
    listening.Add(GameEventTypeDefine::ClickStage, Bind(this, &BuZhenPanel::ClickStage));
    listening.Add(GameEventTypeDefine::ClickEquipItem, Bind(this, &BuZhenPanel::OnClickBuZhen));
    listening.Add(GameEventTypeDefine::PnClose, Bind(this, &BuZhenPanel::OnPnClose));
    OnClick(Bind(this, &BuZhenPanel::ClickStageUp), stageUp);
    OnClick(Bind(this, &BuZhenPanel::ClickStageDown), stageDown);
    // `sysId` is still -1 here if `Create` has not run, and the resource bar would be left out.
    if (sysId == BuZhenPacket::ID_NORMAL) AddRoleResPanel(101);
    ClickStage({});
    UpdateGuiteTip();
}

void BuZhenPanel::Remove() { Events().CallEvent(GameEventTypeDefine::PnClose, this); }

/// The editor of a mode may open over the formation page, whose turn it is again then.
void BuZhenPanel::OnPnClose(Value panel) {
    Ref<BuZhenPanel> other = panel.As<BuZhenPanel>();
    if (!other || other.Get() == this) return;
    // `Create` of the other editor has put its own id here. It has to be this one again before a
    // hero is chosen, because `OfferPlaceToGuide` goes by it.
    buzhenSysId = sysId;
    GetNode()->GetFirstBelow<BuZhenBubbles>()->BtnClick(nullptr);  // it was about the other formation
    ClickStage({});
    OnBuZhen({});
}

void BuZhenPanel::OnBuZhen(Value) {
    UpdateGuiteTip();
    // A hero who enters or leaves a place also leaves or enters the list, so both are redrawn. The
    // list keeps its scroll position here.
    UpdateHero();
    UpdateUpHero();
}

/// Only the answers to grade, star and level requests change the order.
void BuZhenPanel::OnRoleHeroInfo(Value message) {
    Ref<Json> keys = message.As<Json>();
    int request = keys && keys->Has("rId") ? keys->Int("rId") : 0;
    // A message without a body refreshes the list as well. A body without `rId` counts as request
    // 0 and leaves it alone.
    if (!keys || request == 107 || request == 108 || request == 110) UpdateHero();
}

void BuZhenPanel::OnHeroRemove(Value) { UpdateHero(); }

void BuZhenPanel::UpdateGuiteTip() {}

void BuZhenPanel::OnClickBuZhen(Value) {}

void BuZhenPanel::UpdateHero() {
    RefList<HeroVo> listed = NewList();
    for (const Ref<HeroVo>& hero : *Data().heroModel->GetNoShangZhenHero(false, false, sysId)) {
        Ref<StaticHeroVo> row = hero->GetTemplate();
        // A hero without a row in the tables is left out, since the filter needs the row.
        if (row && HeroClassBar::Passes(nowSortPos, row)) listed->Add(hero);
    }
    listed->Sort(SortBuZhen);

    ListTool::Refill(myscroller, moveToTop ? Scroll::ToStart : Scroll::KeepPosition, [&] {
        // Two rows more than needed, and never fewer than five: if 17 heroes need five rows of
        // four, seven are made; if three heroes need one, there are still five.
        int rows = std::max(5, GridRows::Needed(listed->Count(), cardsInRow) + 2);
        GridRows::Add(myscroller, "UI/BuZhenPanel/BuZhenHeroBar", listed, cardsInRow, rows);
    });
}

void BuZhenPanel::ShowPosBar() {
    HeroClassBar::FillClasses(tabScrollView, "UI/BuZhenPanel/BuZhenHeroPosBar");
    // This also fills the list for the first time, which is why `Create` does not call
    // `UpdateHero` itself.
    SpringOnFinished(FilterBar::All);
    // Taken off before it is added, so that a second call does not leave the wheel with two
    // listeners.
    tabScrollView->panel->RemoveClipMove(Bind(this, &BuZhenPanel::OnClicpMove));
    tabScrollView->panel->AddClipMove(Bind(this, &BuZhenPanel::OnClicpMove));
}

void BuZhenPanel::OnClicpMove(Ref<ClipPanel>) {
    // 0 means that there is nothing to switch to. Every other value is a filter, -1 for all
    // classes included.
    if (int pos = FilterBar::Arrived(tabScrollView, tsSelect, nowSortPos)) SpringOnFinished(pos);
}

void BuZhenPanel::SpringOnFinished(int pos) {
    nowSortPos = pos;
    FilterBar::Mark(tabScrollView, pos);
    // The flag holds for this one refill: a new filter shows the list from its start, while
    // refills after a server message stay where the player was.
    moveToTop = true;
    UpdateHero();
    moveToTop = false;
}

void BuZhenPanel::BuZhenShangZhen(Value hero) {
    Ref<HeroVo> chosen = hero.As<HeroVo>();
    ShowChoice(true);
    // He has to be set here first, because `buzhenGuide` is given `nowSelectHero->staticHero`
    // below.
    nowSelectHero->Create(chosen);
    FormationLook::ShowAssists(groupZhuZhan, imgZhuZhan, chosen->templateId);
    RefList<StaticHeroVo> standing = NewList();
    // One entry for each place in the order of `heroCells`, null where nobody stands, so that an
    // index still tells the place.
    for (const Ref<BuZhenCell>& cell : *heroCells) standing->Add(cell->staticHero);
    buzhenGuide->Create(nowSelectHero->staticHero, standing);
}

void BuZhenPanel::ClickStage(Value) {
    ShowChoice(false);
    for (const Ref<BuZhenCell>& cell : *heroCells) cell->ClickStage({});
}

void BuZhenPanel::ClickStageUp(Ref<Node>) {
    if (!nowSelectHero) ClickStage({});
}

void BuZhenPanel::ClickStageDown(Ref<Node>) { ClickStage({}); }

void BuZhenPanel::ShowChoice(bool choosing) {
    myscroller->GetNode()->Active(!choosing);
    groupTab->Active(!choosing);
    nowSelectHero->GetNode()->Active(choosing);
    buzhenGuide->GetNode()->Active(choosing);
    // Free places and those of replaceable heroes are marked. The main role's place stays dark, as
    // `BuZhenCell::PlaceHero` would refuse it.
    for (const Ref<BuZhenCell>& cell : *heroCells)
        shangzhenEft->At(cell->pos)->Active(choosing && !(cell->nowHero && cell->nowHero->isMainRole));
    OfferPlaceToGuide(choosing);
}

/// In a lesson the guide lights one place for the chosen hero: a free one, or else the first that he can take.
void BuZhenPanel::OfferPlaceToGuide(bool choosing) {
    constexpr int Page = static_cast<int>(PANEL_ID::BuZhenPanel);
    Ref<GuideManager> guide = GuideManager::Instance();
    guide->RemoveGuideBtns(Page, heroCells->First()->boxShangZhen->GetNode());  // the boxes share their name
    if (!choosing || !guide->nowGuideVo || buzhenSysId != BuZhenPacket::ID_NORMAL) return;
    RefList<BuZhenCell> places = NewList();
    // The order of preference, not of position: with 3 and 4 taken and 0 free, the guide lights 0.
    for (int pos : {3, 4, 0, 5, 2, 1}) places->Add(heroCells->At(pos));
    Ref<BuZhenCell> place = places->Find([](const Ref<BuZhenCell>& cell) { return !cell->nowHero; });
    // No place was free, so each `nowHero` is set here and can be asked without a check.
    if (!place) place = places->Find([](const Ref<BuZhenCell>& cell) { return !cell->nowHero->isMainRole; });
    guide->AddGuideBtns(Page, place->boxShangZhen->GetNode());
}

int BuZhenPanel::HeroPanelLayer(int sysId) {
    return sysId == BuZhenPacket::ID_NORMAL ? UIManager::OwnLayer
                                            : GlobalDefine::GetLayerIndex(static_cast<int>(PANEL_ID::BuZhenPanel2));
}

void BuZhenPanel::UpdateUpHero() {
    Ref<List<int>> standing = Data().buzhenVo->GetZhenRong(sysId);
    for (const Ref<BuZhenCell>& cell : *heroCells) {
        // The formation may hold fewer entries than there are places; the rest count as 0, which
        // is an empty place. With entries 1, 0 and 7, hero 7 stands on place 2 and the places from
        // 3 on are empty.
        int index = cell->pos < standing->Count() ? standing->At(cell->pos) : 0;
        Ref<HeroVo> hero = index >= 1 ? Data().heroModel->GetHero(index) : nullptr;
        Ref<StaticHeroVo> row = hero ? hero->GetTemplate() : nullptr;
        // A hero whom the model does not know is drawn as an empty place too.
        cell->Create(hero, row, sysId, Bind(this, &BuZhenPanel::ClickHero));
        infoCells->At(cell->pos)->Create(hero, row);
    }
}

void BuZhenPanel::ClickHero(Value opened) {
    for (const Ref<BuZhenCell>& cell : *heroCells)
        if (cell != opened.As<BuZhenCell>()) cell->groupBtns->Active(false);
}

/// The first place in order that is near enough takes the hero.
void BuZhenPanel::BuZhenMove(Value value) {
    Ref<BuZhenCell> dragged = value.As<BuZhenCell>();
    // The event reaches every open editor, so a place that belongs to another one is ignored here.
    if (!dragged || !dragged->nowHero || !heroCells->Contains(dragged)) return;
    for (const Ref<BuZhenCell>& cell : *heroCells) {
        cell->groupBtns->Active(false);
        // Being near enough decides, not being nearest: a place 70 away wins over one 20 away that
        // comes later in `heroCells`. At exactly 75 a place is out of reach.
        if (cell == dragged || Distance(cell->GetNode()->Position(), dragged->targetPoint) >= dropDistance) continue;
        if (GuideAllows(dragged->pos, cell->pos)) MoveHero(dragged, cell);
        else Tip(Tr("yindao0004"));
        return;
    }
}

/// Some steps of the tutorial ask for one certain swap.
bool BuZhenPanel::GuideAllows(int from, int to) {
    int step = GuideManager::Instance()->nowStep;
    // Sorted, so that the direction of the drag does not matter: from 4 to 1 and from 1 to 4 both
    // give 1 and 4, which steps 12 and 19 accept.
    int first = std::min(from, to), second = std::max(from, to);
    if (step == 12 || step == 19) return first == 1 && second == 4;
    if (step == 13 || step == 18) return first == 0 && second == 3;
    return true;
}

void BuZhenPanel::MoveHero(Ref<BuZhenCell> from, Ref<BuZhenCell> to) {
    // The same request as for a hero from the list. Only the dragged hero and his new place are
    // named; where the other one goes is seen when the formation comes back. The main role may
    // take part, since a swap does not put him out.
    Send<BuZhenPacket>(BuZhenPacket::SHANGZHEN, to->pos, from->nowHero->index, sysId);
    to->Welcome(from->nowHero->templateId);
    AudioManager::instance->PlayYinXiao("46_ShangZhenSuccess");
}

int BuZhenPanel::SortBuZhen(Ref<HeroVo> a, Ref<HeroVo> b) { return HeroOrder::ReadiestFirst(a, b); }

int BuZhenPanel::SortHero(Ref<HeroVo> a, Ref<HeroVo> b) { return HeroOrder::BestFirst(a, b); }

int BuZhenPanel::SortHero2(Ref<HeroVo> a, Ref<HeroVo> b) { return HeroOrder::CheapestFirst(a, b); }
