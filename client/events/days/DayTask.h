#pragma once

#include "engine/prelude.h"

class StaticActive15Vo;
class StaticActive7Vo;

class DayTask;

/// An event with tasks for each of its days, and chests for the points that they bring. The events are alike but for
/// what stands here.
struct DayEvent {
    int message;  // brings the player's progress
    int (*today)();
    RefList<DayTask> (*tasksOf)(int day);  // without the chests
    void (*send)(int id);                  // claims a task or a chest; 0 asks for the progress

    static const DayEvent Seven, Fifteen, Thirty, Words;
};

/// A task or a chest of any day-task event: its table row together with the player's progress.
class DayTask : public Object {
public:
    /// The kind of the rows that are chests on the points bar.
    static constexpr int Chest = 21;

    int id = 0;
    int kind = 0;
    int target = 0;
    std::string reward;
    std::string desc;
    bool known = false;  // the server has an entry for it; without one the rest stays 0
    int num = 0;
    int param = 0;
    bool claimed = false;
    bool tip = false;

    DayTask() = default;
    NOT_FOR_SCRIPTS explicit DayTask(const DayEvent& event) : event(&event) {}

    static Ref<DayTask> OfSevenDays(Ref<StaticActive7Vo> row);
    static Ref<DayTask> OfFifteenDays(Ref<StaticActive15Vo> row);
    static Ref<DayTask> OfThirtyDays(Ref<StaticActive15Vo> row);
    static Ref<DayTask> OfWords(Ref<StaticActive15Vo> row);

    /// Tasks that ask for a standing, such as a stage or a level, count in `param`; all others in `num`.
    int Progress();
    /// By `num`, whatever the kind.
    bool Reached();
    /// Lists show the unknown first, then the claimable, the unfinished and the claimed.
    int SortKey(int progress);
    void Claim();

private:
    const DayEvent* event = nullptr;
};
