#include "client/config/StaticQianDaoPool.h"

/// A column for each day, to the end of the line.
void StaticQianDaoVo::Days(const Cells& in, int column, RefList<StaticQianDaoRewardVo>& field) {
    field = New<List<Ref<StaticQianDaoRewardVo>>>();
    for (int day = 1; in.Has(column); ++column, ++day) {
        Ref<StaticQianDaoRewardVo> reward = New<StaticQianDaoRewardVo>();
        reward->day = day;
        in.Read(column, reward->reward);
        field->Add(reward);
    }
}

Ref<StaticQianDaoVo> StaticQianDaoPool::GetStaticDataVo(int month) { return First(&StaticQianDaoVo::month, month); }
