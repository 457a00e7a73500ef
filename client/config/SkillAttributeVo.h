#pragma once

#include "engine/prelude.h"

/// An attribute that a skill, a talent, an artifact or a figure gives, growing with the level.
class SkillAttributeVo : public Object {
public:
    SkillAttributeVo() = default;
    /// From the three fields of one entry.
    explicit SkillAttributeVo(Ref<List<std::string>> fields);

    int type = 0;
    float startValue = 0;
    float growValue = 0;
};
