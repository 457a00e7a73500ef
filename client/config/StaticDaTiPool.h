#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// The rules of the quiz.
class StaticDaTiVo : public Object {
public:
    // What one more attempt costs, by currency.
    COLUMN(0) int goldNum = 0;
    COLUMN(1) int caoyaoNum = 0;
    COLUMN(2) int wujinbiNum = 0;
    COLUMN(3) int jingjibiNum = 0;
    COLUMN(4) int jiBanNum = 0;
    COLUMN(5) std::string rightReward;
    COLUMN(6) std::string wrongReward;
    COLUMN(7) int freeTime = 0;
    COLUMN(8) int buyTime = 0;
    // Five chests: the score that opens each, and its reward.
    COLUMN(9, Cell::Part{0, '#'}) int jifen1 = 0;
    COLUMN(9, Cell::Part{1, '#'}) std::string jifenReward1;
    COLUMN(10, Cell::Part{0, '#'}) int jifen2 = 0;
    COLUMN(10, Cell::Part{1, '#'}) std::string jifenReward2;
    COLUMN(11, Cell::Part{0, '#'}) int jifen3 = 0;
    COLUMN(11, Cell::Part{1, '#'}) std::string jifenReward3;
    COLUMN(12, Cell::Part{0, '#'}) int jifen4 = 0;
    COLUMN(12, Cell::Part{1, '#'}) std::string jifenReward4;
    COLUMN(13, Cell::Part{0, '#'}) int jifen5 = 0;
    COLUMN(13, Cell::Part{1, '#'}) std::string jifenReward5;
};

/// The quiz; only its first row counts.
class StaticDaTiPool : public TablePool<StaticDaTiVo> {
public:
    Ref<StaticDaTiVo> GetStaticDataVo();
};
