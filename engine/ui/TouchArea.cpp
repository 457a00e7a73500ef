/*
 * Tests a world point against the rectangle in the node's own space, then against the visible
 * pixels of an added picture, which may reach beyond the rectangle. Switching the area on or off
 * is noted on its node.
 */
#include "engine/ui/TouchArea.h"

#include "engine/ui/Handlers.h"
#include "engine/ui/Image.h"
#include "engine/ui/Touches.h"

#include <cmath>

namespace {
/// False where the picture is transparent, and beside it.
bool Shows(const Image& image, const Vector3& world) {
    const Ref<Picture> picture = image.GetPicture();
    if (!picture) return false;
    const Vector3 point = image.GetNode()->ToLocal(world);
    const Region area = image.Covers();
    auto pixel = [](float place, float length, int pixels) {
        // The place is measured from the middle: with length 100 and 200 pixels, -50 gives 0 and
        // 25 gives 150. Rounding down keeps a point just before the edge at -1, where a bare cast
        // would give 0.
        return static_cast<int>(std::floor((place / length + 0.5f) * static_cast<float>(pixels)));
    };
    // The vertical difference is reversed so that the upper edge gives row 0.
    return picture
               ->At(pixel(point.x - area.x, area.width, picture->Width()),
                    pixel(area.y - point.y, area.height, picture->Height()))
               .a > 0;
}
}

bool TouchArea::Contains(const Vector3& world) const {
    if (!OwnNode()) return false;
    Transform place = OwnNode()->To(nullptr);
    // A zero determinant, as from a scale of 0 on one axis, leaves no inverse to bring the point
    // back with.
    if (place.a * place.d == place.b * place.c) return false;
    Vector3 point = place.Undo(world);
    if (std::abs(point.x - area_.x) <= area_.width / 2 && std::abs(point.y - area_.y) <= area_.height / 2) return true;
    Ref<Image> picture = picture_.Lock();
    return picture && Shows(*picture, world);
}

void TouchArea::OnEnable() { OwnNode()->NoteChange(); }

void TouchArea::OnDisable() {
    OwnNode()->NoteChange();
    // Switched off alone it only takes no new touches.
    if (!Handlers::InPlay(GetNode())) Touches::Lose(GetNode());
}
