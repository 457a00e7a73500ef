#include "client/config/StaticOpenSystemPool.h"

Ref<StaticJuQingDialogVo> StaticOpenSystemPool::GetStaticDataVo(int panelId) {
    return First(&StaticJuQingDialogVo::systemId, panelId);
}

void StaticOpenSystemPool::AddRow(const Cells& cells) {
    Ref<StaticJuQingDialogVo> row = New<StaticJuQingDialogVo>();
    ReadColumns(row.Get(), cells);
    // The notice stands between the columns that the stories of the stages have, too.
    cells.Read(0, row->systemId);
    Cell::EscapedItems{'#', ",\""}(cells, 2, row->dialog);
    datapool->Add(row);
}
