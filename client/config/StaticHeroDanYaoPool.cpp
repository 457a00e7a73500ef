#include "client/config/StaticHeroDanYaoPool.h"

#include "client/model/DataPool.h"
#include "client/model/ZhuanShenModel.h"

Ref<StaticHeroDanYaoVo> StaticHeroDanYaoPool::GetStaticDataVo(int level) {
    int zhuanshen = DataPool::instance->zhuanShenModel->zhuanshen;
    return First(&StaticHeroDanYaoVo::level, level, &StaticHeroDanYaoVo::zhuanshen, zhuanshen);
}
