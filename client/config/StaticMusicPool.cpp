/*
 * Finds a piece by id, or lists those marked for the play list in table order.
 */
#include "client/config/StaticMusicPool.h"

Ref<StaticMusicVo> StaticMusicPool::GetStaticDataVo(int id) { return First(&StaticMusicVo::id, id); }

RefList<StaticMusicVo> StaticMusicPool::GetPlayList() { return All(&StaticMusicVo::inPlayList, true); }
