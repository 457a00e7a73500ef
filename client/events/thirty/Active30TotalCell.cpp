/*
 * Gathers related task rows into groups and answers for each group how far it is, what can be
 * claimed and what its row should say. Group goes through the rows once, finds a match with
 * CheckVo and extends it with AddVo. The group stores no progress: each question asks
 * DayTask::OfThirtyDays again.
 */
#include "client/events/thirty/Active30TotalCell.h"

#include "client/config/StaticActive15Pool.h"
#include "client/events/days/DayTask.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/Active30Model.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"

namespace {
int QualityOf(const Ref<StaticActive15Vo>& row) { return HeroLook::ColorOf(row->param1); }
}

RefList<Active30TotalCell> Active30TotalCell::Group(RefList<StaticActive15Vo> rows) {
    RefList<Active30TotalCell> groups = NewList();
    for (const Ref<StaticActive15Vo>& row : *rows) {
        // Groups stand in the order of their first rows, and rows keep their own order within a
        // group.
        Ref<Active30TotalCell> group = groups->Find([&](const auto& other) { return other->CheckVo(row); });
        if (!group) groups->Add(group = New<Active30TotalCell>());
        group->AddVo(row);
    }
    return groups;
}

bool Active30TotalCell::IsAboutHeroes() { return type >= OwnHero && type <= Grade; }

bool Active30TotalCell::CheckVo(Ref<StaticActive15Vo> row) {
    // Hero tasks must also share quality and target, so Grade rows of quality 4 with targets 3 and
    // 5 form two groups. Other tasks are grouped by type alone.
    return row->activeType == type && (!IsAboutHeroes() || (QualityOf(row) == color && row->targetNum == targetNum));
}

void Active30TotalCell::AddVo(Ref<StaticActive15Vo> row) {
    // The first row sets the key that CheckVo compares, so a new group must get its row before the
    // next search.
    if (active15Vos->IsEmpty()) {
        type = row->activeType;
        targetNum = row->targetNum;
        color = QualityOf(row);
        jifen = row->jifen;
    }
    active15Vos->Add(row);
}

Ref<StaticActive15Vo> Active30TotalCell::GetCurrentVo() {
    auto open = active15Vos->Find([](const auto& row) { return !DayTask::OfThirtyDays(row)->claimed; });
    // With all claimed, the last row stays current. The group must hold at least one row.
    return open ? open : active15Vos->Last();
}

Ref<List<int>> Active30TotalCell::GetProgress() {
    constexpr int Unknown = 9999;
    int claimed = 0, reached = 0;
    for (const Ref<StaticActive15Vo>& row : *active15Vos) {
        Ref<DayTask> task = DayTask::OfThirtyDays(row);
        // One unknown task makes the whole group unknown: 9999 claimed against 0 reached cannot
        // pass for claimable.
        if (!task->known) return New<List<int>>(std::initializer_list<int>{Unknown, 0});
        claimed += task->claimed;
        reached += task->Reached();
    }
    return New<List<int>>(std::initializer_list<int>{claimed, reached});
}

int Active30TotalCell::GetLingQuId() {
    for (const Ref<StaticActive15Vo>& row : *active15Vos) {
        Ref<DayTask> task = DayTask::OfThirtyDays(row);
        if (!task->known) break;
        // The earliest open reward goes first, so a group with two of them takes two claims. An
        // unknown task ends the search with -1.
        if (task->Reached() && !task->claimed) return task->id;
    }
    return -1;
}

std::string Active30TotalCell::GetDesc() {
    constexpr int QualityS = 4, QualitySSS = 6;
    if (active15Vos->IsEmpty()) return "";
    if (!IsAboutHeroes()) return GetCurrentVo()->desc;
    const std::string goal = type == SixStars ? Tr("fenhang0320") : type == Grade ? HeroLook::GradeText(targetNum) : "";
    const std::string text = Text::Replace(Tr("fenhang0312"), "^3", goal);
    if (color < QualityS || color > QualitySSS) return text;
    // Quality 4 gives S, quality 5 gives 5 - 4 + 1 = 2 letters, SS, and quality 6 gives SSS.
    return Text::Replace(text, "^2", std::string(color - QualityS + 1, 'S'));
}

std::string Active30TotalCell::GetReward() {
    constexpr float LastDay = 30;
    if (active15Vos->IsEmpty()) return "";
    Ref<StaticActive15Vo> first = active15Vos->First();
    // The first row speaks for the group. An OverDay of 30 still gives the normal reward; above
    // that the first entry of reward2 counts, or nothing if there is none.
    if (Data().active30Model->OverDay() <= LastDay) return first->reward;
    return first->reward2->IsEmpty() ? "" : first->reward2->First();
}
