/*
 * Keeps the player's unsent task plan as two parallel lists, task ids in one and hero parties in
 * the other, matched by place. Every change must therefore touch both lists at once. One plan at a
 * time is the shared instance; the static methods ask that one and answer false or null when there
 * is none. A plan is filled either task by task or in one go from the free heroes.
 */
#include "client/team/dispatch/ZuDuiTaskTaskTempData.h"

#include "client/hero/HeroOrder.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/prelude.h"
#include "client/team/dispatch/DispatchRules.h"

Ref<ZuDuiTaskTaskTempData> ZuDuiTaskTaskTempData::instance;

ZuDuiTaskTaskTempData::ZuDuiTaskTaskTempData() {
    // Must come before the assignment, as it sets instance to null. It also empties the older
    // plan, so whoever still holds that object finds no tasks in it.
    ClearZuDuiTaskData();
    instance = this;
}

void ZuDuiTaskTaskTempData::ClearZuDuiTaskData() {
    if (instance) instance->ClearList();
    instance = nullptr;
}

bool ZuDuiTaskTaskTempData::Holds(Ref<HeroVo> hero) { return instance && instance->ToolFindIfHave(hero->index); }

Ref<List<int>> ZuDuiTaskTaskTempData::PartyOf(int taskId) {
    int place = instance ? instance->ZuDuiTaskList->IndexOf(taskId) : -1;
    // Hands out the plan's own list, not a copy.
    return place < 0 ? nullptr : instance->ZuDuiTaskHeroList->At(place);
}

void ZuDuiTaskTaskTempData::ClearList() {
    ZuDuiTaskList->Clear();
    ZuDuiTaskHeroList->Clear();
}

int ZuDuiTaskTaskTempData::PlaceOfHero(int heroIndex) {
    for (int place = 0; place < ZuDuiTaskHeroList->Count(); ++place)
        if (ZuDuiTaskHeroList->At(place)->Contains(heroIndex)) return place;
    return -1;
}

void ZuDuiTaskTaskTempData::RemoveAt(int place) {
    // Lets callers pass a failed search (-1) straight in; nothing is removed then.
    if (place < 0) return;
    ZuDuiTaskList->RemoveAt(place);
    ZuDuiTaskHeroList->RemoveAt(place);
}

bool ZuDuiTaskTaskTempData::ToolFindIfHave(int heroIndex) { return PlaceOfHero(heroIndex) >= 0; }

void ZuDuiTaskTaskTempData::ToolClearOneSel(int taskId) { RemoveAt(ZuDuiTaskList->IndexOf(taskId)); }

void ZuDuiTaskTaskTempData::ToolClearOneHero(int heroIndex) { RemoveAt(PlaceOfHero(heroIndex)); }

void ZuDuiTaskTaskTempData::ToolThreeHeroId(int taskId, int h0, int h1, int h2) {
    // A new task gets an empty slot in both lists to keep them equally long. A task already
    // planned keeps its place and has its party replaced.
    if (!ZuDuiTaskList->Contains(taskId)) {
        ZuDuiTaskList->Add(taskId);
        ZuDuiTaskHeroList->Add(nullptr);
    }
    ZuDuiTaskHeroList->At(ZuDuiTaskList->IndexOf(taskId)) = New<List<int>>(std::initializer_list<int>{h0, h1, h2});
}

void ZuDuiTaskTaskTempData::ToolCreateAllWaitHero() {
    ClearList();
    RefList<HeroVo> candidates = DispatchRules::FreeHeroes();
    candidates->Sort(ToolSortHero);
    for (const Ref<ZuDuiTaskVo>& task : *Data().zuDuiModel->cells) {
        if (!DispatchRules::IsOpen(task)) continue;
        RefList<HeroVo> party = DispatchRules::PickParty(task, candidates);
        // The first task that can't get a full party ends the planning; later tasks are not tried,
        // and those planned so far remain. The check also guards the three reads below.
        if (party->Count() < DispatchRules::PartySize) return;
        ToolThreeHeroId(task->taskId, party->At(0)->index, party->At(1)->index, party->At(2)->index);
    }
}

int ZuDuiTaskTaskTempData::ToolSortHero(Ref<HeroVo> a, Ref<HeroVo> b) { return HeroOrder::BestFirst(a, b); }
