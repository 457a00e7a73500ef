#pragma once

#include "engine/prelude.h"

class EquipVo;
class HeroVo;

/// The equipment that nobody wears.
class EquipModel : public Object {
public:
    Ref<List<Ref<EquipVo>>> items = New<List<Ref<EquipVo>>>();
    Ref<List<int>> itemsWare = New<List<int>>();                    // templates that were seen on a hero
    Ref<EquipVo> newEquip;                                          // the last piece that the last message added
    Ref<List<Ref<EquipVo>>> hideItems = New<List<Ref<EquipVo>>>();  // won in the battle that is still being shown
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
    Ref<List<Ref<EquipVo>>> GetEquipByType(int wareType);
    Ref<List<Ref<EquipVo>>> GetEquipByPos(int warePos);
    /// Those in the bag, then those on the hero.
    Ref<List<Ref<EquipVo>>> GetAllEquipByType(int wareType, Ref<HeroVo> hero);
    /// What may be smelted, by a flag for each of the seven colours.
    Ref<List<Ref<EquipVo>>> GetRongLianEquip(bool c1, bool c2, bool c3, bool c4, bool c5, bool c6, bool c7);
    Ref<List<Ref<EquipVo>>> GetCanRongLianEquip();
    Ref<List<Ref<EquipVo>>> GetOfferEquip();

private:
    static void TellChanges(Ref<List<Ref<EquipVo>>> added, Ref<List<Ref<EquipVo>>> removed,
                            Ref<List<Ref<EquipVo>>> updated);
};
