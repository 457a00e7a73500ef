/*
 * Reads a piece from a message, rates its power and matches it with heroes and slots. A full
 * update computes the power from the attributes just read, while an appraisal sets it to 0. Kind
 * and other fixed properties come from the table row, which may be absent.
 */
#include "client/model/EquipVo.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

#include <cmath>

namespace {
/// What one point of an attribute is worth.
double Weight(int attribute) {
    // An attribute without a case here adds nothing to the power.
    switch (attribute) {
        case 1: return 1.23;
        case 2: return 1.5;
        case 3: return 2.25;
        case 4: return 1.5;
        case 6: return 0.04;
        case 9: return 0.24;
        case 11: return 0.48;
        case 12:
        case 14:
        case 26: return 5;
        case 35: return 0.2;
        case 36: return 0.48;
        case 37: return 3;
        case 38: return 1.56;
        default: return 0;
    }
}
}

void EquipVo::Update(Ref<Json> message) {
    ReadKeys(this, message);
    ComputeZhanLi();
}

/// Players compare the result with what the server shows others, so every step is cut as the server cuts it.
void EquipVo::ComputeZhanLi() {
    zhanli = 0;
    for (int i = 0; i < attributes->Count(); ++i) {
        // At `strengLevel` 10 a first attribute of 55 becomes 60.5 and is cut to 60. With a weight
        // of 1.5 it adds 90.
        double value = attributes->At(i)->attValue;
        // Strengthening raises the first attribute alone.
        if (i == 0) value = std::trunc(value * (1 + strengLevel * 0.01));
        // Each share is cut before it is added: three attributes worth 1.44 each give 3, not 4.
        zhanli += Number::ToInt(value * Weight(attributes->At(i)->attLogic));
    }
}

void EquipVo::UpdateJianDing(Ref<Json> message) {
    JsonReader in(message);
    // Only these keys are read, so the other fields keep the values they had.
    in.Read("a", index);
    in.Read("b", equipTemlateId);
    in.Read("c", minAttack);
    in.Read("d", maxAttack);
    in.Read("e", strengLevel);
    in.Read("atts", attributes);
    zhanli = 0;
}

int EquipVo::GetWareHeroIndex() {
    for (auto& hero : *Data().heroModel->cells)
        if (hero->GetEquipByIndex(index)) return hero->index;
    return 0;
}

Ref<StaticEquipVo> EquipVo::GetTemplate() { return Tables().staticEquipPool->GetStaticDataVo(equipTemlateId); }

bool EquipVo::FitsKind(int wareType) {
    Ref<StaticEquipVo> row = GetTemplate();
    // A piece without a row has no known kind and fits no slot.
    if (!row) return false;
    return row->wareType == wareType || (row->wareType == 7 && wareType == 9) || (row->wareType == 9 && wareType == 7);
}
