#include "client/config/StaticMiaoShuPool.h"

Ref<StaticMiaoShuVo> StaticMiaoShuPool::GetStaticDataVo(int level) {
    return datapool->Find(
        [&](const auto& section) { return section->startLevel <= level && level <= section->endLevel; });
}

Ref<List<Ref<StaticMiaoShuVo>>> StaticMiaoShuPool::GetStaticDataVoArrByCharpter(int charpterId) {
    return All(&StaticMiaoShuVo::charpterId, charpterId);
}

Ref<List<Ref<StaticMiaoShuVo>>> StaticMiaoShuPool::GetStaticDataVoArr(int level) {
    Ref<List<Ref<StaticMiaoShuVo>>> sections = New<List<Ref<StaticMiaoShuVo>>>();
    for (const auto& section : *datapool)
        if (section->startLevel <= level) sections->Add(section);
    return sections;
}
