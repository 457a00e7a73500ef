#pragma once

#include "client/config/StaticPool.h"

/// A cell of the home's map.
class StaticJiaYuanMapVo : public Object {
public:
    COLUMN(0) int type = 0;  // the layer
    COLUMN(1) int x = 0;
    COLUMN(2) int y = 0;
    COLUMN(3) int state = 0;         // 0: free
    COLUMN(4) int kuojianLevel = 0;  // the extension that adds the cell
};

/// The home's map.
class StaticJiaYuanMapPool : public TablePool<StaticJiaYuanMapVo> {
public:
    RefList<StaticJiaYuanMapVo> GetStaticDataVosByType(int type);
};
