#pragma once

#include "engine/prelude.h"

class EquipVo;
class HeroVo;
class StaticEquipVo;
class StaticHeroVo;

/// One-key equip: chooses the best of what the bag holds and the hero wears, and asks the server to put it on. Of
/// pieces with equal power the one met first wins, and the bag is met before the hero.
class YiJianEquip : public Object {
public:
    explicit YiJianEquip(Ref<HeroVo> hero);

    Ref<HeroVo> heroVo;
    Ref<StaticHeroVo> staticVo;
    // The candidates of each wear type, the strongest first.
    RefList<EquipVo> pos1 = NewList();
    RefList<EquipVo> pos2 = NewList();
    RefList<EquipVo> pos3 = NewList();
    RefList<EquipVo> pos4 = NewList();
    RefList<EquipVo> pos5 = NewList();
    RefList<EquipVo> pos6 = NewList();
    RefList<EquipVo> pos7 = NewList();
    RefList<EquipVo> pos8 = NewList();
    RefList<EquipVo> pos9 = NewList();
    RefList<List<Ref<EquipVo>>> poses = NewList();
    // The best for each hand, also when a two-handed weapon wins.
    Ref<EquipVo> zhushou;
    Ref<EquipVo> fushou;

    void Equip();
    void SoretEquip();
    void EquipPackageSend(Value);
    /// Completes the suit of the first chosen piece that has one. Gives the instance indexes to send, and fills
    /// `templates` with their rows.
    Ref<List<int>> GetTaoZhaung(RefList<EquipVo> choice, RefList<StaticEquipVo> templates);

private:
    RefList<EquipVo> Candidates();
    /// The strongest weapon of a wear type whose main attribute the hero can use, or none.
    Ref<EquipVo> SuitableWeapon(int wareType);
    void ChooseWeapons(RefList<EquipVo> choice);
    RefList<EquipVo> WithSuit(RefList<EquipVo> choice, int suitId);
    /// Settles between one and two hands by the wear type of the suit's weakest weapon.
    RefList<EquipVo> FitWeapons(RefList<EquipVo> pieces, int suitWeapon);
};
