/*
 * Turns a list of pieces into grid entries, each with the callback and the scroll list that its
 * cell needs. The old rows are removed before the new ones are added, and Init follows once all
 * are in.
 */
#include "client/equip/exchange/NormalEquipSelectPanel.h"

#include "client/equip/exchange/EquipChangeBar.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"

namespace {
constexpr int MinRows = 8;
}

void NormalEquipSelectPanel::Create(RefList<EquipVo> pieces, Callback<void(Value)> callback) {
    cells = pieces;
    cb = callback;
    Ref<List<Value>> entries = NewList();
    for (const Ref<EquipVo>& piece : *cells) entries->Add(Pack(piece, cb, scrollView));
    scrollView->Remove();
    GridRows::Add(scrollView, "UI/EquipPanel/EquipChangeBar", entries, EquipChangeBar::Columns, MinRows);
    scrollView->Init();
    objEmpty->Active(cells->IsEmpty());
}
