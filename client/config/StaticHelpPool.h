#pragma once

#include "client/config/StaticPool.h"

/// A help text.
class StaticHelpVo : public Object {
public:
    COLUMN(0) int helpType = 0;
    COLUMN(1) int systemId = 0;
    COLUMN(2) std::string systemName;
    COLUMN(3) std::string desc;
    COLUMN(4) std::string icon;
};

/// The help texts. No file fills the table.
class StaticHelpPool : public TablePool<StaticHelpVo> {
public:
    RefList<StaticHelpVo> GetStaticDataVo(int helpType);
};
