#pragma once

#include "engine/prelude.h"

using TimeLineCall = Callback<void(Value)>;
using CallFunction = Callback<void()>;

/// One delayed call.
class TimeLineData : public Object {
public:
    TimeLineCall callback;
    Value param;
    float runTime = 0;
    Ref<Node> callGameObject;
};

/// Calls that run once, later, and only while their owner exists. An inactive owner's calls run too.
class TimeLine : public Object {
public:
    TimeLine();
    static Ref<TimeLine> GetInstance();

    RefList<TimeLineData> list = NewList();
    RefList<TimeLineData> listClone = NewList();

    /// Runs on the first frame at or after now + `delay` seconds of game time, never in the frame that adds it.
    void AddTimeEvent(TimeLineCall callback, float delay, Value param, Ref<Node> owner);
    /// Whatever the owner. What is due in the pass that is under way still runs.
    void RemoveTimeEvent(TimeLineCall callback);
    /// None removes those whose owner is gone.
    void RemoveTimeEventByGameobject(Ref<Node> owner);
    void Clear();
    void Update();

private:
    static Ref<TimeLine> _instance;
};
