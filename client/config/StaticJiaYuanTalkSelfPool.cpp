/*
 * Finds a hero's lines for being alone by hero id.
 */
#include "client/config/StaticJiaYuanTalkSelfPool.h"

Ref<StaticJiaYuanTalkSelfVo> StaticJiaYuanTalkSelfPool::GetStaticDataVo(int heroid) {
    return First(&StaticJiaYuanTalkSelfVo::heroid, heroid);
}
