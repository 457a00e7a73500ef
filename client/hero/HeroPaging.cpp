/*
 * Lists the heroes of a formation and steps round that list.
 */
#include "client/hero/HeroPaging.h"

#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

RefList<HeroVo> HeroPaging::Formation(int sysId) {
    RefList<HeroVo> heroes = NewList();
    // An index without a hero is left out, so a place in the list can differ from the slot's
    // number.
    for (int index : *Data().buzhenVo->GetZhenRong(sysId))
        if (Ref<HeroVo> hero = Data().heroModel->GetHero(index)) heroes->Add(hero);
    return heroes;
}

Ref<HeroVo> HeroPaging::Beside(RefList<HeroVo> heroes, int position, int step) {
    if (heroes->IsEmpty()) return nullptr;
    int next = position + step;
    // Among 5 heroes, place 4 with step 1 gives 5 and so the first; place -1 with step -1 gives -2
    // and so the last.
    Ref<HeroVo> listed = next < 0 ? heroes->Last() : next >= heroes->Count() ? heroes->First() : heroes->At(next);
    return Data().heroModel->GetHero(listed->index);  // a relink replaces all records
}
