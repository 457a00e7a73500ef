#pragma once

#include "engine/prelude.h"

class JiaYuanHeroCell;
class JiaYuanZhuangBanStage;
class Map;

/// Lets the residents wander: now and then each steps to a free cell beside his own.
class JiaYuanHeroWalkController : public Component {
public:
    CHILDREN(6) RefList<JiaYuanHeroCell> heros;
    float walkDelta = 5;  // a hero rests between once and twice so many seconds
    Ref<JiaYuanZhuangBanStage> stage;
    Ref<Map> nowMap;
    Ref<List<Vector2>> canPos = NewList();     // the cells that the table calls free
    Ref<List<Vector2>> heroPoses = NewList();  // where each of `heros` stands or goes; (-1, -1) for nowhere

    /// Deals the heroes onto free cells and starts them anew.
    void InitWalk(Ref<JiaYuanZhuangBanStage> stage);
    /// A free neighbour of the cell, or (-1, -1).
    Vector2 FindTarget(Vector2 cell);

private:
    bool IsFree(Vector2 cell);
    Vector3 MiddleOf(Vector2 cell);
    int DepthOf(Vector2 cell);
    void ScheduleStep(int hero);
    void Step(Value hero);
};
