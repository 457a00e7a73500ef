/*
 * Finds emotes by id, chat text or tab, and reads an emote's height only when its width is given.
 */
#include "client/config/StaticBiaoQingPool.h"

void StaticBiaoQingVo::ReadHeight(const Cells& in, int column, int& field) {
    // Called for column 6, so the test looks at column 5, the width; without it the height stays
    // 0.
    if (in.Has(column - 1)) in.Read(column, field);
}

Ref<StaticBiaoQingVo> StaticBiaoQingPool::GetStaticDataVoById(int id) { return First(&StaticBiaoQingVo::id, id); }

Ref<StaticBiaoQingVo> StaticBiaoQingPool::GetStaticDataVoByChatString(std::string chatString) {
    return First(&StaticBiaoQingVo::chatString, chatString);
}

RefList<StaticBiaoQingVo> StaticBiaoQingPool::GetStaticDataVoByType(int type) {
    return All(&StaticBiaoQingVo::type, type);
}
