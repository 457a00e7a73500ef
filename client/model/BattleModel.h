#pragma once

#include "engine/prelude.h"

class BattleAttackData;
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
    RefList<BattleHero> heros = NewList();
    RefList<BattleHero> qianpais = NewList();  // substitutes of the front row
    RefList<BattleHero> houpais = NewList();   // and of the back row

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
    KEY("typeBuffs", Refill) Ref<List<int>> typeBuffs = NewList();
    KEY("changeBuffs", Refill) Ref<List<int>> changeBuffs = NewList();
    // Changes of hit points and their kinds, side by side.
    KEY("changeHps", Refill) Ref<List<int64_t>> changeHps = NewList();
    KEY("typeHps", Refill) Ref<List<int>> typeHps = NewList();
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
    KEY("enemys", Refill) RefList<LogHero> enemys = NewList();
    KEY("selfs", Refill) RefList<LogHero> selfs = NewList();
    KEY("changeHeros") OPTIONAL RefList<ChangeHeroLog> changeHeros = NewList();
    // Fighters who come back to life, and with how much, side by side.
    KEY("numIndexs") OPTIONAL Ref<List<int>> numIndexs = NewList();
    KEY("hps") FOLLOWS("numIndexs") Ref<List<int64_t>> hps = NewList();

    READS_KEYS void Update(Ref<Json> message);
    /// What the fighter comes back with, or -1.
    int64_t GetHp(int numIndex);
};

/// One round of a battle.
class BattleLogRound : public Object {
public:
    KEY("round") int round = 0;
    KEY("removeBuffs") RefList<LogHero> firstRunBuff = NewList();
    KEY("beSkillEfts") RefList<BattleLogCell> beSkillEfts = NewList();  // played first
    KEY("cells") RefList<BattleLogCell> cells = NewList();

    READS_KEYS void Update(Ref<Json> message);
};

/// A skill that the replay shows now.
class BattleSkillData : public Object {
public:
    Ref<BattleHeroCell> cell;  // who uses it
    Ref<BattleLogCell> logCell;
    Ref<StaticSkillVo> staticSkill;
    Ref<BattleAttackData> strike;  // when he runs up to somebody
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
    RefList<BattleLogRound> rounds;

    /// Whether the event of message 1011 tells a battle of this kind.
    static bool IsOf(Value message, int battleType);

    /// Message 1011.
    void UpdateResult(Ref<Json> message);
    /// One battle of a camp or plane war.
    void UpdateZhenYing(int btType, int win, Ref<Json> battleLog);
    void UpdateBattleLog(Ref<Json> battleLog);
    /// Whether the screen shows the life of one great enemy.
    bool IsAgainstBoss() const;
    /// Whether battles of this type show their substitutes.
    bool ShowTiBu();
    Ref<BattleHero> GetTiBuHero(Ref<ChangeHeroLog> change);
};
