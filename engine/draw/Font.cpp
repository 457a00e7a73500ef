/*
 * Turns letters into glyphs, either by rasterizing them from a font file or by looking them up
 * among the sprites of an atlas. `Font::System` keeps one `SystemFont` per size, which takes its
 * metrics at its size in units but renders at the size in pixels and copies the ink onto a shared
 * page. The open font is one static object whose size and outline change from call to call, so
 * each use asks `FontFile::In` for it anew.
 */
#include "engine/draw/Font.h"

#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/draw/PictureContent.h"
#include "engine/draw/Screen.h"

#include <SDL_ttf.h>

#include <array>
#include <cmath>
#include <map>

namespace {
/// Where Debian's package `fonts-wqy-microhei` puts it; the setting "fontFile" may name another.
constexpr const char* DefaultFile = "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc";

/// The font file. All sizes and outlines share one open font: each more would take a quarter of a megabyte and a
/// millisecond, while setting another size takes next to nothing.
class FontFile {
public:
    /// The font in that size and with that outline, until the next call; none when the file cannot be read.
    static TTF_Font* In(int size, int outline = 0) {
        // A file that failed is not tried again for every letter, which would also log each time;
        // `Choose` clears the mark.
        if (!font_ && !failed_) Open(size);
        if (!font_) return nullptr;
        if (size != std::exchange(size_, size)) TTF_SetFontSize(font_, size);
        // An outline set for one glyph stays on the font, so measuring relies on this line to take
        // it off again.
        if (outline != TTF_GetFontOutline(font_)) TTF_SetFontOutline(font_, outline);
        return font_;
    }

    /// False when that file is open already.
    static bool Choose(const std::string& path) {
        if (path == path_ && !failed_) return false;
        if (font_) TTF_CloseFont(std::exchange(font_, nullptr));
        path_ = path;
        failed_ = false;
        return true;
    }

private:
    static void Open(int size) {
        if (TTF_WasInit() || TTF_Init() == 0) font_ = TTF_OpenFont(path_.c_str(), size);
        size_ = size;
        failed_ = !font_;
        if (failed_) Log::Error("font \"" + path_ + "\" cannot be read: " + TTF_GetError());
    }

    static inline std::string path_ = DefaultFile;
    static inline TTF_Font* font_ = nullptr;
    static inline int size_ = 0;
    static inline bool failed_ = false;
};

/// Puts the letters of all sizes side by side on a few large pictures.
class Pages {
public:
    static constexpr int Size = 1024;

    /// Room for one letter; the pixel beyond its edges stays empty.
    static std::pair<Ref<Picture>, PictureArea> Take(int width, int height) {
        // At 1024 a letter and its empty pixel no longer fit in a row, so it gets a picture of its
        // own; 1023 still goes on a page.
        if (width >= Size || height >= Size) return {Empty(width, height, "letter"), {0, 0, width, height}};
        static Ref<Picture> page;
        static int x = 0, y = 0, rowHeight = 0;
        // Letters fill rows from left to right. With x at 1000, a letter 30 wide would need 1031,
        // so it starts the next row, below the tallest of this one.
        if (x + width + 1 > Size) x = 0, y += rowHeight, rowHeight = 0;
        if (!page || y + height + 1 > Size) {
            page = Empty(Size, Size, "letters");
            x = y = rowHeight = 0;
        }
        PictureArea area{x, y, width, height};
        x += width + 1;
        rowHeight = std::max(rowHeight, height + 1);
        return {page, area};
    }

private:
    static Ref<Picture> Empty(int width, int height, const char* name) {
        Ref<Picture> picture = New<Picture>();
        picture->name = name;
        Picture::Content& content = picture->GetContent();
        content.width = width;
        content.height = height;
        content.pixels.resize(static_cast<size_t>(width) * height);
        return picture;
    }
};

class SystemFont : public Font {
public:
    explicit SystemFont(int size) : size_(size) {
        TTF_Font* font = FontFile::In(size);
        lineHeight_ = font ? static_cast<float>(TTF_FontHeight(font)) : std::round(size * 1.2f);
    }

    float LineHeight() const override { return lineHeight_; }
    bool Tinted() const override { return true; }

    float Advance(char32_t letter) override {
        if (letter > 0xffff) return Measure(letter);
        // The table is split by the upper byte: 0x4e2d is entry 0x2d of page 0x4e, and a page is
        // allocated when its first letter is asked for.
        auto& page = advances_[letter >> 8];
        if (!page) {
            page = std::make_unique<std::array<int16_t, 256>>();
            page->fill(-1);
        }
        int16_t& advance = (*page)[letter & 255];
        if (advance < 0) advance = static_cast<int16_t>(Measure(letter));
        return advance;
    }

    /// Letters are drawn in the size that they have on the screen, so they are as sharp as it can show.
    const Glyph& Get(char32_t letter, int outline) override {
        if (scale_ != Screen::PixelsPerUnit()) {
            scale_ = Screen::PixelsPerUnit();
            // This ends the references that earlier calls returned. Adding letters does not,
            // because a map leaves its entries in place.
            glyphs_.clear();
        }
        auto [place, isNew] = glyphs_.try_emplace({letter, outline});
        // A letter that cannot be rendered stays in the map as a blank and is not tried again at
        // this scale.
        if (isNew) Render(letter, outline, place->second);
        return place->second;
    }

private:
    float Measure(char32_t letter) const {
        int advance = 0;
        TTF_Font* font = FontFile::In(size_);
        if (font && TTF_GlyphMetrics32(font, letter, nullptr, nullptr, nullptr, nullptr, &advance) == 0)
            return static_cast<float>(advance);
        // The guess when there are no metrics: half the size before 0x2e80, where the CJK blocks
        // begin, and the full size from there. Size 20 gives 10 for `A` and 20 for 0x4e2d.
        return static_cast<float>(letter < 0x2e80 ? size_ / 2 : size_);
    }

    void Render(char32_t letter, int outline, Glyph& glyph) {
        // At scale 1.5, size 20 becomes 30 pixels. The lower limit of 1 keeps a thin outline from
        // vanishing at a small scale.
        auto pixels = [this](int units) { return std::max(1, static_cast<int>(std::lround(units * scale_))); };
        const int rim = outline > 0 ? pixels(outline) : 0;
        TTF_Font* font = FontFile::In(pixels(size_), rim);
        if (!font) return;
        int leftmost = 0;
        TTF_GlyphMetrics32(font, letter, &leftmost, nullptr, nullptr, nullptr, nullptr);
        SDL_Surface* surface = TTF_RenderGlyph32_Blended(font, letter, {255, 255, 255, 255});
        if (!surface) return;

        // The surface is as high as the line: only the part with ink is kept.
        auto alpha = [&](int x, int y) {
            return *reinterpret_cast<uint32_t*>(static_cast<char*>(surface->pixels) +
                                                static_cast<size_t>(y) * surface->pitch + x * 4) >>
                   24;
        };
        // The bounds start inside out, so a letter without ink, such as a space, fails the test
        // below and gets no picture.
        int left = surface->w, right = 0, top = surface->h, bottom = 0;
        for (int y = 0; y < surface->h; ++y) {
            for (int x = 0; x < surface->w; ++x) {
                if (alpha(x, y) == 0) continue;
                left = std::min(left, x), right = std::max(right, x + 1);
                top = std::min(top, y), bottom = y + 1;
            }
        }
        if (left < right) {
            std::vector<uint32_t> ink;
            // White multiplied with its alpha: 0x80 becomes 0x80808080, which a vertex colour can
            // tint.
            for (int y = top; y < bottom; ++y)
                for (int x = left; x < right; ++x) ink.push_back(alpha(x, y) * 0x01010101);
            auto [page, area] = Pages::Take(right - left, bottom - top);
            page->GetContent().Write(area, ink.data());
            glyph.picture = page;
            glyph.area = area;
            // Where a letter reaches left of the pen, the surface starts there instead of at the
            // pen, and an outline adds its rim. With left 3, leftmost -2, rim 2 and scale 2 the
            // glyph starts at -0.5 units.
            glyph.x = (left + std::min(0, leftmost) - rim) / scale_;
            glyph.y = (top - rim) / scale_;
            glyph.width = area.width / scale_;
            glyph.height = area.height / scale_;
        }
        SDL_FreeSurface(surface);
    }

    int size_;
    float lineHeight_;
    std::array<std::unique_ptr<std::array<int16_t, 256>>, 256> advances_;
    float scale_ = 0;
    std::map<std::pair<char32_t, int>, Glyph> glyphs_;
};

// Has a glyph for each sprite whose name is exactly one character and passes over the others. One
// pixel of a sprite is one unit, and the offsets stay 0.
class PictureFont : public Font {
public:
    explicit PictureFont(Ref<Atlas> atlas) : atlas_(std::move(atlas)) {
        for (const std::string& sprite : *atlas_->NamesWith("")) {
            const AtlasSprite& found = *atlas_->Find(sprite);
            std::u32string letters = Text::Characters(sprite);
            if (letters.size() != 1) continue;
            Glyph& glyph = glyphs_[letters[0]];
            glyph.width = static_cast<float>(found.area.width);
            glyph.height = static_cast<float>(found.area.height);
            glyph.picture = atlas_->GetPicture();
            glyph.area = found.area;
            lineHeight_ = std::max(lineHeight_, glyph.height);
        }
    }

    float LineHeight() const override { return lineHeight_; }
    float Advance(char32_t letter) override { return Get(letter, 0).width; }
    bool Tinted() const override { return false; }
    const Glyph& Get(char32_t letter, int) override {
        static const Glyph none;
        auto found = glyphs_.find(letter);
        return found == glyphs_.end() ? none : found->second;
    }

private:
    Ref<Atlas> atlas_;
    float lineHeight_ = 0;
    std::map<char32_t, Glyph> glyphs_;
};

std::map<int, Ref<Font>>& SystemFonts() {
    static auto* fonts = new std::map<int, Ref<Font>>;
    return *fonts;
}
}

Ref<Font> Font::System(int size) {
    // Key and size are limited alike: 0 and 1 share a font, as do 500 and 600.
    Ref<Font>& font = SystemFonts()[std::clamp(size, 1, 500)];
    if (!font) font = AsMade<Font>(new SystemFont(std::clamp(size, 1, 500)));
    return font;
}

void Font::SetFile(const std::string& path) {
    // A font that somebody still holds keeps its line height and cached letters; the new file's
    // metrics come with the next call of `System`.
    if (FontFile::Choose(path.empty() ? DefaultFile : path)) SystemFonts().clear();
}

Ref<Font> Font::OfPictures(Ref<Atlas> atlas, const std::string& name) {
    // Templates and scripts know the class `Font` only.
    Ref<Font> font = AsMade<Font>(new PictureFont(std::move(atlas)));
    font->name = name;
    return font;
}
