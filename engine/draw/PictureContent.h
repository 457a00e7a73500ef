#pragma once

#include "engine/draw/Picture.h"

#include <vector>

struct SDL_Texture;

/// The pixels of a picture, and what the window keeps of them. Only for the sources of this folder.
struct Picture::Content {
    ~Content();

    /// The same in another look, of that area alone. Made on first use.
    Content& In(Look look, const PictureArea& area);
    /// Puts pixels into the picture, rows without gaps.
    void Write(const PictureArea& area, const uint32_t* from);

    int width = 0, height = 0;
    /// Alpha, red, green and blue from the highest byte down; colours are multiplied with the alpha.
    std::vector<uint32_t> pixels;

    /// The window's copy belongs to one opening of the window.
    SDL_Texture* texture = nullptr;
    uint32_t textureWindow = 0;
    int outdatedFrom = 0, outdatedTo = 0;  // rows that the window's copy lacks
    static inline uint32_t openWindow = 0;

private:
    struct Derived {
        Look look;
        PictureArea area;
        std::unique_ptr<Content> content;
    };
    std::vector<Derived> derived_;
};
