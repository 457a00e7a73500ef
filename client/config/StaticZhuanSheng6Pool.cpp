/*
 * Finds a mastery row by the hero it belongs to.
 */
#include "client/config/StaticZhuanSheng6Pool.h"

Ref<StaticZhuanSheng6Vo> StaticZhuanSheng6Pool::GetStaticDataVo(int heroTempelateId) {
    return First(&StaticZhuanSheng6Vo::heroTempelateId, heroTempelateId);
}
