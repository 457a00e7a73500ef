/*
 * Holds the ranking asked for last: its type, its entries in a list and the player's own entry
 * apart from them. One entry type serves all rankings, so many of its keys need not be sent, and a
 * new entry starts with zeros and empty lists. The code that draws a ranking therefore has to pick
 * the fields by the type.
 */
#pragma once

#include "client/model/KeyRules.h"

// Named here merely as a list element; code that looks into the heroes includes their header
// itself.
class SimpleHeroVo;

/// One entry of a ranking. Which fields it has depends on the ranking.
class RankVo : public Object {
public:
    KEY("rank") int rank = 0;
    KEY("roleId") std::string roleId;
    KEY("templateId") int templateId = 0;
    KEY("roleName") std::string roleName;
    KEY("level") OPTIONAL int level = 0;
    KEY("openLevel") OPTIONAL int openLevel = 0;  // the stage reached
    KEY("mainRoleZhanli") OPTIONAL int mainRoleZhanli = 0;
    KEY("beiDongSkills", Append) IF_NOT_NULL Ref<List<int>> beiDongSkills = NewList();
    KEY("zhuDongSkills", Append) IF_NOT_NULL Ref<List<int>> zhuDongSkills = NewList();
    KEY("wujingLevel") OPTIONAL int wujingLevel = 0;
    KEY("heros") IF_NOT_NULL RefList<SimpleHeroVo> heros = NewList();
    KEY("tibus") IF_NOT_NULL RefList<SimpleHeroVo> tibus = NewList();
    KEY("duiwu1") IF_NOT_NULL RefList<SimpleHeroVo> duiwu1 = NewList();
    KEY("duiwu2") IF_NOT_NULL RefList<SimpleHeroVo> duiwu2 = NewList();
    KEY("duiwu3") IF_NOT_NULL RefList<SimpleHeroVo> duiwu3 = NewList();
    KEY("jjJifen") OPTIONAL int jjJifen = 0;
    KEY("zhanli") OPTIONAL int zhanli = 0;
    // Damage has 64 bits, since a sum may pass the 2,147,483,647 that an int holds.
    KEY("bossTotalDamage") OPTIONAL int64_t bossTotalDamage = 0;
    KEY("bossNowDamage") FOLLOWS("bossTotalDamage") int64_t bossNowDamage = 0;
    KEY("jifen") OPTIONAL int jifen = 0;
    KEY("totalTime") OPTIONAL int totalTime = 0;  // in milliseconds
    KEY("zhuanshen") OPTIONAL int zhuanshen = 0;

    READS_KEYS void Update(Ref<Json> message);
};

/// The ranking that was asked for last.
class RankModel : public Object {
public:
    KEY("meRank", Renewed) Ref<RankVo> meRank = New<RankVo>();  // the player's own entry
    KEY("rankType") int rankType = 0;
    KEY("roleList") RefList<RankVo> ranks = NewList();

    READS_KEYS void Update(Ref<Json> message);
};
