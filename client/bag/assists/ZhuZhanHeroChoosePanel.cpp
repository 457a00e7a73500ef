/*
 * Fills the scroll list with the heroes who may assist the owner, best first. Each entry carries
 * the record, row and slot beside the hero, so a cell can open the preview without asking this
 * panel.
 */
#include "client/bag/assists/ZhuZhanHeroChoosePanel.h"

#include "client/bag/assists/Assists.h"
#include "client/config/StaticZhuZhanPool.h"
#include "client/hero/HeroOrder.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/ZhuZhanModel.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"

namespace {
// Columns has to match the five cells of ZhuZhanHeroBar.
constexpr int Columns = 5, MinRows = 8;
}

void ZhuZhanHeroChoosePanel::Create(Ref<ZhuZhanVo> record, Ref<StaticZhuZhanVo> row, int slot) {
    RefList<HeroVo> heroes = NewList();
    for (const Ref<HeroVo>& hero : *Data().heroModel->cells)
        if (Assists::IsCandidate(hero, row->templateId)) heroes->Add(hero);
    heroes->Sort(HeroOrder::BestFirst);
    Ref<List<Value>> entries = NewList();
    for (const Ref<HeroVo>& hero : *heroes) entries->Add(Pack(hero, record, row, slot));
    myScroller->Remove();
    GridRows::Add(myScroller, "UI/ZhuZhanPanel/ZhuZhanHeroBar", entries, Columns, MinRows);
    myScroller->Init();
}
