/*
 * Keeps delayed calls in one list and runs those that are due on each Update. The pass walks a
 * copy, so callbacks may add and remove entries while it is under way; what they add waits for the
 * next Update.
 */
#include "client/core/TimeLine.h"

#include "engine/base/Guard.h"

Ref<TimeLine> TimeLine::_instance;

TimeLine::TimeLine() { _instance = this; }

Ref<TimeLine> TimeLine::GetInstance() { return _instance; }

void TimeLine::AddTimeEvent(TimeLineCall callback, float delay, Value param, Ref<Node> owner) {
    Ref<TimeLineData> entry = New<TimeLineData>();
    entry->callback = callback;
    entry->param = param;
    entry->runTime = Clock::Time() + delay;
    entry->callGameObject = owner;
    list->Add(entry);
}

void TimeLine::RemoveTimeEvent(TimeLineCall callback) {
    // Runs backwards because RemoveAt moves the later entries down, and a forward walk would skip
    // the one after each hit.
    for (int i = list->Count() - 1; i >= 0; --i)
        if (list->At(i)->callback == callback) list->RemoveAt(i);
}

void TimeLine::RemoveTimeEventByGameobject(Ref<Node> owner) {
    for (int i = list->Count() - 1; i >= 0; --i)
        if (list->At(i)->callGameObject == owner) list->RemoveAt(i);
}

void TimeLine::Clear() { list->Clear(); }

void TimeLine::Update() {
    if (list->IsEmpty()) return;
    listClone->AddAll(list);
    for (int i = 0; i < listClone->Count(); ++i) {
        Ref<TimeLineData> entry = listClone->At(i);
        if (entry->runTime > Clock::Time()) continue;
        // A due entry whose owner is gone is dropped without a call.
        if (entry->callback && entry->callGameObject)
            Guarded([&] { entry->callback(entry->param); },
                    [&] { return "timer of " + entry->callGameObject->Name(); });
        list->Remove(entry);
    }
    listClone->Clear();
}
