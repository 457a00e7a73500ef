/*
 * Finds a refining slot by its id, or the first one that can take another piece.
 */
#include "client/model/LianZhiModel.h"

#include "client/model/DataPool.h"
#include "client/prelude.h"

Ref<LianZhiVo> LianZhiModel::GetLianZhi(int id) {
    return cells->Find([&](auto& slot) { return slot->id == id; });
}

int LianZhiModel::GetLianZhiNonePos(int itemId) {
    const int64_t joinTime = 10 * 60 * 1000;  // another piece joins only those that were put in just before
    const int most = 6;
    const int64_t now = Data().GetServerTime();
    // List order decides: an empty slot that comes earlier wins over a started one that could be
    // joined. A slot with 5 pieces started 9 minutes ago still takes one, at exactly 10 minutes no
    // more.
    Ref<LianZhiVo> slot = cells->Find([&](auto& held) {
        return held->itemId == 0 || (held->itemId == itemId && now - held->startTime < joinTime && held->num < most);
    });
    return slot ? slot->id : -1;
}
