#pragma once

#include "engine/ui/Drawable.h"

/// The point of a widget that sits at its node's origin.
enum class Pivot : uint8_t { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };

/// A rectangle with a size, a colour and a place in the order of its panel. Alone it draws nothing and
/// serves as a container or to measure.
class Widget : public Drawable {
public:
    int Width() const { return FittedSize().width_; }
    void Width(int width) { Size(width, Height()); }
    int Height() const { return FittedSize().height_; }
    void Height(int height) { Size(Width(), height); }
    void Size(int width, int height);

    Pivot GetPivot() const { return pivot_; }
    void SetPivot(Pivot pivot);
    /// The rectangle's center in the node's space.
    Vector2 Middle() const;

    /// White is the normal look. Black is drawn as grey: so the game shows what is locked or off.
    Color Tint() const { return tint_; }
    void Tint(const Color& color);
    /// Inherited by all descendants of the node, also by those added later.
    float Alpha() const { return tint_.a; }
    void Alpha(float alpha) { Tint(tint_.WithAlpha(alpha)); }

    /// The touch area on the same node follows the widget's size.
    bool ResizesTouchArea() const { return resizesTouchArea_; }
    void ResizesTouchArea(bool resizes);

    void Draw(Brush&) override {}
    float PassedAlpha() const override { return std::clamp(tint_.a, 0.0f, 1.0f); }
    Region Covers() const override;

protected:
    /// For widgets whose size follows from what they show: `Fit` computes it lazily, when
    /// somebody asks for it.
    void FitLater();
    virtual void Fit() {}
    void SetFittedSize(int width, int height);
    virtual void OnResized() {}

    /// How pictures take the tint.
    Picture::Look DrawnLook() const { return Black() ? Picture::Look::Grey : Picture::Look::Normal; }
    Color DrawnTint() const { return Black() ? Color::White().WithAlpha(tint_.a) : tint_; }

private:
    bool Black() const { return tint_.r <= 0 && tint_.g <= 0 && tint_.b <= 0; }
    const Widget& FittedSize() const {
        if (unfitted_) const_cast<Widget*>(this)->FitNow();
        return *this;
    }
    void FitNow();
    void ResizeTouchArea();

    int width_ = 100;
    int height_ = 100;
    Color tint_;
    Pivot pivot_ = Pivot::Center;
    bool resizesTouchArea_ = false;
    bool unfitted_ = false;
};
