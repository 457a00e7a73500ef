/*
 * Draws the emoji picker's rows of three cells, where a cell handles its own touches. The bar
 * hands the same callback to its cells; a touch calls it with the emoji if that is free or
 * unlocked, and otherwise goes to GoGet.
 */
#include "client/social/chat/BiaoQingBar.h"

#include "client/config/StaticBiaoQingPool.h"
#include "client/model/BiaoQingModel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"

void BiaoQingBar::Create(Value data) {
    Ref<List<Value>> row = data.As<List<Value>>();
    // The row has four entries: the three emoji first, then the callback at index 3.
    auto chosen = row->At(3).Get<Callback<void(Value)>>();
    biaoQingCell0->Create(row->At(0).As<StaticBiaoQingVo>(), chosen);
    biaoQingCell1->Create(row->At(1).As<StaticBiaoQingVo>(), chosen);
    biaoQingCell2->Create(row->At(2).As<StaticBiaoQingVo>(), chosen);
}

void BiaoQingCell::OnStart() { OnClick(Bind(this, &BiaoQingCell::BtnClick), GetNode()); }

void BiaoQingCell::Create(Ref<StaticBiaoQingVo> emoji, Callback<void(Value)> chosen) {
    staticBiaoQingVo = emoji;
    cb = chosen;
    ShowView();
}

void BiaoQingCell::ShowView() {
    GetNode()->Active(static_cast<bool>(staticBiaoQingVo));
    if (!staticBiaoQingVo) return;
    Tools::ClearTransFormChild(tsBiaoQing);
    Make("Effects/BiaoQing/" + staticBiaoQingVo->icon, tsBiaoQing);
    imgLock->Active(!IsUsable());
}

bool BiaoQingCell::IsUsable() {
    // Unlocks are looked up at each call, so a touch follows the current list even if the lock was
    // drawn earlier.
    return staticBiaoQingVo->free || Data().biaoQingModel->jieSuoList->Contains(staticBiaoQingVo->id);
}

void BiaoQingCell::BtnClick(Ref<Node>) {
    if (!staticBiaoQingVo) return;
    if (IsUsable()) cb(staticBiaoQingVo);
    else GoGet();
}

void BiaoQingCell::GoGet() {}
