#pragma once

#include "engine/prelude.h"

class EquipVo;
class StaticHeroVo;

/// One skill of a hero.
class SkillVo : public Object {
public:
    KEY("a") int skillId = 0;
    KEY("b") int skillLevel = 1;
    KEY("c") bool open = false;

    READS_KEYS void Update(Ref<Json> message);
};

/// One hero, the player's or somebody else's. All numbers come from the server; the client only works out what he
/// gained since the report before.
class HeroVo : public Object {
public:
    KEY("templateId") int templateId = 0;
    KEY("level") int level = 1;
    KEY("exp") int exp = 0;
    KEY("nextExp") int nextExp = 0;
    KEY("index") int index = 0;  // what everything else names him by
    KEY("liliang") int liliang = 0;
    KEY("mingjie") int mingjie = 0;
    KEY("zhili") int zhili = 0;
    KEY("tizi") int tizi = 0;
    KEY("renxing") int renxing = 0;
    // From elixirs, and whether more may be taken: 1 is locked.
    KEY("addliliang") int addliliang = 0;
    KEY("addmingjie") int addmingjie = 0;
    KEY("addzhili") int addzhili = 0;
    KEY("addtizi") int addtizi = 0;
    KEY("addrenxing") int addrenxing = 0;
    KEY("suoliliang") OPTIONAL int suoliliang = 0;
    KEY("suomingjie") OPTIONAL int suomingjie = 0;
    KEY("suozhili") OPTIONAL int suozhili = 0;
    KEY("suotizi") OPTIONAL int suotizi = 0;
    KEY("suorenxing") OPTIONAL int suorenxing = 0;
    KEY("hp") int hp = 0;
    KEY("attack") int attack = 0;
    KEY("skillAttack") int skillAttack = 0;
    KEY("skillDefence") int skillDefence = 0;
    KEY("defence") int defence = 0;
    KEY("kangxing") int kangxing = 0;
    KEY("cri") int cri = 0;
    KEY("criDamage") int criDamage = 0;
    KEY("crikang") int crikang = 0;
    KEY("speed") int speed = 0;
    KEY("pofang") int pofang = 0;
    KEY("chuantou") int chuantou = 0;
    KEY("yankang") int yankang = 0;
    KEY("bingkang") int bingkang = 0;
    KEY("diankang") int diankang = 0;
    KEY("guangkang") int guangkang = 0;
    KEY("ankang") int ankang = 0;
    KEY("star") int star = 0;
    KEY("pinjie") int pinjie = 0;
    KEY("jibanLevel") int jibanLevel = 0;
    KEY("isMainRole") bool isMainRole = false;
    KEY("shifalv") int shifalv = 0;
    KEY("suo") bool suo = false;  // never offered as material
    KEY("savePageIndex") int savePageIndex = 0;
    KEY("equips") RefList<EquipVo> equips = NewList();  // worn
    KEY("skills") RefList<SkillVo> skills = NewList();
    // The skill in each slot; 0 is an empty slot.
    KEY("zhuDongSkills", Refill) Ref<List<int>> zhuDongSkills = NewList();
    KEY("beiDongSkills", Refill) Ref<List<int>> beiDongSkills = NewList();
    KEY("zhanli") int zhanli = 0;
    KEY("nowPiFu") OPTIONAL int pifuId = 0;
    KEY("zs6") OPTIONAL int zs6SkillLevel = -1;

    bool newHero = false;
    bool ifLevelUp = false;  // with the last report

    // Gained since the report before.
    int deltaliliang = 0;
    int deltamingjie = 0;
    int deltazhili = 0;
    int deltatizi = 0;
    int deltarenxing = 0;
    int deltahp = 0;
    int deltaattack = 0;
    int deltadefance = 0;
    int deltaskillAttack = 0;
    int deltaskillDefence = 0;
    int deltacri = 0;
    int deltaspeed = 0;
    int deltashifalv = 0;
    int deltacrikang = 0;

    void Update(Ref<Json> message);
    /// His row; none when the table lacks it.
    Ref<StaticHeroVo> GetTemplate();
    /// Compares with the last report and remembers this one.
    void CloneHero();
    void ResetDelta();
    /// Of the attribute that an elixir of this item type raises.
    int GetDanYaoLock(int type);
    Ref<SkillVo> GetSkill(int skillId);
    /// The first empty slot, or -1.
    int GetNoneZhuDongPos();
    int GetNoneBeiDongPos();
    bool ContainEquip(Ref<EquipVo> equip);
    bool ContainEquipById(int templateId);
    Ref<EquipVo> GetEquipByIndex(int index);
    /// The worn piece of a kind. 7 and 9, the two-handed weapon, stand for each other.
    Ref<EquipVo> GetEquip(int wareType);
    int GetZhanLi();

private:
    Ref<HeroVo> cloneHero;
};
