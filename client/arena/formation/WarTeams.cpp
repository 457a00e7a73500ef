/*
 * Reads and edits the three teams of a war through the `Formation` objects that `UIDataModel`
 * holds, so a change here is a change to the working copy. Slot icons are only the way to address
 * an entry: `pos` picks the team and `index` the place in it. `Drop` finds the target with
 * `SlotUnder` and hands over to `Swap`, which writes through `Put`. None of these redraws an icon;
 * `Show` does that afterwards by calling `Create` on the slots.
 */
#include "client/arena/formation/WarTeams.h"

#include "client/arena/formation/WarSlotIcon.h"
#include "client/core/Any.h"
#include "client/hero/OwnHeroes.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

namespace {
constexpr int FewestRows = 5, SpareRows = 2;
}

Ref<WarTeams> WarTeams::Of(Ref<UIDataModel::Formation> first, Ref<UIDataModel::Formation> second,
                           Ref<UIDataModel::Formation> third) {
    Ref<WarTeams> all = New<WarTeams>();
    // The order of adding gives the team its number: the first becomes team 1.
    for (const auto& team : {first, second, third}) all->teams->Add(team);
    return all;
}

Ref<WarTeams> WarTeams::BloodWar() {
    UIDataModel& ui = *Data().uiData;
    return Of(ui.xuezhanShouFaData, ui.xuezhanQianPaiData, ui.xuezhanHouPaiData);
}

Ref<WarTeams> WarTeams::PlaneWar() {
    UIDataModel& ui = *Data().uiData;
    return Of(ui.weiMianZhanRank1Data, ui.weiMianZhanRank2Data, ui.weiMianZhanRank3Data);
}

Ref<WarTeams> WarTeams::CampWar() {
    UIDataModel& ui = *Data().uiData;
    return Of(ui.zhenYingZhanFirstData, ui.zhenYingZhanSecondData, ui.zhenYingZhanThirdData);
}

// Takes 1 to 3. The 0 that `TeamOf` returns for no team must not be passed on.
Ref<UIDataModel::Formation> WarTeams::Team(int pos) { return teams->At(pos - 1); }

int WarTeams::TeamOf(Ref<HeroVo> hero) {
    // Empty slots hold null, so without the test for `hero` a null would be found in the first
    // team that has a gap.
    for (int pos = 1; hero && pos <= Count; ++pos)
        if (Team(pos)->value->Contains(hero)) return pos;
    return 0;
}

// Compares template ids, not objects, so another copy of the same hero counts too, unlike in
// `TeamOf`.
bool WarTeams::HasTemplate(int templateId) {
    auto same = [templateId](const Ref<HeroVo>& hero) { return hero && hero->templateId == templateId; };
    return Any(teams, [&same](const auto& team) { return Any(team->value, same); });
}

int WarTeams::HeroCount(int pos) {
    int count = 0;
    for (const Ref<HeroVo>& hero : *Team(pos)->value) count += hero ? 1 : 0;
    return count;
}

int64_t WarTeams::Power(int pos) {
    int64_t power = 0;
    for (const Ref<HeroVo>& hero : *Team(pos)->value) power += hero ? hero->GetZhanLi() : 0;
    return power;
}

Ref<List<int>> WarTeams::Indexes(int pos) {
    Ref<List<int>> indexes = NewList();
    // Empty slots are written as 0 rather than skipped, so that each entry keeps its slot's place.
    for (const Ref<HeroVo>& hero : *Team(pos)->value) indexes->Add(hero ? hero->index : 0);
    return indexes;
}

RefList<HeroVo> WarTeams::Others() {
    RefList<HeroVo> others = NewList();
    for (const Ref<HeroVo>& hero : *Data().heroModel->cells)
        if (TeamOf(hero) == 0 && Data().heroModel->IsFree(hero, HeroUse::Fight)) others->Add(hero);
    return others;
}

void WarTeams::Put(Ref<WarSlotIcon> slot, Ref<HeroVo> hero) {
    // A slot that was never given a place has `pos` -1 and would address no team.
    if (slot->InUse()) Team(slot->pos)->Set(slot->index, hero);
}

void WarTeams::Swap(Ref<WarSlotIcon> one, Ref<WarSlotIcon> other) {
    // Both must be in use: with only one `Put` taking effect, a hero would vanish or stand twice.
    if (!one->InUse() || !other->InUse()) return;
    // `Put` changes the team but not the icon, so `one->nowHero` is still the old hero in the next
    // line and no temporary is needed. If the other slot is empty, the hero moves there and leaves
    // a gap behind.
    Put(one, other->nowHero);
    Put(other, one->nowHero);
}

void WarTeams::SwapTeams(Ref<UIDataModel::Formation> one, Ref<UIDataModel::Formation> other) {
    // Exchanges the entries and leaves both `Formation` objects in place. With 5 and 6 slots,
    // places 0 to 4 change over and place 5 keeps its hero.
    for (int slot = 0; slot < std::min(one->Count(), other->Count()); ++slot)
        std::swap(one->value->At(slot), other->value->At(slot));
}

Ref<WarSlotIcon> WarTeams::SlotUnder(Ref<WarSlotIcon> dropped, RefList<WarSlotIcon> slots) {
    if (!dropped) return nullptr;
    // The first slot that catches wins, though the spacing of the slots lets no more than one do
    // so.
    return slots->Find([&dropped](const Ref<WarSlotIcon>& slot) { return slot->Catches(dropped); });
}

bool WarTeams::Drop(Ref<WarSlotIcon> dropped, RefList<WarSlotIcon> slots) {
    Ref<WarSlotIcon> target = SlotUnder(dropped, slots);
    if (target) Swap(dropped, target);
    return static_cast<bool>(target);
}

void WarTeams::TakeBack(RefList<WarSlotIcon> slots) {
    // The heroes in the icons can be objects from before the relink, so `Current` is asked for
    // each before it goes into the new copies, where `TeamOf` looks for the very object.
    for (const Ref<WarSlotIcon>& slot : *slots) Put(slot, OwnHeroes::Current(slot->nowHero));
}

int WarTeams::PaddedRows(int heroes, int columns) {
    // If 2 rows are needed, 2 + 2 = 4 is raised to 5; if 6 are needed, the list gets 8.
    return std::max(FewestRows, GridRows::Needed(heroes, columns) + SpareRows);
}
