/*
 * Collects the help texts that share a help type, in a list.
 */
#include "client/config/StaticHelpPool.h"

RefList<StaticHelpVo> StaticHelpPool::GetStaticDataVo(int helpType) { return All(&StaticHelpVo::helpType, helpType); }
