#pragma once

#include "engine/scene/Node.h"

class Image;

/// A rectangle that takes touches, and with it what a picture shows. It can be disabled while its node stays visible.
/// Where several overlap, the one drawn topmost takes the touch: a node counts with the depth of its own widget, else
/// with the lowest depth below it.
class TouchArea : public Component {
public:
    Region GetArea() const { return area_; }
    void SetArea(const Region& area) { area_ = area; }
    /// Touches count on this picture too, but for its transparent parts.
    void AddPicture(Ref<Image> picture) { picture_ = picture; }
    float Width() const { return area_.width; }
    float Height() const { return area_.height; }
    /// A node that is scaled to nothing contains nothing.
    bool Contains(const Vector3& world) const;

    void OnEnable() override;
    void OnDisable() override;

private:
    Region area_{0, 0, 100, 100};
    Weak<Image> picture_;
};
