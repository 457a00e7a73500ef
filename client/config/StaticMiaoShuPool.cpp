/*
 * Maps stages to story sections: the one around a stage, those of a chapter, or those already
 * begun.
 */
#include "client/config/StaticMiaoShuPool.h"

Ref<StaticMiaoShuVo> StaticMiaoShuPool::GetStaticDataVo(int level) {
    // Both ends count: a section from 5 to 9 holds stage 5 and stage 9.
    return datapool->Find(
        [&](const auto& section) { return section->startLevel <= level && level <= section->endLevel; });
}

RefList<StaticMiaoShuVo> StaticMiaoShuPool::GetStaticDataVoArrByCharpter(int charpterId) {
    return All(&StaticMiaoShuVo::charpterId, charpterId);
}

RefList<StaticMiaoShuVo> StaticMiaoShuPool::GetStaticDataVoArr(int level) {
    RefList<StaticMiaoShuVo> sections = NewList();
    // Only the start matters here: at stage 7 a section from 5 to 9 is included.
    for (const auto& section : *datapool)
        if (section->startLevel <= level) sections->Add(section);
    return sections;
}
