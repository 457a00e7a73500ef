#pragma once

#include "engine/prelude.h"

class AttributeVo;
class StaticEquipVo;

/// One piece of equipment.
class EquipVo : public Object {
public:
    KEY("suo") bool suo = false;  // never smelted
    KEY("a") int index = 0;       // what everything else names it by
    KEY("b") int equipTemlateId = 0;
    KEY("c") int minAttack = 0;
    KEY("d") int maxAttack = 0;
    KEY("e") int strengLevel = 0;
    KEY("f") int xilianTimes = 0;
    KEY("g") int xilianIndex = 0;
    KEY("h") int xilianAttLogic = 0;
    KEY("j") OPTIONAL bool fengying = false;  // sealed: counts only in part until the role's level is high enough
    KEY("k") OPTIONAL bool strengSuo = false;
    KEY("atts") RefList<AttributeVo> attributes = NewList();

    int xilianAttValue = 0;
    int zhanli = 0;
    bool newEquip = false;

    void Update(Ref<Json> message);
    /// An appraised piece: it has no power, locks or reforging yet.
    void UpdateJianDing(Ref<Json> message);
    /// The index of the hero who wears it, or 0.
    int GetWareHeroIndex();
    /// Its row; none when the table lacks it.
    Ref<StaticEquipVo> GetTemplate();
    /// Whether a slot for this kind takes it. 7 and 9, the two-handed weapon, stand for each other.
    bool FitsKind(int wareType);

private:
    void ComputeZhanLi();
};
