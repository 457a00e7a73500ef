#pragma once

#include "engine/prelude.h"

class AttributeVo;

/// A seat of the collection hall.
class TuJianGuanCell : public Component {
public:
    /// The name of an attribute's sprite; the prefix alone for a kind that has none.
    static std::string GetAttribute(Ref<AttributeVo> att, std::string prefix);
};
