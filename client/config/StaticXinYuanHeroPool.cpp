/*
 * Collects the distinct hero ids of all rounds while the rows are being read, so that asking for
 * them needs no search.
 */
#include "client/config/StaticXinYuanHeroPool.h"

void StaticXinYuanHeroPool::AddRow(const Cells& cells) {
    TablePool::AddRow(cells);
    // The base call has just appended this row, so it must come first.
    Ref<StaticXinYuanHeroVo> row = datapool->Last();
    // Rounds with heroes 1, 2, 3 and 2, 3, 4 give the list 1, 2, 3, 4, in order of first
    // appearance.
    for (int id : {row->heroId0, row->heroId1, row->heroId2})
        if (!heroIds->Contains(id)) heroIds->Add(id);
}

Ref<StaticXinYuanHeroVo> StaticXinYuanHeroPool::GetStaticDataVo(int id) { return First(&StaticXinYuanHeroVo::id, id); }

Ref<List<int>> StaticXinYuanHeroPool::GetXinYuanHeroIds() { return heroIds; }
