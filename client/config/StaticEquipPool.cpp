/*
 * Reads the four attribute groups of an equipment row, derives its summary fields once the columns
 * are in, and answers lookups by id, by set and by place.
 */
#include "client/config/StaticEquipPool.h"

#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/ZhuanShenModel.h"
#include "client/prelude.h"

void StaticEquipVo::ReadAttributes(const Cells& in, int column, RefList<AttributeVo>& field) {
    RefList<AttributeVo> attributes = NewList();
    std::string_view cell = in.At(column);
    if (cell != "0|0" && cell != "0#0")
        Cell::ForPieces(cell, '#', [&](std::string_view entry) {
            // The middle piece is skipped: "3|0|50" gives kind 3 and amount 50.
            attributes->Add(Cell::AttributeOf(Cell::PieceOf(entry, 0), Cell::PieceOf(entry, 2)));
        });
    field = attributes;
}

void StaticEquipVo::AfterRead() {
    // ReadAttributes leaves an empty list rather than null, which this test relies on. Empty
    // groups leave no gap in `atts`: without att2, its second entry comes from att3.
    for (auto& group : {att1, att2, att3, att4})
        if (!group->IsEmpty()) atts->Add(group->First());
    warePos = wareType == 9 ? 7 : wareType;
}

Ref<StaticEquipVo> StaticEquipPool::GetStaticDataVo(int id) { return First(&StaticEquipVo::id, id); }

RefList<StaticEquipVo> StaticEquipPool::GetTaoZhuangData(int taoZhuangId) {
    // Pieces without a set hold 0, so a search for it would return all of them.
    if (taoZhuangId == 0) return New<List<Ref<StaticEquipVo>>>();
    return All(&StaticEquipVo::taozhuangId, taoZhuangId);
}

RefList<StaticEquipVo> StaticEquipPool::GetTaoZhuangByPos(int pos) {
    RefList<StaticEquipVo> pieces = NewList();
    int rebirths = Data().zhuanShenModel->zhuanshen;
    for (auto& row : *All(&StaticEquipVo::warePos, pos, &StaticEquipVo::zhuanshen, rebirths))
        if (row->taozhuangId != 0) pieces->Add(row);
    return pieces;
}
