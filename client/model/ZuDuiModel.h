#pragma once

#include "client/model/ZuDuiInfoVo.h"

/// A team that can be joined.
class ZuDuiListVo : public Object {
public:
    KEY("a") int id = 0;
    KEY("b") std::string name;
    KEY("c") int totalDamage = 0;
    KEY("d") int rolenum = 0;
    KEY("e") int templateId = 0;
    KEY("f") std::string leadName;
    KEY("g") OPTIONAL int64_t lastDayDamage = 0;

    READS_KEYS void Update(Ref<Json> message);
};

/// A task that the team sends heroes out on.
class ZuDuiTaskVo : public Object {
public:
    KEY("a") int taskId = 0;
    KEY("b") int64_t endTime = 0;
    KEY("c", Refill) Ref<List<int>> heroTypes = NewList();  // what each slot asks for
    KEY("d", Refill) Ref<List<int>> workHeros = NewList();  // the heroes sent; 0 is an empty slot
    KEY("e", Refill) Ref<List<int>> workHeroTemplateIds = NewList();
    KEY("f") bool reward = false;  // claimed

    READS_KEYS void Update(Ref<Json> message);
};

/// Teams: the player's own, those that can be joined, their tasks and their war against bosses.
class ZuDuiModel : public Object {
public:
    Ref<ZuDuiInfoVo> junTuanInfoVo = New<ZuDuiInfoVo>();
    RefList<ZuDuiListVo> jtList = NewList();

    KEY("a") RefList<ZuDuiTaskVo> cells = NewList();
    KEY("b", Refill) Ref<List<int>> requestGroupIds = NewList();  // teams that the player applied to
    KEY("c") int mapId = 1;                                       // maps below it are cleared
    KEY("d") int hp = 0;                                          // of its boss
    // Cleared maps with a hero on guard, and his template, side by side.
    KEY("e", Refill) Ref<List<int>> mapIds = NewList();
    KEY("f", Refill) Ref<List<int>> heroTemplateIds = NewList();
    KEY("g") int64_t todayDamage = 0;
    KEY("h") int64_t totalDamage = 0;
    KEY("i", OneDayEarlier) OPTIONAL int64_t outGroupTime = 0;  // who left a team waits until then

    /// Message 1067.
    READS_KEYS void UpdateTask(Ref<Json> message);
    /// Message 1068.
    void UpdateJunTuanInfo(Ref<Json> message);
    /// Message 1069.
    void UpdateJtList(Ref<Json> message);
    /// The player has no team any more.
    void NoneJunTuan();

    Ref<ZuDuiTaskVo> GetTask(int id);
    /// The template of the hero on guard; 0 without one.
    int GetMapHero(int mapId);
};
