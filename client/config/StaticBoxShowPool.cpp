#include "client/config/StaticBoxShowPool.h"

Ref<List<Ref<StaticBoxShowVo>>> StaticBoxShowPool::GetStaticDataVo(int color) {
    return All(&StaticBoxShowVo::color, color);
}
