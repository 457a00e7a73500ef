#include "client/config/StaticHelpPool.h"

Ref<List<Ref<StaticHelpVo>>> StaticHelpPool::GetStaticDataVo(int helpType) {
    return All(&StaticHelpVo::helpType, helpType);
}
