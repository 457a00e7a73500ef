#pragma once

#include "engine/prelude.h"

/// The rewards for a newcomer's levels that were claimed.
class XingShouJingYanModel : public Object {
public:
    KEY("ids") Ref<List<int>> hadGetRewards = NewList();

    /// Message 1109.
    READS_KEYS void Update(Ref<Json> message);
};
