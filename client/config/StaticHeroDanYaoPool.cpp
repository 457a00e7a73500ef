/*
 * Finds elixir limits by hero level together with the player's current rebirths.
 */
#include "client/config/StaticHeroDanYaoPool.h"

#include "client/model/DataPool.h"
#include "client/model/ZhuanShenModel.h"
#include "client/prelude.h"

// Rebirths are read on every call, so the same level can give another row after a rebirth.
Ref<StaticHeroDanYaoVo> StaticHeroDanYaoPool::GetStaticDataVo(int level) {
    int zhuanshen = Data().zhuanShenModel->zhuanshen;
    return First(&StaticHeroDanYaoVo::level, level, &StaticHeroDanYaoVo::zhuanshen, zhuanshen);
}
