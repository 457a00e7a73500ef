#include "client/ui/MetarialChange.h"

#include <cmath>

/// It draws in place of the image, which keeps the size, colour and depth.
void MetarialChange::OnStart() {
    initialBeamOffset = static_cast<float>(Random::Int(0, 2));
    if (!render) render = GetNode()->Get<Image>();
    Depth(render->Depth());
    if (!render->GetPicture()) return;  // a copy of one that has taken it over
    picture = render->GetPicture();
    render->SetPicture(nullptr);
}

Vector2 MetarialChange::Offset() const {
    return {Clock::Time() * offX + initialBeamOffset, Clock::Time() * offY + initialBeamOffset};
}

/// The frame shows the end of one picture and the beginning of the next, in both directions.
void MetarialChange::Draw(Brush& brush) {
    if (!picture) return;
    Vector2 offset = Offset(), middle = render->Middle();
    float u = offset.x - std::floor(offset.x), v = offset.y - std::floor(offset.y);
    float width = static_cast<float>(render->Width()), height = static_cast<float>(render->Height());
    float left = middle.x - width / 2, bottom = middle.y - height / 2;
    struct Span {
        float from, to, picture;  // within the frame, and where the picture is then
    };
    brush.mesh.Use(picture);
    for (const Span& x : {Span{0, 1 - u, u}, Span{1 - u, 1, 0}})
        for (const Span& y : {Span{0, 1 - v, v}, Span{1 - v, 1, 0}})
            if (x.to > x.from && y.to > y.from)
                brush.Rectangle(left + x.from * width, bottom + y.from * height, left + x.to * width,
                                bottom + y.to * height, {x.picture, 1 - y.picture - (y.to - y.from)},
                                {x.picture + x.to - x.from, 1 - y.picture}, render->Tint(), render->Tint());
}
