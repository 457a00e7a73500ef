#pragma once

#include "engine/prelude.h"

/// An attribute of equipment. No table holds it; scripts may.
class StaticEquipAttributeVo : public Object {
public:
    StaticEquipAttributeVo() = default;
    /// From "kind|value".
    explicit StaticEquipAttributeVo(std::string text);

    int type = 0;
    int value = 0;
};

/// The same with what strengthening does to it.
class StaticEquipStrengVo : public StaticEquipAttributeVo {
public:
    StaticEquipStrengVo() = default;
    /// From "kind|value|logic|amount".
    explicit StaticEquipStrengVo(std::string text);

    int logic = 0;
    float logicValue = 0;
};
