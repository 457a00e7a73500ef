#pragma once

#include "engine/prelude.h"

/// Something that may drop.
class DropItemVo : public Object {
public:
    int itemType = 0;
    int itemId = 0;
    int itemNum = 0;
    int rand = 0;  // its chance
};
