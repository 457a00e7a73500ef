#pragma once

#include "engine/prelude.h"

/// An attribute in whole numbers.
class StaticAttributeVo : public Object {
public:
    StaticAttributeVo() = default;
    /// From "kind|value".
    explicit StaticAttributeVo(std::string text);

    int type = 0;
    int value = 0;
};

/// The attributes of one table cell.
class StaticAttributeListVo : public Object {
public:
    StaticAttributeListVo() = default;
    /// From "kind|value#kind|value".
    explicit StaticAttributeListVo(std::string text);

    RefList<StaticAttributeVo> list = NewList();
};
