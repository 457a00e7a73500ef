#include "client/config/StaticSkillPool.h"

#include "client/config/SkillEffectVo.h"

/// The effects that hit several times tell how often; the last one counts.
void StaticSkillVo::AfterRead() {
    static constexpr int hits[] = {2, 3, 4, 2, 3, 4};  // of effects 6 to 11
    for (const auto& effects : {toEnemyEftVo, toSelfEftVo})
        for (const auto& effect : *effects)
            if (effect->eftType >= 6 && effect->eftType <= 11) attackTime = hits[effect->eftType - 6];
}

Ref<StaticSkillVo> StaticSkillPool::GetStaticDataVo(int id) { return First(&StaticSkillVo::templateId, id); }
