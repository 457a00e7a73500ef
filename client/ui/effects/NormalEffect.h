#pragma once

#include "engine/prelude.h"

/// Making one shows a hero's effect below `parent`. A render queue and a depth above 0 place it in the screen's order.
class NormalEffect : public Object {
public:
    NormalEffect(std::string name, Ref<Node> parent, float x, float y, float scale, int renderQueue, int depth);
};
