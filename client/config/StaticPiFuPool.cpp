#include "client/config/StaticPiFuPool.h"

Ref<StaticPiFuVo> StaticPiFuPool::GetStaticDataVo(int id, int heroId) {
    return First(&StaticPiFuVo::heroId, heroId, &StaticPiFuVo::pifuId, id);
}

Ref<StaticPiFuVo> StaticPiFuPool::GetStaticDataVoByTemplateId(int id) { return First(&StaticPiFuVo::templateId, id); }

Ref<List<Ref<StaticPiFuVo>>> StaticPiFuPool::GetStaticDataVoArr(int heroId) {
    return All(&StaticPiFuVo::heroId, heroId);
}
