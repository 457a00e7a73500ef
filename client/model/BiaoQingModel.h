#pragma once

#include "engine/prelude.h"

/// The emojis that the player may use.
class BiaoQingModel : public Object {
public:
    KEY("a", Refill) Ref<List<int>> jieSuoList = NewList();

    READS_KEYS void Update(Ref<Json> message);
};
