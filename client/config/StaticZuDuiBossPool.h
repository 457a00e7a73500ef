#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class AttributeVo;

/// A boss that a team fights together.
class StaticZuDuiBossVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int templateId = 0;  // the hero whose name, figure and camp it has
    COLUMN(2) int hp = 0;
    COLUMN(3) std::string drop;
    COLUMN(4) int equipDropNum = 0;
    COLUMN(5, Cell::Attribute) Ref<AttributeVo> att;
};

/// The team bosses.
class StaticZuDuiBossPool : public TablePool<StaticZuDuiBossVo> {
public:
    Ref<StaticZuDuiBossVo> GetStaticDataVo(int id);
};
