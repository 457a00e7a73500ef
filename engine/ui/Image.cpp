/*
 * Draws a picture over the widget's area, cut into up to four rectangles when the material shifts
 * it.
 */
#include "engine/ui/Image.h"

void Image::SetPicture(Ref<Picture> picture) {
    if (picture == picture_) return;
    picture_ = std::move(picture);
    Changed();
}

void Image::MakePixelPerfect() {
    if (picture_) Size(picture_->Width(), picture_->Height());
}

void Image::Draw(Brush& brush) {
    if (!picture_ || Alpha() <= 0) return;
    Region area = Covers();
    brush.mesh.Use(picture_, DrawnLook(), {0, 0, picture_->Width(), picture_->Height()});
    float left = area.x - area.width / 2, bottom = area.y - area.height / 2;
    Vector2 offset = GivenMaterial() ? GivenMaterial()->mainTextureOffset : Vector2();
    // Only the fraction of the offset counts, so -0.25 acts as 0.75.
    float u = offset.x - std::floor(offset.x), v = offset.y - std::floor(offset.y);

    // A shifted picture shows its end and then its beginning, in both directions.
    struct Span {
        float from, to, picture;  // within the frame, and where the picture is at `from`
    };
    // With u at 0.25, the first span fills 0 to 0.75 of the width with the picture from 0.25 on,
    // and the second fills the rest with its first quarter. Without a shift the second span is
    // empty and is skipped, which leaves one rectangle.
    for (const Span& x : {Span{0, 1 - u, u}, Span{1 - u, 1, 0}})
        for (const Span& y : {Span{0, 1 - v, v}, Span{1 - v, 1, 0}})
            if (x.to > x.from && y.to > y.from)
                brush.Rectangle(left + x.from * area.width, bottom + y.from * area.height, left + x.to * area.width,
                                bottom + y.to * area.height, {x.picture, 1 - y.picture - (y.to - y.from)},
                                {x.picture + x.to - x.from, 1 - y.picture}, DrawnTint(), DrawnTint());
}
