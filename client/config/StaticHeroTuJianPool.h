#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class AttributeVo;

/// A group of the collection hall: six seats, each for one hero and with its own bonus.
class StaticHeroTuJianVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1, Cell::Attributes) RefList<AttributeVo> att1;
    COLUMN(2, Cell::Attributes) RefList<AttributeVo> att2;
    COLUMN(3, Cell::Attributes) RefList<AttributeVo> att3;
    COLUMN(4, Cell::Attributes) RefList<AttributeVo> att4;
    COLUMN(5, Cell::Attributes) RefList<AttributeVo> att5;
    COLUMN(6, Cell::Attributes) RefList<AttributeVo> att6;
    COLUMN(7) int heroId1 = 0;
    COLUMN(8) int heroId2 = 0;
    COLUMN(9) int heroId3 = 0;
    COLUMN(10) int heroId4 = 0;
    COLUMN(11) int heroId5 = 0;
    COLUMN(12) int heroId6 = 0;
    COLUMN(13) int kaicao4 = 0;
    COLUMN(14) int kaicao5 = 0;
    COLUMN(15) int kaicao6 = 0;
    COLUMN(16) std::string tujianname;
    // What an advanced group adds in percent with 2, 4 and 6 filled seats; the steps add up.
    COLUMN(17) OPTIONAL int fangda2 = 0;
    COLUMN(18) OPTIONAL int fangda4 = 0;
    COLUMN(19) OPTIONAL int fangda6 = 0;
    COLUMN(20, Cell::IsNot{"0"}) OPTIONAL bool ifGaoJi = false;
    COLUMN(21) OPTIONAL std::string icon;
};

/// The groups of the collection hall.
class StaticHeroTuJianPool : public TablePool<StaticHeroTuJianVo> {
public:
    Ref<StaticHeroTuJianVo> GetStaticDataVo(int id);
};
