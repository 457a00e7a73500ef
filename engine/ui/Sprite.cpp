#include "engine/ui/Sprite.h"

#include <algorithm>
#include <cmath>

void Sprite::SetAtlas(Ref<Atlas> atlas) {
    if (atlas == atlas_) return;
    atlas_ = std::move(atlas);
    Changed();
}

void Sprite::SpriteName(const std::string& name) {
    if (name == spriteName_) return;
    spriteName_ = name;
    Changed();
}

void Sprite::MakePixelPerfect() {
    if (const AtlasSprite* sprite = Found()) Size(sprite->area.width, sprite->area.height);
}

void Sprite::SetKind(Kind kind) {
    if (kind == kind_) return;
    kind_ = kind;
    Changed();
}

void Sprite::SetFill(Fill fill) {
    if (fill == fill_) return;
    fill_ = fill;
    Changed();
}

void Sprite::FillAmount(float amount) {
    // A share of nothing, 0 / 0, counts as nothing.
    amount = amount > 0 ? std::min(amount, 1.0f) : 0;
    if (amount == fillAmount_) return;
    fillAmount_ = amount;
    Changed();
}

void Sprite::Inverted(bool inverted) {
    if (inverted == inverted_) return;
    inverted_ = inverted;
    Changed();
}

// ---- drawing

namespace {
/// Along one axis: a stretch of the widget and the stretch of the picture that it shows, in texels.
struct Strip {
    float from, to;
    float pictureFrom, pictureTo;
};

/// A stretched part begins and ends in the middle of its outer texels, or its neighbours would show.
void AddStrip(std::vector<Strip>& strips, float from, float to, float pictureFrom, float pictureTo) {
    if (to <= from) return;
    float inset = to - from == pictureTo - pictureFrom ? 0 : std::min(0.5f, (pictureTo - pictureFrom) / 2);
    strips.push_back({from, to, pictureFrom + inset, pictureTo - inset});
}

void Cut(std::vector<Strip>& strips, Sprite::Kind kind, float length, float picture, float borderBefore,
         float borderAfter) {
    strips.clear();
    if (kind == Sprite::Kind::Tiled && picture > 1) {
        for (float at = 0; at < length; at += picture) {
            float piece = std::min(picture, length - at);
            strips.push_back({at, at + piece, 0, piece});
        }
    } else if (kind == Sprite::Kind::Sliced && borderBefore + borderAfter > 0) {
        // A bar that grows from nothing has no room for its borders at first.
        float squeeze = std::min(1.0f, length / (borderBefore + borderAfter));
        float before = std::round(borderBefore * squeeze), after = length - std::round(borderAfter * squeeze);
        AddStrip(strips, 0, before, 0, borderBefore);
        AddStrip(strips, before, after, borderBefore, picture - borderAfter);
        AddStrip(strips, std::max(before, after), length, picture - borderAfter, picture);
    } else {
        AddStrip(strips, 0, length, 0, picture);
    }
}

/// Leaves the share of a single strip that is filled.
void FillStrip(std::vector<Strip>& strips, float amount, bool fromEnd) {
    for (Strip& strip : strips) {
        float length = (strip.to - strip.from) * amount, picture = (strip.pictureTo - strip.pictureFrom) * amount;
        if (fromEnd) strip.from = strip.to - length, strip.pictureFrom = strip.pictureTo - picture;
        else strip.to = strip.from + length, strip.pictureTo = strip.pictureFrom + picture;
    }
}
}

void Sprite::Draw(Brush& brush) {
    const AtlasSprite* sprite = Found();
    if (!sprite || Alpha() <= 0 || Width() == 0 || Height() == 0) return;
    if (kind_ == Kind::Filled && fillAmount_ == 0) return;
    const PictureArea& area = sprite->area;
    brush.mesh.Use(atlas_->GetPicture(), DrawnLook(), area);
    if (kind_ == Kind::Filled && fill_ >= Fill::Radial90) return DrawDisc(brush, *sprite);

    static std::vector<Strip> columns, rows;  // rows from the lower edge up
    Cut(columns, kind_, static_cast<float>(Width()), static_cast<float>(area.width), static_cast<float>(sprite->left),
        static_cast<float>(sprite->right));
    Cut(rows, kind_, static_cast<float>(Height()), static_cast<float>(area.height), static_cast<float>(sprite->bottom),
        static_cast<float>(sprite->top));
    if (kind_ == Kind::Filled) FillStrip(fill_ == Fill::Horizontal ? columns : rows, fillAmount_, inverted_);

    Vector2 middle = Middle();
    float left = middle.x - Width() / 2.0f, bottom = middle.y - Height() / 2.0f;
    float pictureWidth = static_cast<float>(atlas_->GetPicture()->Width());
    float pictureHeight = static_cast<float>(atlas_->GetPicture()->Height());
    float lowest = static_cast<float>(area.y + area.height);
    Color color = DrawnTint();
    for (const Strip& row : rows)
        for (const Strip& column : columns)
            brush.Rectangle(left + column.from, bottom + row.from, left + column.to, bottom + row.to,
                            {(area.x + column.pictureFrom) / pictureWidth, (lowest - row.pictureTo) / pictureHeight},
                            {(area.x + column.pictureTo) / pictureWidth, (lowest - row.pictureFrom) / pictureHeight},
                            color, color);
}

/// The part of the rectangle that a hand sweeps over, as a fan of triangles. Angles are measured in the
/// rectangle brought to a square, so that half of the full turn always covers half of it.
void Sprite::DrawDisc(Brush& brush, const AtlasSprite& sprite) {
    struct Sweep {
        float x, y;         // the hand's foot in the unit square
        float start, full;  // degrees
    };
    static constexpr Sweep sweeps[] = {{0, 0, 90, 90}, {0.5f, 0, 180, 180}, {0.5f, 0.5f, 90, 360}};
    const Sweep& sweep = sweeps[static_cast<int>(fill_) - static_cast<int>(Fill::Radial90)];
    constexpr float radian = 0.017453292519943295f;

    const PictureArea& area = sprite.area;
    float pictureWidth = static_cast<float>(atlas_->GetPicture()->Width());
    float pictureHeight = static_cast<float>(atlas_->GetPicture()->Height());
    Region place = Covers();
    Color color = DrawnTint();
    auto corner = [&](float x, float y) {
        return brush.Corner(place.x + (x - 0.5f) * place.width, place.y + (y - 0.5f) * place.height,
                            (area.x + x * area.width) / pictureWidth, (area.y + (1 - y) * area.height) / pictureHeight,
                            color);
    };
    /// Where the hand at that angle leaves the square.
    auto edge = [&](float degrees) {
        float x = std::cos(degrees * radian), y = std::sin(degrees * radian);
        float reachX = x > 1e-6f ? (1 - sweep.x) / x : x < -1e-6f ? sweep.x / -x : 1e9f;
        float reachY = y > 1e-6f ? (1 - sweep.y) / y : y < -1e-6f ? sweep.y / -y : 1e9f;
        float reach = std::min(reachX, reachY);
        return corner(std::clamp(sweep.x + x * reach, 0.0f, 1.0f), std::clamp(sweep.y + y * reach, 0.0f, 1.0f));
    };

    // Clockwise from the start, or counter-clockwise from the end of the sweep.
    float from = inverted_ ? sweep.start - sweep.full : sweep.start;
    if (inverted_ && fill_ == Fill::Radial360) from = sweep.start;
    float turn = sweep.full * fillAmount_ * (inverted_ ? 1 : -1);
    // The fan bends at the corners of the square.
    std::vector<float> bends{0, 1};
    for (float x : {0.0f, 1.0f}) {
        for (float y : {0.0f, 1.0f}) {
            if (x == sweep.x && y == sweep.y) continue;
            float angle = std::atan2(y - sweep.y, x - sweep.x) / radian;
            float way = std::remainder((angle - from) * (inverted_ ? 1 : -1), 360.0f);
            if (way < 0) way += 360;
            if (float share = way / std::abs(turn); share > 0 && share < 1) bends.push_back(share);
        }
    }
    std::sort(bends.begin(), bends.end());
    Vertex foot = corner(sweep.x, sweep.y);
    for (size_t i = 1; i < bends.size(); ++i)
        brush.mesh.Triangle(foot, edge(from + turn * bends[i - 1]), edge(from + turn * bends[i]));
}
