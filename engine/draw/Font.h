#pragma once

#include "engine/draw/Atlas.h"
#include "engine/draw/Canvas.h"

/// Letters in one size. Widths are known without a display, and drawing uses the very same ones.
class Font : public Asset {
public:
    /// One letter's picture: how far it lies from the pen, in units. y points down from the top of the line.
    struct Glyph {
        float x = 0, y = 0, width = 0, height = 0;
        Ref<Picture> picture;  // none for a blank
        PictureArea area;
    };

    /// The game's font in that height. Fonts are made once and kept.
    static Ref<Font> System(int size);
    /// Where the letters come from; a missing or broken file is logged, and labels stay empty but sized.
    static void SetFile(const std::string& path);
    /// A font whose letters are sprites: the name of each is the letter itself.
    static Ref<Font> OfPictures(Ref<Atlas> atlas, const std::string& name);

    virtual float LineHeight() const = 0;
    virtual float Advance(char32_t letter) = 0;
    /// Made on first use. `outline` is the width of the rim; such a glyph is drawn first, below.
    virtual const Glyph& Get(char32_t letter, int outline = 0) = 0;
    /// Letters of pictures keep their own colours and have no rim.
    virtual bool Tinted() const = 0;
};
