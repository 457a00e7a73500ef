#include "client/pve/explore/Parties.h"

#include "client/core/Any.h"
#include "client/hero/HeroDefine.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/HeroVo.h"
#include "client/model/TanSuoModel.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"

namespace {
bool IsInHall(int index) { return Data().heroTuJianGuanModel->HadHero(index); }

bool IsChosen(int index) {
    return Any(Data().uiData->tanSuoSelectHero, [index](auto& party) {
        return Any(party, [index](auto& hero) { return hero && hero->index == index; });
    });
}
}

RefList<HeroVo> Parties::Of(int slot) {
    Ref<List<RefList<HeroVo>>> parties = Data().uiData->tanSuoSelectHero;
    if (slot < 1 || slot > parties->Count()) return NewList();
    return parties->At(slot - 1);
}

void Parties::Refresh() {
    if (!std::exchange(Data().uiData->tansuoInit, true))
        for (const Ref<TanSuoVo>& slot : *Data().tansuoModel->cells)
            for (int index : *slot->heroIndexs) Of(slot->id)->Add(Data().heroModel->GetHero(index));

    if (Data().heroModel->cells->IsEmpty()) return;  // after a relink they come soon
    for (const RefList<HeroVo>& party : *Data().uiData->tanSuoSelectHero)
        for (int i = party->Count() - 1; i >= 0; --i) {
            Ref<HeroVo> hero = party->At(i) ? Data().heroModel->GetHero(party->At(i)->index) : nullptr;
            if (hero && !IsInHall(hero->index)) party->At(i) = hero;
            else party->RemoveAt(i);
        }
}

Ref<List<int>> Parties::IndexesOf(int slot) {
    Ref<List<int>> indexes = NewList();
    for (const Ref<HeroVo>& hero : *Of(slot))
        if (indexes->Count() < MostHeroes) indexes->Add(hero->index);
    return indexes;
}

int64_t Parties::PowerOf(int slot) {
    int64_t power = 0;
    for (const Ref<HeroVo>& hero : *Of(slot)) power += hero->GetZhanLi();
    return power;
}

bool Parties::HasFreeHero() {
    return Any(Data().heroModel->cells, [](auto& hero) {
        return hero->templateId != HeroDefine::MainRole && !IsInHall(hero->index) && !IsChosen(hero->index) &&
               !Data().tansuoModel->HaveHero(hero->index);
    });
}

/// The first slot opens with the exploration itself.
bool Parties::IsUnlocked(int slot) { return slot <= 1 || StageRules::Passed(TanSuoVo::Gate(slot)); }

std::string Parties::LockedText(int slot) {
    return IsUnlocked(slot) ? "" : StageRules::LockedText(TanSuoVo::Gate(slot));
}
