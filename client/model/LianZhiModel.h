#pragma once

#include "engine/prelude.h"

/// One slot in which items are refined, two hours a piece.
class LianZhiVo : public Object {
public:
    KEY("id") int id = 0;
    KEY("itemId") int itemId = 0;  // 0: empty
    KEY("exp") int exp = 0;
    KEY("startTime") int64_t startTime = 0;
    KEY("num") int num = 0;
    bool tip = false;  // done and not claimed; the main screen watches the time

    READS_KEYS void Update(Ref<Json> message);
};

/// The refining slots.
class LianZhiModel : public Object {
public:
    KEY("lianzhis") RefList<LianZhiVo> cells = NewList();

    /// Message 1075.
    READS_KEYS void Update(Ref<Json> message);
    Ref<LianZhiVo> GetLianZhi(int id);
    /// The slot that takes one more of this item, or -1.
    int GetLianZhiNonePos(int itemId);
};
