/*
 * Keeps a row of InRow icon cells, first those of the template and then new ones, and fills it
 * from a list of heroes.
 */
#include "client/login/HeadIconBar.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/Tools.h"
#include "client/login/HeadIconCell.h"

void HeadIconBar::OnCreate() {
    for (const Ref<HeadIconCell>& cell : *GetNode()->GetBelow<HeadIconCell>()) cells->Add(cell);
    while (cells->Count() < InRow) {
        float x = (cells->Count() - InRow / 2) * 125.0f;
        Ref<Node> cell = Tools::CreateGameObject("UI/SetPanel/HeadIconCell", GetNode(), {x, 0, 0}, {1, 1, 1});
        if (!cell) return;
        cells->Add(cell->Get<HeadIconCell>());
    }
}

void HeadIconBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    vos = data.Get<Ref<List<Ref<StaticHeroVo>>>>();
    // Cells beyond the end of the list are called too, with null.
    for (int i = 0; i < cells->Count(); ++i) cells->At(i)->Create(i < vos->Count() ? vos->At(i) : nullptr);
}
