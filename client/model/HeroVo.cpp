/*
 * Reads a hero's report and works out what changed since the one before. Update fills the fields,
 * notes the worn equipment as seen and then calls CloneHero, which compares with a private
 * snapshot and renews it. Two tables of member pointers drive this: one pairs values with their
 * gains, the other lists what the snapshot copies. The rest looks up skills, slots and equipment
 * in the hero's own lists.
 */
#include "client/model/HeroVo.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"

namespace {
using IntField = int HeroVo::*;

/// A value that the player sees grow, and where its gain is kept.
struct Gain {
    // Each value used here must also stand in REMEMBERED. Otherwise the snapshot would keep its
    // default, and the whole value would show up as gain.
    IntField value;
    IntField gain;
};
const Gain GAINS[] = {
    {&HeroVo::liliang, &HeroVo::deltaliliang},
    {&HeroVo::mingjie, &HeroVo::deltamingjie},
    {&HeroVo::zhili, &HeroVo::deltazhili},
    {&HeroVo::tizi, &HeroVo::deltatizi},
    {&HeroVo::renxing, &HeroVo::deltarenxing},
    {&HeroVo::hp, &HeroVo::deltahp},
    {&HeroVo::attack, &HeroVo::deltaattack},
    {&HeroVo::defence, &HeroVo::deltadefance},
    {&HeroVo::skillAttack, &HeroVo::deltaskillAttack},
    {&HeroVo::skillDefence, &HeroVo::deltaskillDefence},
    {&HeroVo::cri, &HeroVo::deltacri},
    {&HeroVo::speed, &HeroVo::deltaspeed},
    {&HeroVo::shifalv, &HeroVo::deltashifalv},
    {&HeroVo::crikang, &HeroVo::deltacrikang},
};

/// What the snapshot keeps.
const IntField REMEMBERED[] = {
    &HeroVo::level,      &HeroVo::liliang,    &HeroVo::mingjie,    &HeroVo::zhili,       &HeroVo::tizi,
    &HeroVo::renxing,    &HeroVo::addliliang, &HeroVo::addmingjie, &HeroVo::addzhili,    &HeroVo::addtizi,
    &HeroVo::addrenxing, &HeroVo::hp,         &HeroVo::attack,     &HeroVo::skillAttack, &HeroVo::skillDefence,
    &HeroVo::defence,    &HeroVo::kangxing,   &HeroVo::cri,        &HeroVo::criDamage,   &HeroVo::crikang,
    &HeroVo::speed,      &HeroVo::pofang,     &HeroVo::chuantou,   &HeroVo::yankang,     &HeroVo::bingkang,
    &HeroVo::diankang,   &HeroVo::guangkang,  &HeroVo::ankang,     &HeroVo::shifalv,
};
}

void HeroVo::Update(Ref<Json> message) {
    ReadKeys(this, message);
    // Template ids are collected in the shared list of EquipModel, each one once, however many
    // heroes wear such a piece.
    Ref<List<int>> seen = Data().equipModel->itemsWare;
    for (auto& equip : *equips)
        if (!seen->Contains(equip->equipTemlateId)) seen->Add(equip->equipTemlateId);
    // Comes last, since it needs the new values in this hero and the old ones still in the
    // snapshot.
    CloneHero();
}

Ref<StaticHeroVo> HeroVo::GetTemplate() { return Tables().staticHeroPool->GetStaticDataVo(templateId); }

void HeroVo::CloneHero() {
    // The first report only creates the snapshot, so a hero who arrives at level 50 has neither
    // risen nor gained anything.
    if (!cloneHero) {
        cloneHero = New<HeroVo>();
    } else {
        // From level 10 to 12 this is true; with the next report at 12 it is false again.
        ifLevelUp = level > cloneHero->level;
        // Other heroes keep the gains they had. A gain may be negative: hp going from 500 to 450
        // gives -50.
        if (isMainRole || Data().uiData->nowTipHero == Ref<HeroVo>(this))
            for (const Gain& gain : GAINS) this->*gain.gain = this->*gain.value - cloneHero.Get()->*gain.value;
    }
    // Done for every hero, also those whose gains are not worked out, so that the next comparison
    // starts from the latest report.
    for (IntField value : REMEMBERED) cloneHero.Get()->*value = this->*value;
}

void HeroVo::ResetDelta() {
    for (const Gain& gain : GAINS) this->*gain.gain = 0;
}

int HeroVo::GetDanYaoLock(int type) {
    // Types 22 and 23 are zhili and mingjie, the reverse of the order in which the fields are
    // declared. An unknown type counts as not locked.
    switch (type) {
        case 21: return suoliliang;
        case 22: return suozhili;
        case 23: return suomingjie;
        case 24: return suotizi;
        case 25: return suorenxing;
        default: return 0;
    }
}

Ref<SkillVo> HeroVo::GetSkill(int skillId) {
    return skills->Find([&](auto& skill) { return skill->skillId == skillId; });
}

int HeroVo::GetNoneZhuDongPos() { return zhuDongSkills->IndexOf(0); }
int HeroVo::GetNoneBeiDongPos() { return beiDongSkills->IndexOf(0); }

// Compares by index, so another object for the same piece matches too; null gives false.
bool HeroVo::ContainEquip(Ref<EquipVo> equip) { return equip && GetEquipByIndex(equip->index); }

bool HeroVo::ContainEquipById(int templateId) {
    return bool(equips->Find([&](auto& equip) { return equip->equipTemlateId == templateId; }));
}

Ref<EquipVo> HeroVo::GetEquipByIndex(int index) {
    return equips->Find([&](auto& equip) { return equip->index == index; });
}

Ref<EquipVo> HeroVo::GetEquip(int wareType) {
    return equips->Find([&](auto& equip) { return equip->FitsKind(wareType); });
}

int HeroVo::GetZhanLi() { return zhanli; }
