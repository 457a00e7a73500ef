#pragma once

#include "engine/draw/Font.h"
#include "engine/ui/Widget.h"

/// Shows text. Its size is known as soon as the text is set, also while hidden and without a display.
///
/// Markup: `[RRGGBB]` or `[RRGGBBAA]` starts a colour and `[-]` goes back to the one before,
/// `[u]..[/u]` underlines and `[s]..[/s]` strikes through. "\n" breaks the line.
class Label : public Widget {
public:
    Label() { FitLater(); }

    /// What the label does with its own size.
    enum class Overflow : uint8_t {
        Free,    // as large as the text, which breaks only at "\n"
        Height,  // keeps its width, breaks lines at it and grows in height
        Shrink,  // keeps both and reduces the font size until the text fits
        Clamp    // keeps both and shows what fits
    };
    enum class Align : uint8_t { Automatic, Left, Center, Right };
    enum class Effect : uint8_t { None, Shadow, Outline };

    const std::string& GetText() const { return text_; }
    void SetText(const std::string& text);
    /// The text as shown, without markup.
    std::string PrintedText() const;

    Color TextColor() const { return Tint(); }
    void TextColor(const Color& color) { Tint(color); }
    /// Two colours from top to bottom, multiplied with the text's own.
    bool Gradient() const { return gradient_; }
    void Gradient(bool gradient);
    Color GradientTop() const { return top_; }
    void GradientTop(const Color& color);
    Color GradientBottom() const { return bottom_; }
    void GradientBottom(const Color& color);

    int FontSize() const { return fontSize_; }
    void FontSize(int size);
    /// A bitmap font, drawn at its native size; null for the system font.
    void SetFont(Ref<Font> font);
    Ref<Font> GetFont() const { return font_; }
    Overflow GetOverflow() const { return overflow_; }
    void SetOverflow(Overflow overflow);
    Align GetAlign() const { return align_; }
    void SetAlign(Align align);
    Effect GetEffect() const { return effect_; }
    void SetEffect(Effect effect);
    Color EffectColor() const { return effectColor_; }
    void EffectColor(const Color& color);
    /// Letter spacing (x) and line spacing (y), in units.
    Vector2 Spacing() const { return spacing_; }
    void Spacing(const Vector2& spacing);
    /// When false, markup is shown literally.
    bool Encoding() const { return encoding_; }
    void Encoding(bool encoding);

    /// The bounds of the glyphs, whatever the label's own size.
    Vector2 PrintedSize() const;
    /// An empty text is one empty line.
    int LineCount() const;

    void Draw(Brush& brush) override;

protected:
    void OnResized() override { FitLater(); }
    void Fit() override;

private:
    /// The positioned glyphs of the text. Recomputed for measuring and for drawing: caching
    /// them would cost more than the few microseconds.
    struct Layout;
    class Drawing;
    const Layout& LayOut(int fontSize) const;
    bool Fits(const Layout& layout) const;

    std::string text_;
    Ref<Font> font_;
    Vector2 printed_;
    Vector2 spacing_;
    Color top_, bottom_{0.7f, 0.7f, 0.7f, 1}, effectColor_ = Color::Black();
    int fontSize_ = 24;
    int16_t drawnSize_ = 24;  // smaller than asked for when the label shrinks
    int16_t lines_ = 1;
    Overflow overflow_ = Overflow::Free;
    Align align_ = Align::Automatic;
    Effect effect_ = Effect::None;
    bool gradient_ = false;
    bool encoding_ = true;
};
