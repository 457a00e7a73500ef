/*
 * Finds the row of an artifact's level and turns its attribute values into text for display.
 */
#include "client/config/StaticShenQiLevelPool.h"

#include "client/core/constants/AttributeDefine.h"

std::string StaticShenQiLevelVo::GetAttByType(int type) {
    switch (type) {
        case AttributeDefine::hp: return Number::ToText(shengming);
        // The constants and fields are named differently: `skilllevel` shows `fagong`, while
        // `skill_defence` shows `fafang`.
        case AttributeDefine::skilllevel: return Number::ToText(fagong);
        case AttributeDefine::defence: return Number::ToText(wufang);
        case AttributeDefine::attack: return Number::ToText(wugong);
        case AttributeDefine::skill_defence: return Number::ToText(fafang);
        // The value is a percentage already, so it only gets the sign, without a factor.
        case AttributeDefine::cri_kang: return Number::ToText(kangbao) + "%";
        default: return "";
    }
}

Ref<StaticShenQiLevelVo> StaticShenQiLevelPool::GetStaticDataVo(int level) {
    return First(&StaticShenQiLevelVo::level, level);
}
