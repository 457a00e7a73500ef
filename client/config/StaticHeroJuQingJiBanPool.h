#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// What a hero tells at a bond level, with a question at the end.
class StaticHeroJuQingJiBanVo : public Object {
public:
    COLUMN(0) int id = 0;  // the hero's template
    COLUMN(1) int jibanIndex = 0;
    COLUMN(2, Cell::Escaped{","}) std::string juqing;
    COLUMN(3, Cell::Escaped{","}) std::string answer1;
    COLUMN(4, Cell::Escaped{","}) std::string answer2;
    COLUMN(5, Cell::Escaped{","}) std::string reward1;
    COLUMN(6, Cell::Escaped{","}) std::string reward2;
    COLUMN(7, Cell::Escaped{","}) std::string juqing2;  // after the answer
    /// What the hero says on an expedition: a key and one or two lines, joined by "|".
    COLUMN(8, StaticHeroJuQingJiBanVo::Talks) Ref<List<std::string>> talks;
    int trueAnswer = 2;  // the one that brings 100

    void AfterRead();

private:
    NOT_FOR_SCRIPTS static void Talks(const Cells& in, int column, Ref<List<std::string>>& field);
};

/// The bond stories.
class StaticHeroJuQingJiBanPool : public TablePool<StaticHeroJuQingJiBanVo> {
public:
    Ref<StaticHeroJuQingJiBanVo> GetStaticDataVo(int id, int index);
};
