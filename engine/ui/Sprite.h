#pragma once

#include "engine/draw/Atlas.h"
#include "engine/ui/Widget.h"

/// Shows one picture of an atlas: stretched, nine-sliced, tiled, or partly filled.
class Sprite : public Widget {
public:
    enum class Kind : uint8_t { Simple, Sliced, Tiled, Filled };
    /// From the left, from below, or clockwise: a quarter disc around the lower left corner from the
    /// left edge on, a half disc around the lower edge's middle, a whole one from twelve o'clock on.
    enum class Fill : uint8_t { Horizontal, Vertical, Radial90, Radial180, Radial360 };

    Ref<Atlas> GetAtlas() const { return atlas_; }
    void SetAtlas(Ref<Atlas> atlas);
    const std::string& SpriteName() const { return spriteName_; }
    /// An empty or unknown name shows nothing.
    void SpriteName(const std::string& name);
    /// Resizes to the sprite's native size; without one the size stays.
    void MakePixelPerfect();

    Kind GetKind() const { return kind_; }
    void SetKind(Kind kind);
    Fill GetFill() const { return fill_; }
    void SetFill(Fill fill);
    /// Clamped to 0..1.
    float FillAmount() const { return fillAmount_; }
    void FillAmount(float amount);
    /// Fills from the other end, discs counter-clockwise.
    bool Inverted() const { return inverted_; }
    void Inverted(bool inverted);

    void Draw(Brush& brush) override;

private:
    void DrawDisc(Brush& brush, const AtlasSprite& sprite);
    const AtlasSprite* Found() const { return atlas_ ? atlas_->Find(spriteName_) : nullptr; }

    Ref<Atlas> atlas_;
    std::string spriteName_;
    float fillAmount_ = 1;
    Kind kind_ = Kind::Simple;
    Fill fill_ = Fill::Horizontal;
    bool inverted_ = false;
};
