#include "client/config/StaticJiaYuanMapPool.h"

Ref<List<Ref<StaticJiaYuanMapVo>>> StaticJiaYuanMapPool::GetStaticDataVosByType(int type) {
    return All(&StaticJiaYuanMapVo::type, type);
}
