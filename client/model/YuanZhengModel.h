#pragma once

#include "engine/prelude.h"

/// What waits at one position of a line: a battle, a riddle, a gift ...
class YuanZhengEventVo : public Object {
public:
    KEY("a") int evtId = 0;  // row of the event table
    KEY("b") int pos = 0;    // counted from 1
    KEY("c") std::string content;
    KEY("d") std::string answer1;
    KEY("e") std::string answer2;
    KEY("f") std::string answer3;
    KEY("g") int param = 0;
    KEY("h") std::string name;  // of the enemy
    KEY("i") int zhanli = 0;
    // The enemies and what is left of them, side by side.
    KEY("templateIds") Ref<List<int>> templateIds;
    KEY("hps") Ref<List<int>> hps;
    KEY("params") Ref<List<int>> paramss;

    READS_KEYS void Update(Ref<Json> message);
};

/// One line of the maze.
class YuanZhengLineVo : public Object {
public:
    KEY("a") int line = 0;       // counted from 1
    KEY("b") int selectPos = 0;  // where the player went; 0 before that
    KEY("c") bool over = false;
    KEY("evtList") RefList<YuanZhengEventVo> evtList = NewList();

    READS_KEYS void Update(Ref<Json> message);
    Ref<YuanZhengEventVo> GetEvent(int pos);
};

/// An effect that the squad carries.
class YuanZhengEftVo : public Object {
public:
    KEY("a") int eftId = 0;
    KEY("b") int canBuShu = 0;
    KEY("c") int num = 0;

    READS_KEYS void Update(Ref<Json> message);
};

/// The expedition: a maze of lines, and a squad that keeps its wounds from battle to battle.
class YuanZhengModel : public Object {
public:
    KEY_IN(RESPONSE_YUANZHENG, "a") int nowLine = 0;
    KEY_IN(RESPONSE_YUANZHENG, "b") int resetBattleTime = 0;  // restarts of this battle
    KEY_IN(RESPONSE_YUANZHENG, "c") int times = 0;            // runs left
    KEY_IN(RESPONSE_YUANZHENG, "d") int step = 0;
    KEY_IN(RESPONSE_YUANZHENG, "e") bool start = false;
    KEY_IN(RESPONSE_YUANZHENG, "f") int selectNow = 0;  // above 0: the last attempt at the battle counts
    KEY_IN(RESPONSE_YUANZHENG, "lineMaps", MergeBy(line, "a"))
    RefList<YuanZhengLineVo> evtList = NewList();
    KEY_IN(RESPONSE_YUANZHENG, "g") int hadStep = 0;  // steps already rewarded
    KEY_IN(RESPONSE_YUANZHENG, "eftMaps") RefList<YuanZhengEftVo> eftList = NewList();
    KEY_IN(RESPONSE_YUANZHENG, "h") int battleNum = 0;  // battles fought at this event

    // The squad, side by side: heroes, templates, power, hit points, those of this and of the last attempt.
    KEY_IN(RESPONSE_YUANZHENG_BUZHEN, "a") Ref<List<int>> heroIndexs = NewList();
    KEY_IN(RESPONSE_YUANZHENG_BUZHEN, "b") Ref<List<int>> templateIds = NewList();
    KEY_IN(RESPONSE_YUANZHENG_BUZHEN, "c") Ref<List<int>> zhanlis = NewList();
    KEY_IN(RESPONSE_YUANZHENG_BUZHEN, "d") Ref<List<int>> hps = NewList();
    KEY_IN(RESPONSE_YUANZHENG_BUZHEN, "e") Ref<List<int>> hp1s = NewList();
    KEY_IN(RESPONSE_YUANZHENG_BUZHEN, "f") Ref<List<int>> hp2s = NewList();
    KEY_IN(RESPONSE_YUANZHENG_BUZHEN, "g")
    Ref<List<int>> zhenrong = New<List<int>>(std::initializer_list<int>{0, 0, 0, 0, 0, 0});  // by slot
    KEY_IN(RESPONSE_YUANZHENG_BUZHEN, "h") Ref<List<int>> levels = NewList();
    KEY_IN(RESPONSE_YUANZHENG_BUZHEN, "zl") int zhanli = 0;

    void UpdateYuanZheng(Ref<Json> message);
    void UpdateBuZhen(Ref<Json> message);
    Ref<YuanZhengLineVo> GetLine(int line);
    Ref<YuanZhengEftVo> GetEft(int eftId);
};
