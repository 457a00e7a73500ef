#pragma once

#include "engine/prelude.h"

/// A hero as other players' line-ups and icons show it.
class SimpleHeroVo : public Object {
public:
    KEY("templateId") int templateId = 0;
    int star = 0;
    int pinjie = 0;

    READS_KEYS void Update(Ref<Json> message);
};
