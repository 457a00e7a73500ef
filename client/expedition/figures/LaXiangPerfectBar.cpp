/*
 * Shows figure items in rows of five and lets a tap change the pick, which lives in the model and
 * not in the cell. A tap changes the pick first, runs the panel's preview, and then reads from the
 * model whether the result is allowed.
 */
#include "client/expedition/figures/LaXiangPerfectBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/LaXiangModel.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void LaXiangPerfectCell::OnStart() {
    OnClick(Bind(this, &LaXiangPerfectCell::BtnClick), GetNode());
    if (widget) icon->Depth(icon->Depth() + widget->Depth());
}

void LaXiangPerfectCell::OnDestroy() {
    itemVo = nullptr;
    cb_Function = nullptr;
}

void LaXiangPerfectCell::Create(Ref<LaXiangItemVo> item, Callback<void()> preview) {
    itemVo = item;
    cb_Function = preview;
    Show();
}

// An empty place, or an item without a table row, hides the content and the pick mark.
void LaXiangPerfectCell::Show() {
    Ref<StaticItemVo> row = itemVo ? Tables().staticItemPool->GetStaticDataVo(itemVo->recordId) : nullptr;
    objShow->Active(static_cast<bool>(row));
    selectImg->Active(row && Data().laxiangModel->itemSelectVos->Contains(itemVo));
    if (!row) return;
    int heroColor = row->color + 1;  // the item's is one below its hero's
    icon->SetPicture(ResourceManager::instance->GetHeroIcon(row->icon));
    HeroLook::ShowQuality(sp_color, heroColor);
    spriteBg->SpriteName(AITool::GetColorBg(heroColor));
    txtName->SetText(row->name);
}

void LaXiangPerfectCell::BtnClick(Ref<Node>) {
    if (!itemVo) return;
    Ref<LaXiangModel> hall = Data().laxiangModel;
    // Remove doubles as the test: if it finds nothing, the tap was a pick.
    bool picked = !hall->itemSelectVos->Remove(itemVo);
    if (picked) hall->itemSelectVos->Add(itemVo);
    cb_Function();
    // A pick that goes too far is undone, and the second preview restores the totals. With 100
    // bond points and 80 spent, an item costing 30 is taken back out. Putting an item back needs
    // no such check.
    if (picked && !(hall->ifCouldUp && hall->ifOffLeve)) {
        if (!hall->ifCouldUp) Tip(Tr("diwupi0078"));
        if (!hall->ifOffLeve) Tip(Tr("dishiwupi0064"));
        hall->itemSelectVos->Remove(itemVo);
        cb_Function();
    }
    Show();
}

void LaXiangPerfectBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    auto preview = GridRows::At(row, Columns).Convert<Callback<void()>>();
    FillCells<LaXiangItemVo>(row, {items0, items1, items2, items3, items4}, preview);
}
