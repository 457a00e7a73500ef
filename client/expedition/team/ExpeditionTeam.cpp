/*
 * Answers questions about one expedition member by finding his position in `heroIndexs` and
 * reading the same position in the lists beside it. The readers of life, power and template go
 * through `EntryOf`, and the other methods build on them.
 */
#include "client/expedition/team/ExpeditionTeam.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/Any.h"
#include "client/expedition/team/YuanZhengHeroCell.h"
#include "client/hero/OwnHeroes.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/YuanZhengModel.h"
#include "client/prelude.h"

namespace {
// Index 0 means nobody and finds no position. With `heroIndexs` 7, 9, 4, index 9 reads entry 1; a
// list with one entry gives 0.
int EntryOf(const Ref<List<int>>& values, int index) {
    int place = index != 0 ? Data().yuanzhengModel->heroIndexs->IndexOf(index) : -1;
    return place >= 0 && place < values->Count() ? values->At(place) : 0;
}
}

int ExpeditionTeam::Life(int index) { return EntryOf(Data().yuanzhengModel->hps, index); }

int ExpeditionTeam::LastLife(int index) { return EntryOf(Data().yuanzhengModel->hp2s, index); }

bool ExpeditionTeam::Lives(int index) { return Life(index) > 0; }

int ExpeditionTeam::Power(int index) { return EntryOf(Data().yuanzhengModel->zhanlis, index); }

Ref<StaticHeroVo> ExpeditionTeam::RowOf(int index) {
    int templateId = EntryOf(Data().yuanzhengModel->templateIds, index);
    return templateId != 0 ? Tables().staticHeroPool->GetStaticDataVo(templateId) : nullptr;
}

Ref<HeroVo> ExpeditionTeam::Member(int index) {
    Ref<StaticHeroVo> row = RowOf(index);
    if (!row) return nullptr;
    if (Ref<HeroVo> hero = OwnHeroes::Find(index)) return hero;
    Ref<HeroVo> standIn = New<HeroVo>();
    standIn->index = index;
    standIn->templateId = row->templeteId;
    standIn->star = row->star;
    standIn->level = 0;
    return standIn;
}

bool ExpeditionTeam::CanImproveFormation() {
    Ref<List<int>> places = Data().yuanzhengModel->zhenrong;
    // An empty place holds 0, whose life is 0, so it counts like a fallen hero.
    return Any(places, [](int index) { return !Lives(index); }) &&
           Any(Data().yuanzhengModel->heroIndexs, [&](int index) { return Lives(index) && !places->Contains(index); });
}

void ExpeditionTeam::ShowFormation(RefList<YuanZhengHeroCell> cells) {
    Ref<List<int>> places = Data().yuanzhengModel->zhenrong;
    for (int i = 0; i < cells->Count(); ++i) cells->At(i)->Create(i < places->Count() ? places->At(i) : 0, true, false);
}
