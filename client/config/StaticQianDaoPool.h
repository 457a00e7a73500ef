#pragma once

#include "client/config/StaticPool.h"

/// The reward of one day of a month.
class StaticQianDaoRewardVo : public Object {
public:
    int day = 0;
    std::string reward;
};

/// The sign-in rewards of a month.
class StaticQianDaoVo : public Object {
public:
    COLUMN(0) int month = 0;
    COLUMN(1, StaticQianDaoVo::Days) RefList<StaticQianDaoRewardVo> rewards;

private:
    NOT_FOR_SCRIPTS static void Days(const Cells& in, int column, RefList<StaticQianDaoRewardVo>& field);
};

/// The monthly sign-in. No file fills the table.
class StaticQianDaoPool : public TablePool<StaticQianDaoVo> {
public:
    Ref<StaticQianDaoVo> GetStaticDataVo(int month);
};
