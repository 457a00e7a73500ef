#pragma once

#include "engine/prelude.h"

/// One effect of a skill: its type and its values, which the descriptions show by position.
class SkillEffectVo : public Object {
public:
    SkillEffectVo() = default;
    /// From the fields of one entry.
    explicit SkillEffectVo(Ref<List<std::string>> fields);

    int eftType = 0;
    Ref<List<float>> param = NewList();  // the type first, then the values
    float lastOne = 0;
};
