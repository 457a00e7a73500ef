#pragma once

#include "engine/draw/Canvas.h"

/// Takes what a panel draws without drawing it: that is the graphics chip's work.
class NoCanvas : public Canvas {
public:
    void Begin(const Color&) override {}
    void Clip(float, float, float, float) override {}
    void Draw(const Mesh& mesh, const Matrix&) override { vertices += mesh.vertices.size(); }
    void End() override {}
    size_t vertices = 0;
};
