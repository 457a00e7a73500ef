#pragma once

#include "engine/engine.h"

class ChangeRenderQ;

/// Draws an effect or a figure at a depth among the widgets of its panel.
class SelfRenderQueueSorter : public Component {
public:
    int depth = 0;
    Ref<ChangeRenderQ> changeRenderQ;

    int Depth() const { return depth; }
    void Depth(int depth);

    void OnStart() override;
};
