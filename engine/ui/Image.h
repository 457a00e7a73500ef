#pragma once

#include "engine/ui/Widget.h"

/// Shows one picture, stretched to its size.
class Image : public Widget {
public:
    Ref<Picture> GetPicture() const { return picture_; }
    /// A null picture shows nothing.
    void SetPicture(Ref<Picture> picture);
    /// Resizes to the picture's native size; without a picture the size stays.
    void MakePixelPerfect();

    void Draw(Brush& brush) override;

private:
    Ref<Picture> picture_;
};
