/*
 * Holds the appraised pieces of the latest message, which replaces the earlier ones as a whole,
 * and finds one by its kind.
 */
#include "client/model/EquipJianDingModel.h"

#include "client/config/StaticEquipPool.h"
#include "client/model/EquipVo.h"

void EquipJianDingModel::Update(Ref<Json> message) {
    Ref<Json> sent = JsonReader(message).Items("equips");
    items = New<List<Ref<EquipVo>>>();
    for (int i = 0; i < sent->Count(); ++i) {
        Ref<EquipVo> equip = New<EquipVo>();
        equip->UpdateJianDing(sent->At(i));
        items->Add(equip);
        // A piece of a suit is not to be smelted by accident.
        Ref<StaticEquipVo> row = equip->GetTemplate();
        if (row && row->taozhuangId > 0) equip->suo = true;
    }
}

Ref<EquipVo> EquipJianDingModel::GetEquip(int wareType) {
    return items->Find([&](auto& equip) {
        Ref<StaticEquipVo> row = equip->GetTemplate();
        // Asking for 7 accepts rows of kind 7 or 9, but asking for 9 accepts 9 alone.
        return row && (row->wareType == wareType || (wareType == 7 && row->wareType == 9));
    });
}
