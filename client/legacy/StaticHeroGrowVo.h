/*
 * Describes a table row through the column number at each field. Four kinds of gear take two
 * columns each, one split into id and count and the next with an attribute list. The fields depend
 * on these numbers, so a column inserted in the table shifts all those after it.
 */
#pragma once

#include "client/config/CellForms.h"

// Declared only, since the row merely keeps references to it.
class StaticAttributeListVo;

/// A stage of a hero's growth with the gear that it asks for. No table holds it; scripts may.
class StaticHeroGrowVo : public Object {
public:
    COLUMN(0) int jieduan = 0;
    COLUMN(1) int needlevel = 0;
    COLUMN(2) int soldier = 0;
    // Both fields read column 3, each taking its own part of the cell.
    COLUMN(3, Cell::Part{0}) int wuqiId = 0;
    COLUMN(3, Cell::Part{1}) int wuqiNum = 0;
    COLUMN(4, Cell::AttributeList) Ref<StaticAttributeListVo> wuqiAttribute;
    COLUMN(5, Cell::Part{0}) int kaijiaId = 0;
    COLUMN(5, Cell::Part{1}) int kaijiaNum = 0;
    COLUMN(6, Cell::AttributeList) Ref<StaticAttributeListVo> kaijiaAttribute;
    COLUMN(7, Cell::Part{0}) int xieziId = 0;
    COLUMN(7, Cell::Part{1}) int xieziNum = 0;
    COLUMN(8, Cell::AttributeList) Ref<StaticAttributeListVo> xieziAttribute;
    COLUMN(9, Cell::Part{0}) int toukuiId = 0;
    COLUMN(9, Cell::Part{1}) int toukuiNum = 0;
    COLUMN(10, Cell::AttributeList) Ref<StaticAttributeListVo> toukuiAttribute;
    COLUMN(11, Cell::AttributeList) Ref<StaticAttributeListVo> growAttribute;
};
