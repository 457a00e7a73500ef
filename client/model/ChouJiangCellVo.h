#pragma once

#include "engine/prelude.h"

/// When the next recruit is free.
class ChouJiangCellVo : public Object {
public:
    KEY("tenRmbExp") int tenRmbExp = 0;  // 0: the player never pulled ten at once
    KEY("oneRmbTime") int64_t oneRmbTime = 0;
    bool tip = false;  // it was free when the server told

    /// Message 1035.
    void Update(Ref<Json> message);
};

/// Several of them, for scripts.
class ChouJiangModel : public Object {
public:
    KEY("chouJiang") RefList<ChouJiangCellVo> cells = NewList();

    READS_KEYS void Update(Ref<Json> message);
};
