/*
 * Hands meshes to SDL's renderer as textured triangles. Begin clears the frame and reads the
 * output size, which Clip needs. Draw moves each batch into pixels and fits its texture
 * coordinates to the texture in use. TextureOf makes that texture when it is first needed and
 * afterwards sends it just the rows marked as outdated.
 */
#include "engine/draw/WindowCanvas.h"

#include "engine/draw/PictureContent.h"

#include <SDL.h>

#include <cmath>

namespace {
/// Colours come with their alpha multiplied in.
SDL_BlendMode Blending() {
    // The source factor is one, since SDL's usual blending would multiply the colours by their
    // alpha a second time.
    static const SDL_BlendMode mode =
        SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
                                   SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
    return mode;
}

SDL_Texture* TextureOf(SDL_Renderer* renderer, Picture::Content& content) {
    // A texture made for an earlier window is not used again. If making one fails, the pointer
    // stays null and the next call tries anew.
    if (!content.texture || content.textureWindow != Picture::Content::openWindow) {
        content.texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, content.width,
                                            content.height);
        content.textureWindow = Picture::Content::openWindow;
        if (!content.texture) return nullptr;
        SDL_SetTextureScaleMode(content.texture, SDL_ScaleModeLinear);
        SDL_SetTextureBlendMode(content.texture, Blending());
        // A new texture has no content yet, so all rows count as outdated.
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
    // The clip rectangle of the last frame would otherwise still hold for drawing before the next
    // Clip.
    SDL_RenderSetClipRect(renderer_, nullptr);
    empty_ = false;
    SDL_SetRenderDrawColor(renderer_, tone.r, tone.g, tone.b, tone.a);
    SDL_RenderClear(renderer_);
    SDL_SetRenderDrawBlendMode(renderer_, Blending());
    SDL_GetRendererOutputSize(renderer_, &width_, &height_);
}

void WindowCanvas::Clip(float left, float top, float right, float bottom) {
    auto pixel = [](float place, int size) { return std::clamp(static_cast<int>(std::lround(place)), 0, size); };
    SDL_Rect area{pixel(left, width_), pixel(top, height_)};
    // The size comes from the rounded edges, so that neighbours meet: 10.4 to 20.6 becomes 10 to
    // 21, which is 11 wide.
    area.w = std::max(pixel(right, width_) - area.x, 0);
    area.h = std::max(pixel(bottom, height_) - area.y, 0);
    empty_ = area.w == 0 || area.h == 0;
    SDL_RenderSetClipRect(renderer_, &area);
}

void WindowCanvas::Draw(const Mesh& mesh, const Matrix& place) {
    if (empty_) return;
    static std::vector<SDL_Vertex> corners;
    for (const Mesh::Batch& batch : mesh.batches) {
        SDL_Texture* texture = nullptr;
        float scaleU = 1, scaleV = 1, offsetU = 0, offsetV = 0;
        if (batch.picture) {
            Picture::Content& whole = batch.picture->GetContent();
            Picture::Content& content = whole.In(batch.look, batch.area);
            // A batch without a picture keeps the null texture and is drawn in plain colour.
            if (content.pixels.empty() || !(texture = TextureOf(renderer_, content))) continue;
            if (&content != &whole) {
                // From fractions of the whole to fractions of the area: with 1024 and 256 wide and
                // the area at 512, a u of 0.625 becomes 0.625 * 4 - 2 = 0.5.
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
        SDL_RenderGeometry(renderer_, texture, corners.data(), static_cast<int>(corners.size()),
                           mesh.indices.data() + batch.firstIndex, static_cast<int>(batch.indexCount));
    }
}
