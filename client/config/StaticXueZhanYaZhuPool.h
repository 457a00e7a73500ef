#pragma once

#include "client/config/StaticPool.h"

/// The stakes on a match in the knockout of the blood war.
class StaticXueZhanYaZhuVo : public Object {
public:
    COLUMN(0) int rank = 0;  // the match
    COLUMN(1) std::string reward;
    COLUMN(2) int price1 = 0;
    COLUMN(3) int price2 = 0;
    COLUMN(4) int price3 = 0;
    COLUMN(5) int price4 = 0;
    COLUMN(6) int price5 = 0;
};

/// The bets of the blood war.
class StaticXueZhanYaZhuPool : public TablePool<StaticXueZhanYaZhuVo> {
public:
    Ref<StaticXueZhanYaZhuVo> GetStaticDataVo(int id);
};
