#pragma once

#include "engine/prelude.h"

class StaticActive15Pool;

/// A task: of the seven-day event, or one that unlocks something.
class Active7Vo : public Object {
public:
    KEY("id") int id = 0;
    KEY("num") int num = 0;
    KEY("param") int param = 0;  // some tasks count here
    KEY("hadGetReward") bool hadGetReward = false;
    bool tip = false;  // the reward can be claimed

    /// As the seven-day event tells it.
    void Update(Ref<Json> message);
    /// Also when a day of the event begins, which brings tasks that may be done already.
    void UpdateTip();
    /// As unlock tasks are told, in short.
    void UpdateJueXing(Ref<Json> message);
};

/// A task of the 15-day, 30-day and word-collecting events.
class Active15Vo : public Object {
public:
    KEY("id") int id = 0;
    KEY("num") int num = 0;
    KEY("param") int param = 0;  // some tasks count here
    KEY("hadGetReward") bool hadGetReward = false;
    bool tip = false;  // the reward can be claimed

    /// The day is that of the event, the table the event's own.
    void Update(Ref<Json> message, int day, Ref<StaticActive15Pool> table);
    /// A new list of the tasks under "als".
    static RefList<Active15Vo> ReadAll(Ref<Json> message, int day, Ref<StaticActive15Pool> table);
};
