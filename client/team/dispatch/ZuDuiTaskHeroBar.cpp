/*
 * Draws a grid row of five heroes to choose from for a task. The row unpacks its entry and gives
 * each cell a hero, the popup's callback and the popup's party list. A touch goes to the callback,
 * which changes that shared list, and the cells read their ticks back from it.
 */
#include "client/team/dispatch/ZuDuiTaskHeroBar.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/team/dispatch/DispatchRules.h"
#include "client/team/dispatch/ZuDuiTaskTaskTempData.h"
#include "client/ui/lists/GridRows.h"

namespace {
// The heroes fill places 0 to 4. These must match the order in which ZuDuiTaskInfoPanel::ShowView
// packs an entry.
constexpr int CallbackPlace = 5, PartyPlace = 6;
}

void ZuDuiTaskHeroBar::Create(Value entry) {
    auto choose = GridRows::At(entry, CallbackPlace).Get<CallBackFunctionWithObject>();
    RefList<HeroVo> party = GridRows::At(entry, PartyPlace).As<List<Ref<HeroVo>>>();
    int place = 0;
    for (const Ref<ZuDuiTaskHeroCell>& cell : {heroCell0, heroCell1, heroCell2, heroCell3, heroCell4})
        cell->Create(GridRows::At(entry, place++), choose, party);
}

void ZuDuiTaskHeroCell::OnStart() {
    OnClick(Bind(this, &ZuDuiTaskHeroCell::BtnClick), GetNode());
    // The event covers changes made outside the cells, such as a touched slot or a picked party.
    listening.Add(GameEventTypeDefine::ZuDuiHeroSelect, Bind(this, &ZuDuiTaskHeroCell::CheckUp));
}

void ZuDuiTaskHeroCell::Create(Value hero, CallBackFunctionWithObject cb, RefList<HeroVo> nowSelectHero) {
    this->hero = hero.As<HeroVo>();
    this->cb = cb;
    this->nowSelectHero = nowSelectHero;
    ShowView();
}

void ZuDuiTaskHeroCell::ShowView() {
    heroIcon->CreateHeroVo(hero);
    heroIcon->HideInfo();
    // The popup takes its own task out of the plan, so a hero held here belongs to another task.
    // Empty places have no hero and stay out of the check.
    AITool::SetImgGrey(heroIcon->GetNode(), hero && ZuDuiTaskTaskTempData::Holds(hero));
    CheckUp({});
}

void ZuDuiTaskHeroCell::CheckUp(Value) {
    // Compares indexes and not objects, so a fresh record of the same hero keeps its tick.
    gou->Active(hero && DispatchRules::IndexesOf(nowSelectHero)->Contains(hero->index));
}

void ZuDuiTaskHeroCell::BtnClick(Ref<Node>) {
    if (!hero) return;
    if (ZuDuiTaskTaskTempData::Holds(hero)) return Tip(Tr("dishiwupi0093"));
    cb(hero);
    // The callback has changed the shared list by now, and only this hero's place in it, so no
    // other cell needs a redraw.
    CheckUp({});
}
