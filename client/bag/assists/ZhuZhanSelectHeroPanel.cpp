/*
 * Fills a scroller with the main role and with those heroes above SS whose tjg is 1, five to a
 * row.
 */
#include "client/bag/assists/ZhuZhanSelectHeroPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/hero/HeroDefine.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"

namespace {
constexpr int Columns = 5, MinRows = 8;
}

void ZhuZhanSelectHeroPanel::SuperAwake() {
    RefList<StaticHeroVo> owners = NewList();
    for (const Ref<StaticHeroVo>& row : *Tables().staticHeroPool->datapool)
        if (row->color > HeroDefine::ColorSS && row->tjg == 1) owners->Add(row);
    owners->Sort([this](const Ref<StaticHeroVo>& a, const Ref<StaticHeroVo>& b) { return Sort(a, b); });
    // Inserted after the sort, so the main role stays first whatever its colour or id.
    owners->Insert(0, Tables().staticHeroPool->GetStaticDataVo(HeroDefine::MainRole));
    GridRows::Add(myScroller, "UI/ZhuZhanPanel/ZhuZhanSelectHeroBar", owners, Columns, MinRows);
    myScroller->Init();
}

int ZhuZhanSelectHeroPanel::Sort(Ref<StaticHeroVo> a, Ref<StaticHeroVo> b) {
    // Colour 6 against 5 gives 5 - 6 = -1, which puts the better hero first; equal colours fall
    // back to the id.
    return a->color != b->color ? b->color - a->color : a->templeteId - b->templeteId;
}
