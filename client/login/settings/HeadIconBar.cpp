/*
 * Hands the heroes of one grid row to the five cells, packed from the left.
 */
#include "client/login/settings/HeadIconBar.h"

#include "client/config/StaticHeroPool.h"
#include "client/login/settings/HeadIconCell.h"
#include "client/ui/lists/GridRows.h"

void HeadIconBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    vos = NewList();
    for (int place = 0; place < InRow; ++place)
        if (Ref<StaticHeroVo> hero = GridRows::At(data, place).As<StaticHeroVo>()) vos->Add(hero);
    // Cells beyond the last hero get null and hide themselves. A row with two heroes shows two
    // cells and hides three.
    for (int i = 0; i < cells->Count(); ++i) cells->At(i)->Create(i < vos->Count() ? vos->At(i) : nullptr);
}
