#include "engine/draw/WindowCanvas.h"

#include "engine/draw/PictureContent.h"

#include <SDL.h>

#include <cmath>

namespace {
/// Colours come with their alpha multiplied in.
SDL_BlendMode Blending() {
    static const SDL_BlendMode mode =
        SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
                                   SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
    return mode;
}

SDL_Texture* TextureOf(SDL_Renderer* renderer, Picture::Content& content) {
    if (!content.texture || content.textureWindow != Picture::Content::openWindow) {
        content.texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, content.width,
                                            content.height);
        content.textureWindow = Picture::Content::openWindow;
        if (!content.texture) return nullptr;
        SDL_SetTextureScaleMode(content.texture, SDL_ScaleModeLinear);
        SDL_SetTextureBlendMode(content.texture, Blending());
        content.outdatedFrom = 0, content.outdatedTo = content.height;
    }
    if (content.outdatedFrom < content.outdatedTo) {
        SDL_Rect rows{0, content.outdatedFrom, content.width, content.outdatedTo - content.outdatedFrom};
        SDL_UpdateTexture(content.texture, &rows, &content.pixels[static_cast<size_t>(rows.y) * content.width],
                          content.width * 4);
        content.outdatedFrom = content.outdatedTo = 0;
    }
    return content.texture;
}
}

void WindowCanvas::Begin(const Color& background) {
    PackedColor tone(background);
    SDL_RenderSetClipRect(renderer_, nullptr);
    SDL_SetRenderDrawColor(renderer_, tone.r, tone.g, tone.b, tone.a);
    SDL_RenderClear(renderer_);
    SDL_SetRenderDrawBlendMode(renderer_, Blending());
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(renderer_, &width, &height);
    Clip(0, 0, static_cast<float>(width), static_cast<float>(height));
}

void WindowCanvas::Clip(float left, float top, float right, float bottom) {
    left_ = std::round(left), top_ = std::round(top);
    right_ = std::max(std::round(right), left_), bottom_ = std::max(std::round(bottom), top_);
    SDL_Rect area{static_cast<int>(left_), static_cast<int>(top_), static_cast<int>(right_ - left_),
                  static_cast<int>(bottom_ - top_)};
    SDL_RenderSetClipRect(renderer_, &area);
}

void WindowCanvas::Draw(const Mesh& mesh, const Matrix& place) {
    static std::vector<SDL_Vertex> corners;
    static std::vector<int> seen;
    for (const Mesh::Batch& batch : mesh.batches) {
        SDL_Texture* texture = nullptr;
        float scaleU = 1, scaleV = 1, offsetU = 0, offsetV = 0;
        if (batch.picture) {
            Picture::Content& whole = batch.picture->GetContent();
            Picture::Content& content = whole.In(batch.look, batch.area);
            if (content.pixels.empty() || !(texture = TextureOf(renderer_, content))) continue;
            if (&content != &whole) {
                scaleU = static_cast<float>(whole.width) / content.width;
                scaleV = static_cast<float>(whole.height) / content.height;
                offsetU = static_cast<float>(batch.area.x) / content.width;
                offsetV = static_cast<float>(batch.area.y) / content.height;
            }
        }
        corners.clear();
        for (uint32_t i = 0; i < batch.vertexCount; ++i) {
            const Vertex& vertex = mesh.vertices[batch.firstVertex + i];
            // Coordinates outside of the picture would drop the whole batch.
            corners.push_back({{place.a * vertex.x + place.c * vertex.y + place.x0,
                                place.b * vertex.x + place.d * vertex.y + place.y0},
                               {vertex.color.r, vertex.color.g, vertex.color.b, vertex.color.a},
                               {std::clamp(vertex.u * scaleU - offsetU, 0.0f, 1.0f),
                                std::clamp(vertex.v * scaleV - offsetV, 0.0f, 1.0f)}});
        }
        // A long list has most of its rows outside of the window.
        seen.clear();
        const int* order = mesh.indices.data() + batch.firstIndex;
        for (uint32_t i = 0; i < batch.indexCount; i += 3, order += 3) {
            const SDL_FPoint &a = corners[order[0]].position, &b = corners[order[1]].position,
                             &c = corners[order[2]].position;
            bool outside = std::max({a.x, b.x, c.x}) <= left_ || std::min({a.x, b.x, c.x}) >= right_ ||
                           std::max({a.y, b.y, c.y}) <= top_ || std::min({a.y, b.y, c.y}) >= bottom_;
            if (!outside) seen.insert(seen.end(), order, order + 3);
        }
        if (!seen.empty())
            SDL_RenderGeometry(renderer_, texture, corners.data(), static_cast<int>(corners.size()), seen.data(),
                               static_cast<int>(seen.size()));
    }
}

void WindowCanvas::End() { SDL_RenderPresent(renderer_); }
