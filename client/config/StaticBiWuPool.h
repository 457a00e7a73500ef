#pragma once

#include "client/config/StaticPool.h"

/// Duel rewards by rank or by wins.
class StaticBiWuVo : public Object {
public:
    COLUMN(0) int rankOrWinTime = 0;
    COLUMN(1) std::string battleReward;
    COLUMN(2) std::string rankReward;
};

/// The duels. No file fills it.
class StaticBiWuPool : public TablePool<StaticBiWuVo> {
public:
    Ref<StaticBiWuVo> GetStaticDataVo(int id);
};
