/*
 * Turns text with markup into placed letters, measures them and draws them. Setters that touch the
 * measure ask for a later fit, the others only report a change. Fit settles the drawn font size,
 * the number of shown lines and the printed size; Draw lays the text out again at that size and
 * paints effect, letters and strokes in this order, each over the one before. All labels share one
 * static layout, so a result of LayOut holds only until its next call.
 */
#include "engine/ui/Label.h"

#include "engine/base/Text.h"

#include <algorithm>
#include <cmath>

namespace {
enum Style : uint8_t { Plain = 0, Underlined = 1, Struck = 2 };

/// A mark in the text that changes the looks of what follows.
struct Mark {
    enum Kind : uint8_t { None, StartColor, EndColor, StartStyle, EndStyle } kind = None;
    uint8_t length = 0;
    Style style = Plain;
    Color color = {};
};

// Reads the mark that begins at `at`, which must lie inside the text. The search for the closing
// bracket covers ten characters, the length of `[RRGGBBAA]`. For `[/u]` the bracket is found at 3,
// so the word has 2 characters and the mark 4. Whatever is no mark gives None with length 0, and
// callers treat the bracket as a plain letter.
Mark MarkAt(std::string_view text, size_t at) {
    size_t end = text.substr(at, 10).find(']');
    if (text[at] != '[' || end == std::string_view::npos) return {};
    std::string_view word = text.substr(at + 1, end - 1);
    auto length = static_cast<uint8_t>(end + 1);
    if (word == "-") return {Mark::EndColor, length};
    if (word == "u") return {Mark::StartStyle, length, Underlined};
    if (word == "/u") return {Mark::EndStyle, length, Underlined};
    if (word == "s") return {Mark::StartStyle, length, Struck};
    if (word == "/s") return {Mark::EndStyle, length, Struck};
    Color color;
    return Color::TryParse(word, color) ? Mark{Mark::StartColor, length, Plain, color} : Mark{};
}

bool IsBlank(char32_t letter) { return letter == ' ' || letter == '\t' || letter == 0x3000; }

/// Chinese may break anywhere, other scripts only at blanks; marks stay with what they open or close.
bool BreaksBetween(char32_t before, char32_t letter) {
    constexpr char32_t firstWide = 0x2e80;
    constexpr std::u32string_view opening = U"（【《〈「『“‘([", closing = U"，。、；：？！）】》〉」』”’…％,.;:?!)]%";
    bool closes = closing.find(letter) != closing.npos;
    // After a blank a line may begin with anything but a wide closing mark: a break is allowed
    // before "!" but not before "。".
    if (IsBlank(before)) return !closes || letter < firstWide;
    if (closes || IsBlank(letter) || opening.find(before) != opening.npos) return false;
    return before >= firstWide || letter >= firstWide;
}

// Tells whether the value differs from the one before, so that setting the same value again causes
// no new fit.
template <class T>
bool Set(T& setting, const T& value) {
    if (setting == value) return false;
    setting = value;
    return true;
}
}

struct Label::Layout {
    struct Letter {
        char32_t character;
        float x;
        int line;
        uint16_t color;  // place in `colors`; 0 is the label's own
        uint8_t style;
    };

    Ref<Font> font;
    float scale = 1;  // of the font's own size
    float lineHeight = 0;
    std::vector<Letter> letters;
    std::vector<Color> colors;
    std::vector<float> lines;  // their widths

    // Needs at least one line. LayOut provides it by starting with one, even for an empty text.
    float Width() const { return *std::max_element(lines.begin(), lines.end()); }
};

// ---- settings

void Label::SetText(const std::string& text) {
    if (Set(text_, text)) FitLater();
}
void Label::FontSize(int size) {
    // The least size is 1 because LayOut divides by it to scale a font that was set.
    if (Set(fontSize_, std::max(size, 1))) FitLater();
}
void Label::SetFont(Ref<Font> font) {
    if (Set(font_, font)) FitLater();
}
void Label::SetOverflow(Overflow overflow) {
    if (Set(overflow_, overflow)) FitLater();
}
void Label::Spacing(const Vector2& spacing) {
    if (Set(spacing_, spacing)) FitLater();
}
void Label::Encoding(bool encoding) {
    if (Set(encoding_, encoding)) FitLater();
}
void Label::SetAlign(Align align) {
    // Alignment shifts the lines only while they are drawn, so the measure stays valid and no fit
    // is needed.
    if (Set(align_, align)) Changed();
}
void Label::SetEffect(Effect effect) {
    if (Set(effect_, effect)) Changed();
}
void Label::EffectColor(const Color& color) {
    if (Set(effectColor_, color)) Changed();
}
void Label::Gradient(bool gradient) {
    if (Set(gradient_, gradient)) Changed();
}
void Label::GradientTop(const Color& color) {
    if (Set(top_, color)) Changed();
}
void Label::GradientBottom(const Color& color) {
    if (Set(bottom_, color)) Changed();
}

std::string Label::PrintedText() const {
    if (!encoding_) return text_;
    std::string printed;
    for (size_t at = 0; at < text_.size();) {
        if (Mark mark = MarkAt(text_, at); mark.kind != Mark::None) at += mark.length;
        else printed += text_[at++];
    }
    return printed;
}

Vector2 Label::PrintedSize() const {
    // Called for its effect, not its answer: a fit that is still due runs now, so that `printed_`
    // is up to date.
    Width();
    return printed_;
}
int Label::LineCount() const {
    Width();
    return lines_;
}

// ---- layout

const Label::Layout& Label::LayOut(int fontSize) const {
    static auto& layout = *new Layout;
    std::vector<Layout::Letter>& letters = layout.letters;
    layout.font = font_ ? font_ : Font::System(fontSize);
    // The system font is asked for at the wanted size. A font that was set is scaled instead:
    // shrinking from 24 to 18 gives 0.75, the full size gives 1.
    layout.scale = font_ ? static_cast<float>(fontSize) / fontSize_ : 1;
    layout.lineHeight = layout.font->LineHeight() * layout.scale;
    letters.clear();
    layout.lines.assign(1, 0);
    layout.colors.assign(1, Color());

    Font& font = *layout.font;
    bool wraps = overflow_ != Overflow::Free;
    auto room = static_cast<float>(Width());
    // A stack of places in `colors`. The label's own colour at the bottom is never taken off, so a
    // surplus `[-]` does nothing.
    static std::vector<uint16_t> openColors;
    openColors.assign(1, 0);
    uint8_t style = Plain;
    float pen = 0;
    size_t lineStart = 0, breakAt = 0;

    for (size_t at = 0; at < text_.size();) {
        if (encoding_ && text_[at] == '[') {
            Mark mark = MarkAt(text_, at);
            at += mark.length;
            if (mark.kind == Mark::StartColor) {
                openColors.push_back(static_cast<uint16_t>(layout.colors.size()));
                layout.colors.push_back(mark.color);
            } else if (mark.kind == Mark::EndColor && openColors.size() > 1) {
                openColors.pop_back();
            } else if (mark.kind == Mark::StartStyle) {
                style |= mark.style;
            } else if (mark.kind == Mark::EndStyle) {
                style &= ~mark.style;
            }
            if (mark.kind != Mark::None) continue;
        }
        char32_t character = Text::Next(text_, at);
        if (character == '\r') continue;
        if (character == '\n') {
            layout.lines.push_back(0);
            pen = 0;
            lineStart = breakAt = letters.size();
            continue;
        }

        float advance = font.Advance(character == '\t' ? ' ' : character) * layout.scale;
        // The first letter of a line stays even if it is wider than the room. Otherwise it would
        // leave an empty line behind it.
        bool sticksOut = wraps && pen + advance > room && letters.size() > lineStart;
        if (wraps && letters.size() > lineStart && BreaksBetween(letters.back().character, character))
            breakAt = letters.size();
        // Blanks may stay behind the line's end.
        if (sticksOut && !IsBlank(character)) {
            // The line offers no place to break, so the word is cut before the present letter.
            if (breakAt == lineStart) breakAt = letters.size();
            // Letters from `breakAt` on move to the next line. With letters 10 wide and room for
            // 80, the "r" of "hello world" would end at 90. The break is at letter 6, so `start`
            // is 60, "w" and "o" move to 0 and 10, and the pen goes from 80 to 20. The ended line
            // measures 50, since blanks at its end do not count.
            float start = breakAt < letters.size() ? letters[breakAt].x : pen;
            float& ended = layout.lines.back();
            ended = 0;
            for (size_t i = breakAt; i-- > lineStart;) {
                if (IsBlank(letters[i].character)) continue;
                ended = letters[i].x + font.Advance(letters[i].character) * layout.scale;
                break;
            }
            for (size_t i = breakAt; i < letters.size(); ++i) {
                letters[i].x -= start;
                ++letters[i].line;
            }
            pen -= start;
            layout.lines.push_back(0);
            lineStart = breakAt;
        }
        letters.push_back({character, pen, static_cast<int>(layout.lines.size()) - 1, openColors.back(), style});
        // The width leaves out the spacing behind the last letter and any blank that sticks out.
        if (!sticksOut || !IsBlank(character)) layout.lines.back() = pen + advance;
        pen += advance + spacing_.x;
    }
    return layout;
}

/// The rim between the letters and the edge of their line may stick out.
bool Label::Fits(const Layout& layout) const {
    float height = layout.lines.size() * (layout.lineHeight + spacing_.y) - spacing_.y - layout.lineHeight / 6;
    return height <= Height() && layout.Width() <= Width();
}

void Label::Fit() {
    int size = fontSize_;
    const Layout* layout = &LayOut(size);
    if (overflow_ == Overflow::Shrink && !Fits(*layout)) {
        int tooLarge = size;
        // Halves the gap between a size that fits and one that is too large until they are
        // neighbours. From 24, with 15 the largest that fits, it tries 12, 18, 15 and 16 and ends
        // at 15. If nothing larger fits, 1 is taken without a try.
        for (size = 1; size + 1 < tooLarge;) {
            int middle = (size + tooLarge) / 2;
            (Fits(LayOut(middle)) ? size : tooLarge) = middle;
        }
        // The last try may have been a size that does not fit, and it has overwritten the shared
        // layout.
        layout = &LayOut(size);
    }
    drawnSize_ = static_cast<int16_t>(size);

    float step = layout->lineHeight + spacing_.y;
    size_t lines = layout->lines.size();
    if (overflow_ == Overflow::Clamp && step > 0) {
        // The sum in Fits, solved for the number of lines: height 72, spacing 2 and line height 24
        // give 78 / 26 = 3. One line is shown even where none fits.
        float room = (Height() + spacing_.y + layout->lineHeight / 6) / step;
        lines = std::clamp<size_t>(static_cast<size_t>(std::max(room, 1.0f)), 1, lines);
    }
    lines_ = static_cast<int16_t>(std::min<size_t>(lines, INT16_MAX));
    // Only shown lines count, so a wide line that is cut off does not widen the result.
    printed_ = {*std::max_element(layout->lines.begin(), layout->lines.begin() + lines), lines * step - spacing_.y};

    int width = static_cast<int>(std::ceil(printed_.x)), height = static_cast<int>(std::ceil(printed_.y));
    if (overflow_ == Overflow::Free) SetFittedSize(width, height);
    if (overflow_ == Overflow::Height) SetFittedSize(Width(), height);
}

// ---- drawing

/// One label's way onto the screen: its lines are laid out and in their places.
class Label::Drawing {
public:
    Drawing(const Label& label, Brush& brush)
        : label_(label),
          brush_(brush),
          area_(label.Covers()),
          layout_(label.LayOut(label.drawnSize_)),
          step_(layout_.lineHeight + label.spacing_.y) {
        // The pivot counts through a grid of three by three, row by row from the top left: 5 is
        // row 1, column 2. An alignment that was set replaces the column only; Left is 1 there,
        // hence the subtraction.
        int pivot = static_cast<int>(label.GetPivot()), row = pivot / 3;
        column_ = label.align_ == Align::Automatic ? pivot % 3 : static_cast<int>(label.align_) - 1;
        // y grows upwards. In an area 100 high around 0, text 40 high in row 1 starts at 50 - 60 /
        // 2 = 20 and ends at -20.
        top_ = area_.y + area_.height / 2 - (area_.height - label.printed_.y) * row / 2;
    }

    /// The shadow or the rim, below the letters.
    void DrawEffect() {
        if (label_.effect_ == Effect::None || !layout_.font->Tinted()) return;
        int thickness = std::max(1, (label_.drawnSize_ + 8) / 16);
        bool outline = label_.effect_ == Effect::Outline;
        Vector2 shift;
        if (!outline) shift = {static_cast<float>(thickness), static_cast<float>(-thickness)};
        for (const Layout::Letter& letter : layout_.letters) {
            if (letter.line >= label_.lines_) break;
            Color color = label_.effectColor_.WithAlpha(label_.effectColor_.a * ColorOf(letter).a);
            DrawGlyph(letter, layout_.font->Get(letter.character, outline ? thickness : 0), shift, color, color);
        }
    }

    void DrawLetters() {
        for (const Layout::Letter& letter : layout_.letters) {
            if (letter.line >= label_.lines_) break;
            const Font::Glyph& glyph = layout_.font->Get(letter.character, 0);
            Color upper = ColorOf(letter), lower = upper;
            if (label_.gradient_) {
                // Has to come before the next line, which replaces the plain colour that both ends
                // are made from.
                lower = upper * GradientAt(glyph.y + glyph.height);
                upper = upper * GradientAt(glyph.y);
            }
            DrawGlyph(letter, glyph, {}, upper, lower);
        }
    }

    /// Lines through all letters of a style; one for neighbours of the same looks.
    void DrawStrokes(Style style, float height) {
        const std::vector<Layout::Letter>& letters = layout_.letters;
        for (size_t i = 0, end; i < letters.size(); i = end) {
            end = i + 1;
            const Layout::Letter& first = letters[i];
            if (!(first.style & style) || first.line >= label_.lines_) continue;
            // One stroke for the whole run also covers the letter spacing, which single strokes
            // would leave open.
            while (end < letters.size() && letters[end].line == first.line && letters[end].color == first.color &&
                   letters[end].style & style)
                ++end;
            const Layout::Letter& last = letters[end - 1];
            float x = Left(first.line), y = Top(first.line) - height * layout_.lineHeight;
            float thickness = std::max(1.0f, std::round(label_.drawnSize_ / 14.0f));
            Color color = ColorOf(first);
            brush_.mesh.Use(nullptr);
            brush_.Rectangle(x + first.x, y - thickness,
                             x + last.x + layout_.font->Advance(last.character) * layout_.scale, y, {}, {}, color,
                             color);
        }
    }

private:
    // The column puts none, half or all of the free width on the left: a centred line of 80 in 200
    // gets 60.
    float Left(int line) const { return area_.x - area_.width / 2 + (area_.width - layout_.lines[line]) * column_ / 2; }
    float Top(int line) const { return top_ - line * step_; }

    Color ColorOf(const Layout::Letter& letter) const {
        if (!layout_.font->Tinted()) return Color::White().WithAlpha(label_.Alpha());
        if (letter.color == 0) return label_.TextColor();
        const Color& color = layout_.colors[letter.color];
        return color.WithAlpha(color.a * label_.Alpha());
    }

    /// The colours are reached where letters end, not where their line does.
    Color GradientAt(float y) const {
        // The first colour holds down to a tenth of the line height, the second from nine tenths
        // on. Half way down gives (0.5 - 0.1) / 0.8 = 0.5.
        return Mix(label_.top_, label_.bottom_,
                   std::clamp((y * layout_.scale / layout_.lineHeight - 0.1f) / 0.8f, 0.0f, 1.0f));
    }

    void DrawGlyph(const Layout::Letter& letter, const Font::Glyph& glyph, Vector2 shift, const Color& upper,
                   const Color& lower) {
        if (!glyph.picture) return;
        float x = Left(letter.line) + letter.x + glyph.x * layout_.scale + shift.x;
        float y = Top(letter.line) - glyph.y * layout_.scale + shift.y;
        auto width = static_cast<float>(glyph.picture->Width()), height = static_cast<float>(glyph.picture->Height());
        const PictureArea& place = glyph.area;
        brush_.mesh.Use(glyph.picture);
        brush_.Rectangle(x, y - glyph.height * layout_.scale, x + glyph.width * layout_.scale, y,
                         {place.x / width, place.y / height},
                         {(place.x + place.width) / width, (place.y + place.height) / height}, upper, lower);
    }

    const Label& label_;
    Brush& brush_;
    const Region area_;  // comes before the layout: a label that was not measured yet is laid out for it
    // Refers to the shared layout, so no label may be laid out while this object is in use.
    const Layout& layout_;
    const float step_;  // from line to line
    float top_ = 0;
    int column_ = 0;  // 0 left, 1 centre, 2 right
};

void Label::Draw(Brush& brush) {
    if (text_.empty() || Alpha() <= 0) return;
    Drawing drawing(*this, brush);
    drawing.DrawEffect();
    drawing.DrawLetters();
    drawing.DrawStrokes(Underlined, 0.9f);
    drawing.DrawStrokes(Struck, 0.55f);
}
