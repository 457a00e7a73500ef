#pragma once

#include "engine/prelude.h"

/// The synthesis of heroes; all ids are hero templates.
class HeroHeChengModel : public Object {
public:
    KEY("heroIds") Ref<List<int>> heroIds = NewList();        // the result stands first
    KEY("lishiHeros") Ref<List<int>> lishiHeros = NewList();  // made before
    KEY("exp") int exp = 0;

    /// Message 1074.
    READS_KEYS void Update(Ref<Json> message);
};
