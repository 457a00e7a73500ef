/*
 * Reads the conditions of the slot bonuses and lists the bonuses for one artifact and slot.
 */
#include "client/config/StaticShenQiShuXingPool.h"

void StaticShenQiShuXingVo::Needs(const Cells& in, int column, Ref<List<std::string>>& field) {
    field = New<List<std::string>>();
    Cell::ForPieces(in.At(column), '#', [&](std::string_view need) {
        // Pieces of "0|0" are dropped: "3|2#0|0" leaves one need, "3|2".
        if (need != "0|0") field->Add(std::string(need));
    });
}

RefList<StaticShenQiShuXingVo> StaticShenQiShuXingPool::GetStaticDataVo(int templateId, int pos) {
    return All(&StaticShenQiShuXingVo::templateId, templateId, &StaticShenQiShuXingVo::pos, pos);
}
