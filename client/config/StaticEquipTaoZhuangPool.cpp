/*
 * Turns the seven bonus columns of a set into a list that pairs a piece count with an attribute.
 */
#include "client/config/StaticEquipTaoZhuangPool.h"

#include "client/model/AttributeVo.h"

TaozhuangAttributeVo::TaozhuangAttributeVo() : _att(New<AttributeVo>()) {}

void TaozhuangAttributeVo::ParseValue(int n, Ref<AttributeVo> att) {
    num = n;
    _att = att;
}

void StaticEquipTaoZhuangVo::ReadBonus(const Cells& in, int column, RefList<AttributeVo>& field) {
    Cell::Attributes(in, column, field);
    // GetAttribute tests for null and then takes the first entry, so no empty list may remain.
    if (field->IsEmpty()) field = nullptr;
}

void StaticEquipTaoZhuangVo::AfterRead() {
    // The counts ascend, so the last one assigned is the largest. Without bonuses the field stays
    // 0.
    for (auto& bonus : *GetAttribute()) taozhuangMaxNum = bonus->num;
}

RefList<TaozhuangAttributeVo> StaticEquipTaoZhuangVo::GetAttribute() {
    RefList<TaozhuangAttributeVo> bonuses = NewList();
    int num = 1;
    for (auto& attributes : {att2, att3, att4, att5, att6, att7, att8}) {
        // Counted before the skip, so that gaps keep their number: with only att2 and att4 filled,
        // the counts are 2 and 4.
        ++num;
        if (!attributes) continue;
        Ref<TaozhuangAttributeVo> bonus = New<TaozhuangAttributeVo>();
        bonus->ParseValue(num, attributes->First());
        bonuses->Add(bonus);
    }
    return bonuses;
}

Ref<StaticEquipTaoZhuangVo> StaticEquipTaoZhuangPool::GetStaticDataVo(int id) {
    return First(&StaticEquipTaoZhuangVo::id, id);
}
