#pragma once

#include "engine/prelude.h"

class EquipVo;

/// What the last appraisal brought and the player did not claim yet.
class EquipJianDingModel : public Object {
public:
    RefList<EquipVo> items = NewList();

    /// Message 1072.
    void Update(Ref<Json> message);
    /// The first piece of a kind; 7 also finds a two-handed weapon, which is 9.
    Ref<EquipVo> GetEquip(int wareType);
};
