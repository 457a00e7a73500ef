#pragma once

#include "engine/prelude.h"

class StaticActive15Vo;

/// Tasks of the 30-day event that share a row and are claimed one after the other: those of one kind, and for tasks
/// about a hero also of one quality and target.
class Active30TotalCell : public Object {
public:
    // The kinds of tasks.
    static constexpr int Recruit = 20;
    static constexpr int Synthesis = 101;
    static constexpr int OwnHero = 102;
    static constexpr int SixStars = 103;
    static constexpr int Grade = 104;

    int type = 0;
    int targetNum = 0;
    int color = 0;
    int jifen = 0;
    RefList<StaticActive15Vo> active15Vos = NewList();

    /// The groups of these rows, in the order of their first ones.
    static RefList<Active30TotalCell> Group(RefList<StaticActive15Vo> rows);
    bool IsAboutHeroes();
    /// Whether the row belongs here.
    bool CheckVo(Ref<StaticActive15Vo> row);
    /// The first row gives the group its kind, target, quality and points.
    void AddVo(Ref<StaticActive15Vo> row);
    /// The first row that is not claimed, else the last.
    Ref<StaticActive15Vo> GetCurrentVo();
    /// How many rows are claimed, and how many reached; 9999 and 0 when the server does not know one of them.
    Ref<List<int>> GetProgress();
    /// The row to claim next; -1 for none.
    int GetLingQuId();
    std::string GetDesc();
    std::string GetReward();
};
