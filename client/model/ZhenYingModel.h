#pragma once

#include "client/model/TeamBattles.h"
#include "engine/prelude.h"

class XueZhanEmailModel;
class ZhenYingData;

/// A match of the camp war's finals. The second digit of a team's fields is its number, the first its side.
class ZhenYingBiWuVo : public Object {
public:
    KEY("a") std::string roleId1;
    KEY("b") int total1 = 0;
    KEY("c") std::string roleName1;
    KEY("d") int templateId1 = 0;
    KEY("e") std::string roleId2;
    KEY("f") int total2 = 0;
    KEY("g") std::string roleName2;
    KEY("h") int templateId2 = 0;
    KEY("i") int rank = 0;       // the number of the match
    KEY("j") std::string winId;  // empty until the match is decided
    // What the player staked.
    KEY("ya1") int ya1 = 0;
    KEY("ya2") int ya2 = 0;
    // Templates of the teams' heroes, the teams' power, and how many players bet on the side.
    KEY("dw11") Ref<List<int>> dw11 = NewList();
    KEY("dw12") Ref<List<int>> dw12 = NewList();
    KEY("dw13") Ref<List<int>> dw13 = NewList();
    KEY("zl11") int zl11 = 0;
    KEY("zl12") int zl12 = 0;
    KEY("zl13") int zl13 = 0;
    KEY("zc1") int zc1 = 0;
    KEY("dw21") Ref<List<int>> dw21 = NewList();
    KEY("dw22") Ref<List<int>> dw22 = NewList();
    KEY("dw23") Ref<List<int>> dw23 = NewList();
    KEY("zl21") int zl21 = 0;
    KEY("zl22") int zl22 = 0;
    KEY("zl23") int zl23 = 0;
    KEY("zc2") int zc2 = 0;
    KEY("zhuanshen1") OPTIONAL int zhuanshen1 = 0;
    KEY("zhuanshen2") OPTIONAL int zhuanshen2 = 0;
    // Templates of the awakened heroes.
    KEY("jx1") Ref<List<int>> jx1 = NewList();
    KEY("jx2") Ref<List<int>> jx2 = NewList();

    READS_KEYS void Update(Ref<Json> message);
};

/// The fight of the camp war that was asked for last.
class ZhenYingBattle : public TeamBattles {
public:
    void Update(Ref<Json> message);
};

/// A past fight.
class ZhenYingLogVo : public Object {
public:
    KEY("a") int index = 0;  // what a replay is asked for by
    KEY("b") std::string attackRoleName;
    KEY("c") std::string defenceRoleName;
    KEY("d") int winCamp = 0;    // 1: the attacker won
    KEY("e") int liansheng = 0;  // wins in a row
    KEY("f") bool rank = false;
    KEY("g") int64_t time = 0;
    KEY("h") bool zj = false;  // a winning run was ended: it is the loser's
    KEY("i") int attackRoleTId = 0;
    KEY("j") int defenceRoleTId = 0;

    READS_KEYS void Update(Ref<Json> message);
};

/// A fight that flies across the screen as a comment.
class ZhenYingDanMuVo : public Object {
public:
    KEY("a") std::string attackRoleName;
    KEY("b") std::string defenceRoleName;
    KEY("c") int winCamp = 0;
    KEY("d") int liansheng = 0;
    KEY("e") bool zj = false;  // told in the marquee too

    READS_KEYS void Update(Ref<Json> message);
    std::string Winner();
    /// The key of the text for a streak of this length; empty between two milestones.
    std::string MilestoneKey();
};

/// A task of the camp war.
class ZhenYingTaskVo : public Object {
public:
    KEY("a") int id = 0;
    KEY("b") int num = 0;
    KEY("c") int param = 0;
    KEY("d") bool hadGetReward = false;

    READS_KEYS void Update(Ref<Json> message);
};

/// The camp war: nine days of sign-up, group fights on two roads and finals.
class ZhenYingModel : public Object {
public:
    ZhenYingModel();

    static constexpr int BIWU_ALL = 1;  // the "operate" of a message with all matches

    RefList<ZhenYingDanMuVo> danmuList = NewList();
    RefList<ZhenYingLogVo> logList = NewList();
    RefList<ZhenYingBiWuVo> biwuList = NewList();  // in the order of first arrival
    RefList<ZhenYingTaskVo> taskList = NewList();
    Ref<ZhenYingBattle> zhenYingBattle = New<ZhenYingBattle>();
    Ref<ZhenYingData> zhenYingData;
    Ref<XueZhanEmailModel> zhenYingEmailData;

    // The player's three teams: heroes by slot, 0 for an empty one; their power; their heroes' templates.
    KEY("a", Refill) Ref<List<int>> duiwu1 = NewList();
    KEY("b", Refill) Ref<List<int>> duiwu2 = NewList();
    KEY("c", Refill) Ref<List<int>> duiwu3 = NewList();
    KEY("d") int zl1 = 0;
    KEY("e") int zl2 = 0;
    KEY("f") int zl3 = 0;
    KEY("g", Refill) Ref<List<int>> id1 = NewList();
    KEY("h", Refill) Ref<List<int>> id2 = NewList();
    KEY("i", Refill) Ref<List<int>> id3 = NewList();

    int day = 0;
    std::string newStr;    // what the marquee told last of a winning run
    std::string RoleName;  // of whom

    void UpdateBattle(Ref<Json> message);
    void UpdateEmail(Ref<Json> message);
    void UpdateBiWu(Ref<Json> message);
    void UpdateData(Ref<Json> message);
    READS_KEYS void UpdateBuZhen(Ref<Json> message);
    void UpdateTask(Ref<Json> message);
    /// Winning runs are told in the marquee, unless the player watches the fights.
    void UpdateDanMu(Ref<Json> message);
    void UpdateLog(Ref<Json> message);
    /// By the number of the match, or none.
    Ref<ZhenYingBiWuVo> GetBiWuVo(int rank);
    Ref<ZhenYingTaskVo> GetZhenYingTaskVo(int id);

private:
    void Announce(Ref<ZhenYingDanMuVo> comment);
};
