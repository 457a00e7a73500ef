#pragma once

#include "engine/prelude.h"

/// One kind of attribute, as `AttributeDefine` lists them, and its amount.
class AttributeVo : public Object {
public:
    KEY("l") int attLogic = 0;
    KEY("v") double attValue = 0;

    READS_KEYS void Update(Ref<Json> message);
    void ParseValue(int logic, float value);
};
