#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class AttributeVo;

/// The four assist slots of a hero: what they give, which tasks open them, and whom they favour.
class StaticZhuZhanVo : public Object {
public:
    COLUMN(0) int templateId = 0;
    // The tasks that open slots 2, 3 and 4.
    COLUMN(1) int taskid1 = 0;
    COLUMN(2) int taskid2 = 0;
    COLUMN(3) int taskid3 = 0;
    // The bonuses of slots 1 to 4.
    COLUMN(4, Cell::AllAttributes) RefList<AttributeVo> att0;
    COLUMN(5, Cell::AllAttributes) RefList<AttributeVo> att1;
    COLUMN(6, Cell::AllAttributes) RefList<AttributeVo> att2;
    COLUMN(7, Cell::AllAttributes) RefList<AttributeVo> att3;
    COLUMN(8, Cell::Items{'#', Cell::Empty::Skip}) Ref<List<int>> zhuanshuID;  // the exclusive hero of each slot
    // How many percent of the bonus an exclusive hero yields, or any other of quality 6 or 5.
    COLUMN(9) int zhuanshuPercent = 0;
    COLUMN(10) int sssPercent = 0;
    COLUMN(11) int ssPercent = 0;
    // More percent while 2, 3 or 4 slots hold their exclusive heroes.
    COLUMN(12) int addPercent_ex2 = 0;
    COLUMN(13) int addPercent_ex3 = 0;
    COLUMN(14) int addPercent_ex4 = 0;

    /// The bonus of a slot, counted from 1.
    RefList<AttributeVo> GetAttByPos(int pos);
    /// The percent that so many exclusive heroes add.
    int GetEXAdd(int num);
};

/// The assist slots of all heroes that have them.
class StaticZhuZhanPool : public TablePool<StaticZhuZhanVo> {
public:
    Ref<StaticZhuZhanVo> GetStaticDataVo(int templateId);
};
