/*
 * Keeps the chosen exploration parties in uiData and answers who is in them, how strong they are
 * and who may still join. Refresh brings them in line with the hero model, and the other methods
 * read the result. Slots count from 1, while the list of parties counts from 0.
 */
#include "client/pve/explore/Parties.h"

#include "client/core/Any.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/HeroVo.h"
#include "client/model/TanSuoModel.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"

RefList<HeroVo> Parties::Of(int slot) {
    Ref<List<RefList<HeroVo>>> parties = Data().uiData->tanSuoSelectHero;
    if (slot < 1 || slot > parties->Count()) return NewList();
    return parties->At(slot - 1);
}

void Parties::Refresh() {
    // The flag lets the take-over happen once; a second pass would add the same heroes again.
    if (!std::exchange(Data().uiData->tansuoInit, true))
        for (const Ref<TanSuoVo>& slot : *Data().tansuoModel->cells)
            for (int index : *slot->heroIndexs) Of(slot->id)->Add(Data().heroModel->GetHero(index));

    // With no heroes loaded, the loop below would find nobody and empty all parties.
    if (Data().heroModel->cells->IsEmpty()) return;  // after a relink they come soon
    // Each party is walked from its end, so that removing a hero does not shift those still to be
    // checked. Those who stay are replaced by the model's present object for the same index.
    for (const RefList<HeroVo>& party : *Data().uiData->tanSuoSelectHero)
        for (int i = party->Count() - 1; i >= 0; --i) {
            Ref<HeroVo> hero = party->At(i) ? Data().heroModel->GetHero(party->At(i)->index) : nullptr;
            if (hero && !Data().heroTuJianGuanModel->HadHero(hero->index)) party->At(i) = hero;
            else party->RemoveAt(i);
        }
}

Ref<List<int>> Parties::IndexesOf(int slot) {
    Ref<List<int>> indexes = NewList();
    // Takes the first six in order. Members are read without a null test here and in PowerOf;
    // Refresh is what removes null entries.
    for (const Ref<HeroVo>& hero : *Of(slot))
        if (indexes->Count() < MostHeroes) indexes->Add(hero->index);
    return indexes;
}

int64_t Parties::PowerOf(int slot) {
    int64_t power = 0;
    for (const Ref<HeroVo>& hero : *Of(slot)) power += hero->GetZhanLi();
    return power;
}

bool Parties::CanJoin(Ref<HeroVo> hero) {
    // Heroes are compared by index, since a party may hold an older object of the same hero.
    return Data().heroModel->IsFree(hero, HeroUse::Explore) && !Any(Data().uiData->tanSuoSelectHero, [&](auto& party) {
               return Any(party, [&](auto& member) { return member && member->index == hero->index; });
           });
}

bool Parties::HasFreeHero() { return Any(Data().heroModel->cells, CanJoin); }

/// The first slot opens with the exploration itself.
bool Parties::IsUnlocked(int slot) { return slot <= 1 || StageRules::Passed(TanSuoVo::Gate(slot)); }

std::string Parties::LockedText(int slot) {
    return IsUnlocked(slot) ? "" : StageRules::LockedText(TanSuoVo::Gate(slot));
}
