/*
 * Selects event reward lines by type and then by `week`, which each search reads differently: as
 * an exact match with 0 as a wildcard, as a lower bound, or as an amount that a payment has
 * reached. The recharge search also relies on the lines of a tier having consecutive ids.
 */
#include "client/config/StaticActivePool.h"

namespace {
constexpr int Recharge = 7;

/// The first line of a tier; each has 15.
int FirstOfTier(int dangci) { return 15 * dangci + 5986; }
}

Ref<StaticActiveVo> StaticActivePool::GetStaticDataVoById(int id) { return First(&StaticActiveVo::id, id); }

RefList<StaticActiveVo> StaticActivePool::GetStaticDataVoByType(int activeType) {
    return All(&StaticActiveVo::activeType, activeType);
}

RefList<StaticActiveVo> StaticActivePool::GetStaticDataVo(int activeType, int week) {
    RefList<StaticActiveVo> found = NewList();
    for (auto& row : *GetStaticDataVoByType(activeType))
        if (row->week == week || row->week == 0) found->Add(row);
    return found;
}

RefList<StaticActiveVo> StaticActivePool::GetStaticQianDaoVo(int activeType, int day) {
    RefList<StaticActiveVo> found = NewList();
    for (auto& row : *GetStaticDataVoByType(activeType))
        if (row->week >= day) found->Add(row);
    return found;
}

RefList<StaticActiveVo> StaticActivePool::GetStaticLeiChongVo(int pay, int dangci) {
    RefList<StaticActiveVo> shown = NewList();
    // Tier 0 gives an empty list rather than null.
    if (dangci == 0) return shown;
    for (auto& row : *All(&StaticActiveVo::activeType, Recharge, &StaticActiveVo::dangci, dangci))
        if (row->week <= pay) shown->Add(row);
    if (shown->IsEmpty()) {
        // Nothing is reached yet, so the tier's first three lines are looked up by id. Tier 1
        // starts at 15 * 1 + 5986 = 6001, which gives 6001 to 6003.
        for (int i = 0; i < 3; ++i)
            if (Ref<StaticActiveVo> row = GetStaticDataVoById(FirstOfTier(dangci) + i)) shown->Add(row);
        return shown;
    }
    // This is the furthest line reached only as long as the table lists a tier's lines by rising
    // amount.
    int reached = shown->Last()->id;
    // Up to two further lines are added as the next goals. The tier is compared because ids run
    // on: after 6015, the last of tier 1, comes 6016, the first of tier 2.
    for (int id : {reached + 1, reached + 2}) {
        Ref<StaticActiveVo> next = GetStaticDataVoById(id);
        if (next && next->dangci == dangci) shown->Add(next);
    }
    return shown;
}
