/*
 * Copies the registered teams into the shared WarTeams::PlaneWar() set, edits that set and sends
 * it back as template ids. Load or an edit has to put a hero there first, since SendOrder holds
 * back teams without any. Teams count from 1, slots from 0.
 */
#include "client/planewar/teams/WorkingTeams.h"

#include "client/arena/formation/WarSlotIcon.h"
#include "client/arena/formation/WarTeams.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/net/WarPackets.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/teams/Lineup.h"
#include "client/prelude.h"

namespace {
Ref<List<int>> Templates(int team) {
    Ref<List<int>> templates = NewList();
    // An empty slot goes out as 0, which keeps the heroes after it at their own positions.
    for (const Ref<HeroVo>& hero : *WarTeams::PlaneWar()->Team(team)->value)
        templates->Add(hero ? hero->templateId : 0);
    return templates;
}
}

void WorkingTeams::Load() {
    Ref<Lineup> registered = Lineup::Of(PlaneWar::Own());
    for (int team = 1; team <= WarTeams::Count; ++team) {
        Ref<UIDataModel::Formation> slots = WarTeams::PlaneWar()->Team(team);
        // Without the clearing, slots beyond the registered count would stay from the former
        // teams.
        slots->key->Clear();
        slots->value->Clear();
        for (int slot = 0; slot < registered->Slots(team); ++slot) slots->Set(slot, registered->Hero(team, slot));
    }
}

bool WorkingTeams::Loaded() { return DataPool::instance && !Heroes()->IsEmpty(); }

RefList<HeroVo> WorkingTeams::Heroes() {
    RefList<HeroVo> heroes = NewList();
    for (int team = 1; team <= WarTeams::Count; ++team)
        for (const Ref<HeroVo>& hero : *WarTeams::PlaneWar()->Team(team)->value)
            if (hero) heroes->Add(hero);
    return heroes;
}

void WorkingTeams::SendOrder() {
    if (Loaded()) Send<WeiMianZhanBuZhenPacket>(Templates(1), Templates(2), Templates(3));
}

void WorkingTeams::Replace(int team, Ref<WarSlotIcon> slot, Ref<HeroVo> hero) {
    Ref<WarTeams> teams = WarTeams::PlaneWar();
    if (int former = teams->TeamOf(hero)) {
        // The displaced hero takes this place before Set runs; afterwards IndexOf could find the
        // new slot instead when both lie in the same team.
        RefList<HeroVo> heroes = teams->Team(former)->value;
        heroes->At(heroes->IndexOf(hero)) = slot->nowHero;
    }
    teams->Team(team)->Set(slot->index, hero);
}
