#pragma once

#include "engine/prelude.h"

class EquipVo;
class HeroVo;

/// The equipment that nobody wears.
class EquipModel : public Object {
public:
    RefList<EquipVo> items = NewList();
    Ref<List<int>> itemsWare = NewList();    // templates that were seen on a hero
    Ref<EquipVo> newEquip;                   // the last piece that the last message added
    RefList<EquipVo> hideItems = NewList();  // won in the battle that is still being shown
    int xilianTimes = 0;
    bool bl = false;  // the player's equipment is known; what comes now may be new

    /// Message 1007: adds, changes, removes or holds back pieces. Lists of those that were added, removed and changed
    /// go out with the event `EquipPackageUpdate`.
    void Update(Ref<Json> message);
    /// Message 1097.
    void UpdateXiLian(Ref<Json> message);
    void AddEquip(Ref<EquipVo> equip);
    void RemoveEquip(Ref<EquipVo> equip);
    void AddHide(Ref<EquipVo> equip);
    /// Hands the player what was held back.
    void UseHide();
    void SetAllOld();

    Ref<EquipVo> GetEquipByIndex(int index);
    RefList<EquipVo> GetEquipByType(int wareType);
    RefList<EquipVo> GetEquipByPos(int warePos);
    /// Those in the bag, then those on the hero.
    RefList<EquipVo> GetAllEquipByType(int wareType, Ref<HeroVo> hero);
    /// What may be smelted, by a flag for each of the seven colours.
    RefList<EquipVo> GetRongLianEquip(bool c1, bool c2, bool c3, bool c4, bool c5, bool c6, bool c7);
    RefList<EquipVo> GetCanRongLianEquip();
    RefList<EquipVo> GetOfferEquip();

private:
    static void TellChanges(RefList<EquipVo> added, RefList<EquipVo> removed, RefList<EquipVo> updated);
};
