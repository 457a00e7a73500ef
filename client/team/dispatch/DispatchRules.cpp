/*
 * Decides the state of a team task, which heroes may go, which of them suit it best, and how much
 * damage they add. Bonuses are worked out from template ids and not from owned heroes, so the same
 * code serves a party being chosen and one already sent. PickParty and TypesMet both use up a list
 * of types as they match, which is why each works on a list of its own.
 */
#include "client/team/dispatch/DispatchRules.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticZuDuiTaskPool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/OwnHeroes.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/ZhuZhanModel.h"
#include "client/model/ZuDuiModel.h"
#include "client/prelude.h"
#include "client/team/dispatch/ZuDuiTaskTaskTempData.h"

// A 0 among the working heroes marks a task that still has no party.
bool DispatchRules::IsOpen(Ref<ZuDuiTaskVo> task) { return task->workHeros->Contains(0); }

bool DispatchRules::IsRunning(Ref<ZuDuiTaskVo> task) {
    // Once the end time is reached, HasEnded takes over from IsRunning. A task whose reward was
    // claimed is neither.
    return !IsOpen(task) && !task->reward && Data().GetServerTime() < task->endTime;
}

bool DispatchRules::HasEnded(Ref<ZuDuiTaskVo> task) {
    return !IsOpen(task) && !task->reward && task->endTime <= Data().GetServerTime();
}

RefList<HeroVo> DispatchRules::FreeHeroes() {
    Ref<List<int>> working = NewList();
    for (const Ref<ZuDuiTaskVo>& task : *Data().zuDuiModel->cells) working->AddAll(task->workHeros);
    // The copy keeps the assisting heroes, appended next, out of the model's own list.
    RefList<HeroVo> all = Data().heroModel->cells->Copy();
    for (const Ref<ZhuZhanVo>& assisted : *Data().zhuzhanModel->zuzhanHeros) all->AddAll(assisted->heros);
    RefList<HeroVo> free = NewList();
    // The comparison relies on the color constants rising with quality. The working list spans all
    // tasks, so a hero out on one is barred from the others.
    for (const Ref<HeroVo>& hero : *all)
        if (!hero->isMainRole && HeroLook::ColorOf(hero) >= HeroDefine::ColorS && !working->Contains(hero->index))
            free->Add(hero);
    return free;
}

RefList<HeroVo> DispatchRules::HeroesOf(Ref<List<int>> indexes) {
    RefList<HeroVo> heroes = NewList();
    for (int index : *indexes) {
        // Indexes without a hero are dropped, so the result can be shorter than the input and
        // callers must check its size.
        if (Ref<HeroVo> hero = OwnHeroes::Find(index)) heroes->Add(hero);
    }
    return heroes;
}

Ref<List<int>> DispatchRules::IndexesOf(RefList<HeroVo> heroes) {
    Ref<List<int>> indexes = NewList();
    for (const Ref<HeroVo>& hero : *heroes) indexes->Add(hero->index);
    return indexes;
}

Ref<List<int>> DispatchRules::TemplatesOf(RefList<HeroVo> heroes) {
    Ref<List<int>> templates = NewList();
    for (const Ref<HeroVo>& hero : *heroes) templates->Add(hero->templateId);
    return templates;
}

int DispatchRules::TypeOfHero(int templateId) {
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(templateId);
    return hero ? hero->type : -1;
}

RefList<HeroVo> DispatchRules::PickParty(Ref<ZuDuiTaskVo> task, RefList<HeroVo> candidates) {
    // Matched types are removed below, and the task's own list must stay whole.
    Ref<List<int>> needed = task->heroTypes->Copy();
    RefList<HeroVo> party = NewList();
    // The first pass takes heroes who meet a type still needed, the second fills up with anyone.
    // If types 1, 2, 2 are needed and the candidates have 1, 1, 3, 2, the first pass takes the
    // first and the last, and the second adds the other hero of type 1. Within a pass the order of
    // the candidates decides, so they should come sorted with the best in front.
    for (bool anyType : {false, true})
        for (const Ref<HeroVo>& hero : *candidates) {
            if (party->Count() == PartySize) return party;
            if (ZuDuiTaskTaskTempData::Holds(hero) || party->Contains(hero)) continue;
            // A successful Remove uses up the type, so a second hero of that type counts only if
            // the task needs it twice.
            if (anyType || needed->Remove(TypeOfHero(hero->templateId))) party->Add(hero);
        }
    return party;
}

int DispatchRules::RarityBonus(Ref<StaticZuDuiTaskVo> row, int templateId) {
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(templateId);
    switch (hero ? hero->color : 0) {
        case HeroDefine::ColorS: return row->sDamage;
        case HeroDefine::ColorSS: return row->ssDamage;
        case HeroDefine::ColorSSS: return row->sssDamage;
        default: return 0;
    }
}

Ref<List<bool>> DispatchRules::TypesMet(Ref<ZuDuiTaskVo> task, Ref<List<int>> templates) {
    Ref<List<int>> offered = NewList();
    for (int templateId : *templates) offered->Add(TypeOfHero(templateId));
    Ref<List<bool>> met = NewList();
    // The result follows the order and length of the needed types, and each hero offered is spent
    // once. Needed 1, 1, 2 against offered 1, 2, 3 gives true, false, true.
    for (int type : *task->heroTypes) met->Add(offered->Remove(type));
    return met;
}

int DispatchRules::TypeBonus(Ref<ZuDuiTaskVo> task, Ref<StaticZuDuiTaskVo> row, Ref<List<int>> templates) {
    int bonus = 0;
    Ref<List<bool>> types = TypesMet(task, templates);
    for (bool met : *types) bonus += met ? row->typeDamage : 0;
    return bonus;
}

int DispatchRules::Bonus(Ref<ZuDuiTaskVo> task, Ref<StaticZuDuiTaskVo> row, Ref<List<int>> templates) {
    int bonus = TypeBonus(task, row, templates);
    // Rarity counts per hero, types per need met. With 10 for a type and 5 for quality S, three S
    // heroes who meet two types give 20 + 15 = 35.
    for (int templateId : *templates) bonus += RarityBonus(row, templateId);
    return bonus;
}

// The bonus stands beside the base and is not added into it.
std::string DispatchRules::DamageText(int base, int bonus) { return FillMarks("^1 (+^2)", {base, bonus}); }

Ref<StaticZuDuiTaskVo> DispatchRules::Row(int taskId) {
    Ref<StaticZuDuiTaskVo> row = Tables().staticZuDuiTaskPool->GetStaticDataVo(taskId);
    if (!row) Log::Warning("the table of team tasks lacks task " + Number::ToText(taskId));
    return row;
}
