/*
 * Finds a feature's gate by panel, or the next gate for a stage.
 */
#include "client/config/StaticSystemOpenPool.h"

Ref<StaticSystemOpenVo> StaticSystemOpenPool::GetStaticDataVo(int panelId) {
    return First(&StaticSystemOpenVo::panelId, panelId);
}

// The table's order decides: with gates at 10, 20 and 30 in that order, both 15 and 20 give the
// gate at 20.
Ref<StaticSystemOpenVo> StaticSystemOpenPool::GetStaticDataVoByLevel(int level) {
    return datapool->Find([&](const auto& gate) { return gate->openLevel >= level; });
}
