#include "engine/ui/TouchArea.h"

#include "engine/ui/Handlers.h"
#include "engine/ui/Touches.h"

bool TouchArea::Contains(const Vector3& world) const {
    if (!OwnNode()) return false;
    Transform place = OwnNode()->To(nullptr);
    if (place.a * place.d == place.b * place.c) return false;
    Vector3 point = place.Undo(world);
    return std::abs(point.x - area_.x) <= area_.width / 2 && std::abs(point.y - area_.y) <= area_.height / 2;
}

void TouchArea::OnEnable() { OwnNode()->NoteChange(); }

void TouchArea::OnDisable() {
    OwnNode()->NoteChange();
    // Switched off alone it only takes no new touches.
    if (!Handlers::InPlay(GetNode())) Touches::Lose(GetNode());
}
