#include "client/config/StaticShenQiLevelPool.h"

/// `type` is a kind of `AttributeDefine`.
std::string StaticShenQiLevelVo::GetAttByType(int type) {
    switch (type) {
        case 6: return Number::ToText(shengming);
        case 9: return Number::ToText(fagong);
        case 11: return Number::ToText(wufang);
        case 35: return Number::ToText(wugong);
        case 36: return Number::ToText(fafang);
        case 37: return Number::ToText(kangbao) + "%";
        default: return "";
    }
}

Ref<StaticShenQiLevelVo> StaticShenQiLevelPool::GetStaticDataVo(int level) {
    return First(&StaticShenQiLevelVo::level, level);
}
