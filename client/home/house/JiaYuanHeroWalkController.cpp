/*
 * Moves the residents over the floor grid, each on a timer that `Step` renews. `InitWalk` comes
 * first, as it fetches the map, collects the walkable cells and deals the starting places. A cell
 * can be entered if the table and the map both call it free and no entry of `heroPoses` claims it.
 * That list runs parallel to `heros`, so a timer needs to carry only the index.
 */
#include "client/home/house/JiaYuanHeroWalkController.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanMapPool.h"
#include "client/core/TimeLine.h"
#include "client/home/Home.h"
#include "client/home/decoration/JiaYuanDepthTool.h"
#include "client/home/decoration/JiaYuanZhuangBanStage.h"
#include "client/home/decoration/Map.h"
#include "client/home/house/JiaYuanHeroCell.h"
#include "client/prelude.h"

namespace {
constexpr Vector2 nowhere{-1, -1};
constexpr Vector2 directions[] = {{-1, 0}, {0, -1}, {1, 0}, {0, 1}};
constexpr int leastRoom = 5;
constexpr int walkingLayer = 1;
}

void JiaYuanHeroWalkController::InitWalk(Ref<JiaYuanZhuangBanStage> stage) {
    this->stage = stage;
    // Steps still pending from the last deal would run beside the new ones and move a hero twice
    // as often.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &JiaYuanHeroWalkController::Step));
    nowMap = stage->maps->At(walkingLayer);
    heroPoses->Clear();
    canPos->Clear();
    for (const Ref<StaticJiaYuanMapVo>& row : *Tables().staticJiaYuanMapPool->GetStaticDataVosByType(Home::INTERIOR))
        if (row->state == Map::FREE) canPos->Add({static_cast<float>(row->x), static_cast<float>(row->y)});
    Ref<List<Vector2>> free = NewList();
    for (const Vector2& cell : *canPos)
        if (IsFree(cell)) free->Add(cell);
    // With too little room nobody is placed, and `heroPoses` stays empty. With exactly five cells
    // a sixth resident finds none left and gets `nowhere`.
    if (free->Count() < leastRoom) return;

    for (int i = 0; i < heros->Count(); ++i) {
        Ref<JiaYuanHeroCell> hero = heros->At(i);
        Vector2 cell = hero->staticHeroVo && !free->IsEmpty() ? free->At(Random::Int(0, free->Count())) : nowhere;
        // Added for an empty cell too, to keep the indexes in line with `heros`.
        heroPoses->Add(cell);
        // Removing the cell keeps two heroes from sharing it. For `nowhere` nothing is removed, so
        // that hero gets neither a place nor a timer.
        if (!free->Remove(cell)) continue;
        hero->StandAt(MiddleOf(cell));
        hero->ChangeDepth(DepthOf(cell));
        ScheduleStep(i);
    }
}

bool JiaYuanHeroWalkController::IsFree(Vector2 cell) {
    return nowMap->IsFree(Number::ToInt(cell.x), Number::ToInt(cell.y)) && !heroPoses->Contains(cell);
}

Vector3 JiaYuanHeroWalkController::MiddleOf(Vector2 cell) {
    return stage->GetMapPos(Number::ToInt(cell.x), Number::ToInt(cell.y));
}

int JiaYuanHeroWalkController::DepthOf(Vector2 cell) {
    return JiaYuanDepthTool::GetDepth(Number::ToInt(cell.x), Number::ToInt(cell.y), JiaYuanDepthTool::COLUMN_STEP,
                                      stage->width, walkingLayer);
}

Vector2 JiaYuanHeroWalkController::FindTarget(Vector2 cell) {
    std::vector<Vector2> free;
    for (const Vector2& direction : directions)
        if (Vector2 next = cell + direction; next.x >= 0 && next.y >= 0 && IsFree(next) && canPos->Contains(next))
            free.push_back(next);
    return free.empty() ? nowhere : free[Random::Int(0, static_cast<int>(free.size()))];
}

void JiaYuanHeroWalkController::ScheduleStep(int hero) {
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &JiaYuanHeroWalkController::Step),
                                          walkDelta + Random::Float(0, walkDelta), hero, GetNode());
}

/// On his way a hero is drawn at the nearer of the two cells. One who is boxed in stays until the next `InitWalk`.
void JiaYuanHeroWalkController::Step(Value hero) {
    int index = hero.Get<int>();
    if (index >= heroPoses->Count()) return;  // due in the frame of an `InitWalk` that found no room
    Vector2 from = heroPoses->At(index), to = FindTarget(from);
    if (to == nowhere) return;
    Ref<JiaYuanHeroCell> walker = heros->At(index);
    walker->ChangeDepth(std::max(DepthOf(from), DepthOf(to)));
    walker->Move(MiddleOf(to), Bind(walker.Get(), &JiaYuanHeroCell::ChangeDepth), DepthOf(to));
    // Claims the target at the start of the walk, so no one else picks it, and gives up the old
    // cell at once.
    heroPoses->At(index) = to;
    // The rest counts from the start of this walk, not from the arrival.
    ScheduleStep(index);
}
