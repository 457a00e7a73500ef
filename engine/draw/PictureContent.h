#pragma once

#include "engine/draw/Picture.h"

#include <functional>
#include <vector>

struct SDL_Texture;

/// The pixels of a picture, and the window's texture of them. Only for the sources of this folder.
struct Picture::Content {
    /// In bytes, for the pixels of pictures that can be unpacked again; their textures take as much once more.
    static constexpr size_t Budget = 48 << 20;

    ~Content();

    /// What a canvas draws: these pixels, or a greyscale or mask version of that area, cached on first use.
    Content& In(Look look, const PictureArea& area);
    /// A picture with these pixels in its upper half and their `Look::Shape` in the lower, cached on first use. Each
    /// half repeats its edge toward the other once, so that filtering never crosses over.
    const Ref<Picture>& WithShape();
    /// Copies tightly packed rows into that area.
    void Write(const PictureArea& area, const uint32_t* from);
    /// Whether nothing shows through anywhere in that area.
    bool IsOpaque(const PictureArea& area);

    /// Puts these pixels under the budget. `repack` gives the picture its file back when they are dropped.
    void MakeEvictable(std::function<void()> repack);
    /// Before a file is unpacked: drops what neither this frame nor the last one drew, so that a new screen's pictures
    /// take the place of the old ones instead of joining them.
    static void MakeRoom(size_t bytes);
    /// Ends a drawn frame: drops the pixels and textures that were not drawn for the longest time until those of all
    /// unpacked files fit the budget. Nothing that this frame drew is dropped.
    static void Trim(size_t budget = Budget);
    static size_t EvictableBytes();

    /// For the pixels of a large picture: the kernel hands out their memory in a few steps instead of page by page,
    /// which takes longer than to unpack or draw them.
    static void Resize(std::vector<uint32_t>& pixels, size_t count);

    int width = 0, height = 0;
    /// ARGB8888 with premultiplied alpha.
    std::vector<uint32_t> pixels;

    /// The texture is only valid for the window that `textureWindow` names.
    SDL_Texture* texture = nullptr;
    uint32_t textureWindow = 0;
    int outdatedFrom = 0, outdatedTo = 0;  // dirty rows, not yet uploaded to the texture
    static inline uint32_t openWindow = 0;
    /// Counts the calls of `Write` on all pictures: a frame with the same meshes may still look different.
    static inline uint64_t writes = 0;

    /// The copy in a `SharedSheet`, valid for that filling of it.
    PictureArea inSheet;
    uint32_t sheetFilling = 0;

private:
    struct Derived {
        Look look;
        PictureArea area;
        std::unique_ptr<Content> content;
    };

    /// With what was made of the pixels.
    size_t Bytes() const;
    void DropTexture();
    void Evict();
    /// Drops what was made of the pixels and not drawn for some time.
    void DropOldLooks();
    static void EvictUntil(size_t budget, uint64_t firstKept);

    std::vector<Derived> derived_;
    Ref<Picture> stacked_;
    uint64_t stackDrawn_ = 0;
    std::vector<std::pair<PictureArea, bool>> opaque_;  // the latest answers
    std::function<void()> repack_;
    uint64_t lastDrawn_ = 0;
};
