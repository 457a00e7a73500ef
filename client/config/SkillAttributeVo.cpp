/*
 * Turns the text fields of one entry into numbers, purely by position.
 */
#include "client/config/SkillAttributeVo.h"

SkillAttributeVo::SkillAttributeVo(Ref<List<std::string>> fields) {
    // Positions 0 to 2 are read unconditionally, so the caller must pass at least three fields.
    type = Number::ParseInt(fields->At(0));
    startValue = Number::ParseFloat(fields->At(1));
    growValue = Number::ParseFloat(fields->At(2));
}
