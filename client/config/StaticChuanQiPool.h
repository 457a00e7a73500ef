#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A level of the legends.
class StaticChuanQiVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(9) std::string levelName;
    COLUMN(10) std::string desc;
    COLUMN(11) int needTili = 0;
    COLUMN(12, Cell::IsOne) bool canPk = false;
    COLUMN(13) std::string dropDesc;
    COLUMN(14) int openLevel = 0;
};

/// The legends. No file fills it.
class StaticChuanQiPool : public TablePool<StaticChuanQiVo> {
public:
    Ref<StaticChuanQiVo> GetStaticDataVo(int id);
};
