#pragma once

#include "engine/draw/Picture.h"

#include <vector>

struct SDL_Texture;

/// The pixels of a picture, and the window's texture of them. Only for the sources of this folder.
struct Picture::Content {
    ~Content();

    /// A greyscale or mask version of that area, cached on first use.
    Content& In(Look look, const PictureArea& area);
    /// Copies tightly packed rows into that area.
    void Write(const PictureArea& area, const uint32_t* from);

    int width = 0, height = 0;
    /// ARGB8888 with premultiplied alpha.
    std::vector<uint32_t> pixels;

    /// The texture is only valid for the window that `textureWindow` names.
    SDL_Texture* texture = nullptr;
    uint32_t textureWindow = 0;
    int outdatedFrom = 0, outdatedTo = 0;  // dirty rows, not yet uploaded to the texture
    static inline uint32_t openWindow = 0;

private:
    struct Derived {
        Look look;
        PictureArea area;
        std::unique_ptr<Content> content;
    };
    std::vector<Derived> derived_;
};
