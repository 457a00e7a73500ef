#pragma once

#include "client/config/StaticPool.h"

/// When a feature opens.
class StaticSystemOpenVo : public Object {
public:
    COLUMN(0) int panelId = 0;     // -2 for what has a gate of its own: the row only names the next goal
    COLUMN(1) int zhuansheng = 0;  // rebirths needed
    COLUMN(2) int openLevel = 0;   // the stage that opens it
    COLUMN(3) std::string desc;
};

/// The gates of the features.
class StaticSystemOpenPool : public TablePool<StaticSystemOpenVo> {
public:
    Ref<StaticSystemOpenVo> GetStaticDataVo(int panelId);
    /// The next feature to open: the first of the table that needs at least this stage.
    Ref<StaticSystemOpenVo> GetStaticDataVoByLevel(int level);
};
