#pragma once

#include "client/config/StaticPool.h"

/// The three heroes that one round of the wishing event features.
class StaticXinYuanHeroVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int heroId0 = 0;
    COLUMN(2) int heroId1 = 0;
    COLUMN(3) int heroId2 = 0;
};

/// The rounds of the wishing event.
class StaticXinYuanHeroPool : public TablePool<StaticXinYuanHeroVo> {
public:
    Ref<List<int>> heroIds = NewList();  // of all rounds, each once

    Ref<StaticXinYuanHeroVo> GetStaticDataVo(int id);
    /// The pool's own list.
    Ref<List<int>> GetXinYuanHeroIds();

protected:
    NOT_FOR_SCRIPTS void AddRow(const Cells& cells) override;
};
