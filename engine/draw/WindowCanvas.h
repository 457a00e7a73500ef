#pragma once

#include "engine/draw/Canvas.h"

struct SDL_Renderer;

/// Draws with the graphics card into the window's back buffer.
class WindowCanvas : public Canvas {
public:
    explicit WindowCanvas(SDL_Renderer* renderer) : renderer_(renderer) {}

    void Begin(const Color& background) override;
    void Clip(float left, float top, float right, float bottom) override;
    void Draw(const Mesh& mesh, const Matrix& toPixels) override;
    void End() override {}

private:
    SDL_Renderer* renderer_;
    int width_ = 0, height_ = 0;
    bool empty_ = false;  // the clip rectangle
};
