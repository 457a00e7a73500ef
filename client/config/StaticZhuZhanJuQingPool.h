#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// What a hero and an assisting hero say to each other, in turns; the assisted one begins.
class TalkVo : public Object {
public:
    int templateId = 0;  // the assisting hero
    Ref<List<std::string>> talks = NewList();
};

/// The banter of one assisted hero.
class StaticZhuZhanJuQingVo : public Object {
public:
    COLUMN(0) int templateId = 0;
    COLUMN(1, StaticZhuZhanJuQingVo::ReadTalks) RefList<TalkVo> juqings;

    /// Pairs of an assisting hero and the lines, to the end of the row.
    NOT_FOR_SCRIPTS static void ReadTalks(const Cells& in, int column, RefList<TalkVo>& field);
};

/// The banter when a hero takes an assist slot.
class StaticZhuZhanJuQingPool : public TablePool<StaticZhuZhanJuQingVo> {
public:
    Ref<StaticZhuZhanJuQingVo> GetStaticDataVo(int templateId);
};
