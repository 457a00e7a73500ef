/*
 * Finds the band of ranks that contains a rank, both ends included; where bands overlap, the
 * earlier row wins.
 */
#include "client/config/StaticWeiMianZhanRankRewardPool.h"

Ref<StaticWeiMianZhanRankRewardVo> StaticWeiMianZhanRankRewardPool::GetStaticDataVo(int rank) {
    return datapool->Find([&](const Ref<StaticWeiMianZhanRankRewardVo>& band) {
        return band->rankStart <= rank && rank <= band->rankEnd;
    });
}
