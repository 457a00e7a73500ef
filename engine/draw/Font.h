#pragma once

#include "engine/draw/Atlas.h"
#include "engine/draw/Canvas.h"

/// The glyphs of one size. Metrics are known without a display, and drawing uses the same ones.
class Font : public Asset {
public:
    /// One glyph's bitmap and its offset from the pen, in units. y points down from the top of the line.
    struct Glyph {
        float x = 0, y = 0, width = 0, height = 0;
        Ref<Picture> picture;  // none for a blank
        PictureArea area;
    };

    /// The game's font in that height. Cached by size.
    static Ref<Font> System(int size);
    /// The font file; "" for the default. A missing or broken one is logged, and labels stay empty but sized.
    static void SetFile(const std::string& path);
    /// A bitmap font: each sprite of the atlas is named by its character.
    static Ref<Font> OfPictures(Ref<Atlas> atlas, const std::string& name);

    virtual float LineHeight() const = 0;
    virtual float Advance(char32_t letter) = 0;
    /// Rasterized on first use. `outline` is the stroke width; an outline glyph is drawn below the plain one.
    virtual const Glyph& Get(char32_t letter, int outline = 0) = 0;
    /// False for bitmap fonts, whose glyphs keep their own colours and have no outline.
    virtual bool Tinted() const = 0;
};
