#pragma once

#include "engine/prelude.h"

/// An opponent that the arena offers.
class JjcRoleVo : public Object {
public:
    KEY("templateId") int templateId = 0;
    KEY("roleId") std::string roleId;
    KEY("roleName") std::string roleName;
    KEY("level") int level = 0;
    KEY("jjJifen") int jjJifen = 0;  // the score, which also tells the tier
    KEY("zhanli") int zhanli = 0;
    KEY("heroIds") Ref<List<int>> heroIds = NewList();  // templates, by slot
    KEY("zhuanshen") OPTIONAL int zhuanshen = 0;

    READS_KEYS void Update(Ref<Json> message);
};

/// The arena.
class JjcModel : public Object {
public:
    KEY("roleList") RefList<JjcRoleVo> roleList = NewList();
    KEY("winTime") int winTime = 0;
    KEY("jjcReward") std::string jjcReward;  // of the last season; it waits to be shown
    KEY("todayReward") bool todayReward = false;
    KEY("todayAttackTimes") int todayAttackTimes = 0;
    KEY("winIds") Ref<List<std::string>> winIds = NewList();  // opponents already beaten
    KEY("lastFlashTime") int64_t lastFlashTime = 0;
    KEY("loseTime") int loseTime = 0;
    KEY("linkWinTime") int linkWinTime = 0;  // wins in a row
    KEY("lastJiFen") int lastJiFen = 0;      // the score at the end of the last season

    READS_KEYS void Update(Ref<Json> message);
};
