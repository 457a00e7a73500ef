/*
 * Turns the prerequisite text of each talent into two parallel lists after its row is read, and
 * finds talents by id, unlocked skill or page.
 */
#include "client/config/StaticTianFuPool.h"

void StaticHeroTianFuVo::AfterRead() {
    std::string_view first = std::string_view(qianzStr).substr(0, qianzStr.find('#'));
    // Only the first piece is tested; either marker leaves both lists empty, which means no
    // prerequisites.
    if (first == "0|0" || first == "-1|-1") return;
    Cell::ForPieces(qianzStr, '#', [&](std::string_view needed) {
        // Id and level are added in step, so one index serves both lists: "5|3#7|1" gives ids 5, 7
        // and levels 3, 1.
        qianzId->Add(Number::ParseInt(Cell::PieceOf(needed, 0)));
        qianzLevel->Add(Number::ParseInt(Cell::PieceOf(needed, 1)));
    });
}

Ref<StaticHeroTianFuVo> StaticTianFuPool::GetStaticDataVo(int id) { return First(&StaticHeroTianFuVo::id, id); }

Ref<StaticHeroTianFuVo> StaticTianFuPool::GetStaticDataVoBySkillId(int id) {
    return First(&StaticHeroTianFuVo::openSkillId, id);
}

// Only the exact text "-1|-1" hides a talent; one with "0|0" has no prerequisites but is still
// listed.
RefList<StaticHeroTianFuVo> StaticTianFuPool::GetStaticDataVoByType(int type) {
    RefList<StaticHeroTianFuVo> shown = NewList();
    for (auto& row : *All(&StaticHeroTianFuVo::type, type))
        if (row->qianzStr != "-1|-1") shown->Add(row);
    return shown;
}
