#pragma once

#include "engine/prelude.h"

class BattleHeroCell;
class StaticSkillVo;

/// One fighter, or a substitute without a place yet.
class BattleHero : public Object {
public:
    KEY("a") int pos = 0;  // 0 to 5; a substitute's is set when it enters
    KEY("b") int templeteId = 0;
    KEY("c") int64_t initHp = 0;  // the most it can have
    KEY("boss") bool boss = false;
    KEY("d") int64_t damage = 0;   // in the whole battle
    KEY("e") int64_t recover = 0;  // in the whole battle
    KEY("f") int64_t hp = 0;       // at the start
    KEY("s") int64_t startHp = 0;  // a boss's total
    KEY("p") int pifuId = 0;
    KEY("numIndex") OPTIONAL int numIndex = 0;  // what `BattleLogCell::GetHp` knows it by
    int camp = 0;

    READS_KEYS void Update(Ref<Json> message);
};

/// One side of a battle.
class BattleRole : public Object {
public:
    // Which list `UpdateHero` fills.
    static constexpr int HEROS = 1;
    static constexpr int QIANPAIS = 2;
    static constexpr int HOUPAIS = 3;

    KEY("a") std::string roleId;
    KEY("b") std::string roleName;
    KEY("c") int level = 0;
    KEY("d") int camp = 0;
    KEY("e") OPTIONAL int templateId = 0;
    KEY("f") OPTIONAL int buff = 0;  // what the side is weakened by, in percent
    KEY("g") OPTIONAL int zhuanshen = 0;
    Ref<List<Ref<BattleHero>>> heros = New<List<Ref<BattleHero>>>();
    Ref<List<Ref<BattleHero>>> qianpais = New<List<Ref<BattleHero>>>();  // substitutes of the front row
    Ref<List<Ref<BattleHero>>> houpais = New<List<Ref<BattleHero>>>();   // and of the back row

    READS_KEYS void UpdateRole(Ref<Json> message);
    /// Appends fighters, who take over the camp of the role.
    void UpdateHero(Ref<Json> message, int ps);
    /// The fighter who starts there, or none.
    Ref<BattleHero> GetHero(int pos);
};

/// What happens to one fighter in an action, or when a round starts.
class LogHero : public Object {
public:
    static constexpr int HPCHANGE_Normal = 1;
    static constexpr int HPCHANGE_MISS = 2;
    static constexpr int HPCHANGE_HUIFU = 3;
    static constexpr int HPCHANGE_CRI = 4;
    static constexpr int DEAD_HUIFU = 5;

    KEY("camp") int camp = 0;
    KEY("pos") int pos = 0;
    // Changes of buffs: what is done and to which buff, side by side.
    KEY("typeBuffs") Ref<List<int>> typeBuffs = New<List<int>>();
    KEY("changeBuffs") Ref<List<int>> changeBuffs = New<List<int>>();
    // Changes of hit points and their kinds, side by side.
    KEY("changeHps") Ref<List<int64_t>> changeHps = New<List<int64_t>>();
    KEY("typeHps") Ref<List<int>> typeHps = New<List<int>>();
    KEY("fangtan") bool fangtan = false;  // strikes back

    READS_KEYS void Update(Ref<Json> message);
};

/// A substitute enters the field.
class ChangeHeroLog : public Object {
public:
    KEY("a") int camp = 0;
    KEY("b") int templeteId = -1;
    KEY("c") int pos = 0;  // whose place it takes

    READS_KEYS void Update(Ref<Json> message);
};

/// One action: a fighter uses a skill.
class BattleLogCell : public Object {
public:
    KEY("attacker") Ref<LogHero> attacker;
    KEY("target") Ref<LogHero> target;
    KEY("skillId") int skillId = 0;
    KEY("enemys") Ref<List<Ref<LogHero>>> enemys = New<List<Ref<LogHero>>>();
    KEY("selfs") Ref<List<Ref<LogHero>>> selfs = New<List<Ref<LogHero>>>();
    KEY("changeHeros") OPTIONAL Ref<List<Ref<ChangeHeroLog>>> changeHeros = New<List<Ref<ChangeHeroLog>>>();
    // Fighters who come back to life, and with how much, side by side.
    KEY("numIndexs") OPTIONAL Ref<List<int>> numIndexs = New<List<int>>();
    KEY("hps") FOLLOWS("numIndexs") Ref<List<int64_t>> hps = New<List<int64_t>>();

    READS_KEYS void Update(Ref<Json> message);
    /// What the fighter comes back with, or -1.
    int64_t GetHp(int numIndex);
};

/// One round of a battle.
class BattleLogRound : public Object {
public:
    KEY("round") int round = 0;
    KEY("removeBuffs") Ref<List<Ref<LogHero>>> firstRunBuff = New<List<Ref<LogHero>>>();
    KEY("beSkillEfts") Ref<List<Ref<BattleLogCell>>> beSkillEfts = New<List<Ref<BattleLogCell>>>();  // played first
    KEY("cells") Ref<List<Ref<BattleLogCell>>> cells = New<List<Ref<BattleLogCell>>>();

    READS_KEYS void Update(Ref<Json> message);
};

/// A skill that the replay shows now.
class BattleSkillData : public Object {
public:
    Ref<BattleHeroCell> cell;  // who uses it
    Ref<BattleLogCell> logCell;
    Ref<StaticSkillVo> staticSkill;
};

/// A battle as the server fought it; the client only replays it.
class BattleModel : public Object {
public:
    static constexpr int CAMP_ATTACK_ROLE = 1;
    static constexpr int CAMP_DEFENCE_ROLE = 2;

    KEY("a") int battleType = 0;
    KEY("b") int param = 0;  // the stage, the tower's floor or the camp that the player backed
    KEY("c") int winCamp = 0;
    KEY("d") std::string dropData;  // the rewards
    KEY("star") int star = 0;
    KEY("operate") int operate = 0;  // on the stage map 2 is a boss that the player challenged
    Ref<BattleRole> attacker;
    Ref<BattleRole> defencer;
    Ref<List<Ref<BattleLogRound>>> rounds;

    /// Message 1011.
    void UpdateResult(Ref<Json> message);
    /// One battle of a camp or plane war.
    void UpdateZhenYing(int btType, int win, Ref<Json> battleLog);
    void UpdateBattleLog(Ref<Json> battleLog);
    /// Whether battles of this type show their substitutes.
    bool ShowTiBu();
    Ref<BattleHero> GetTiBuHero(Ref<ChangeHeroLog> change);
};
