/*
 * Spreads a list row over five cells and passes later changes on to all of them, since each cell
 * reads for itself what to show.
 */
#include "client/hero/materials/ShengJiItemBar.h"

#include "client/hero/materials/ShengJiItemCell.h"
#include "client/model/PackageModel.h"
#include "client/ui/lists/GridRows.h"

void ShengJiItemBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    data = row;
    FillCells<PackageVo>(row, {cell1, cell2, cell3, cell4, cell5});
}

void ShengJiItemBar::Updated(Value changedEntry) { UpdateView(changedEntry); }

void ShengJiItemBar::UpdateView(Value changedEntry) {
    for (const auto& cell : {cell1, cell2, cell3, cell4, cell5}) cell->Show(changedEntry.As<PackageVo>());
}

void ShengJiItemBar::UpdateYiJian(Value payload) {
    // A bar that has had no row yet has nothing to refresh.
    if (!data) return;
    for (const auto& cell : {cell1, cell2, cell3, cell4, cell5}) cell->UpdateYiJian(payload);
}
