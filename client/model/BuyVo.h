#pragma once

#include "engine/prelude.h"

/// How often stamina and gold were bought today.
class BuyVo : public Object {
public:
    KEY("buyTiLiTimes") int buyTiLiTimes = 0;
    KEY("buyGoldTimes") int buyGoldTimes = 0;

    /// Message 1021.
    READS_KEYS void Update(Ref<Json> message);
};
