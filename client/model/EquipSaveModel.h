#pragma once

#include "engine/prelude.h"

class EquipVo;

/// A saved set of equipment.
class EquipSaveVo : public Object {
public:
    KEY("pageName") std::string pageName;
    KEY("index") int index = 0;
    KEY("equips") RefList<EquipVo> equips = NewList();
    int nowHeroIndex = 0;  // for whom the panels show it

    READS_KEYS void Update(Ref<Json> message);
    /// The piece of a kind. 7 and 9, the two-handed weapon, stand for each other.
    Ref<EquipVo> GetEquip(int etype);
    bool ContainEquip(Ref<EquipVo> equip);
    Ref<EquipVo> GetEquipByIndex(int index);
    bool ContainEquipById(int id);
};

/// The saved sets and the order in which the player keeps them.
class EquipSaveModel : public Object {
public:
    KEY("als", MergeBy(index, "index")) RefList<EquipSaveVo> cells = NewList();
    Ref<List<int>> indexs = NewList();  // in display order
    bool updateIndex = false;           // the order changed and the server does not know it yet

    /// Message 1087.
    void Update(Ref<Json> message);
    Ref<EquipSaveVo> GetActive(int id);
    bool HaveEquip(int index);
    /// The first set without pieces that no hero uses, or 0.
    int GetEmptyConfig();
    /// Moves a set one place up or down.
    void ChangeIndex(bool up, int index);
};
