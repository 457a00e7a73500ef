#include "client/config/StaticOpenSystemPool.h"

Ref<StaticJuQingDialogVo> StaticOpenSystemPool::GetStaticDataVo(int panelId) {
    return First(&StaticJuQingDialogVo::systemId, panelId);
}

void StaticOpenSystemPool::AddRow(const Cells& cells) {
    datapool->Add(ReadRow<StaticJuQingDialogVo>(cells, [](Object& made, const Cells& line) {
        // The notice stands between the columns that the stories of the stages have, too.
        auto& row = static_cast<StaticJuQingDialogVo&>(made);
        line.Read(0, row.systemId);
        Cell::EscapedItems{'#', ",\""}(line, 2, row.dialog);
    }));
}
