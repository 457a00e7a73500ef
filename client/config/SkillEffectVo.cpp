/*
 * Parses one effect entry into numbers, keeping the type both by itself and at the head of the
 * value list.
 */
#include "client/config/SkillEffectVo.h"

SkillEffectVo::SkillEffectVo(Ref<List<std::string>> fields) {
    eftType = Number::ParseInt(fields->At(0));
    param->Add(static_cast<float>(eftType));
    for (int i = 1; i < fields->Count(); ++i) param->Add(Number::ParseFloat(fields->At(i)));
    // For fields 5, 10, 20 this is 20; an entry with only a type gives the type itself.
    lastOne = param->Last();
}
