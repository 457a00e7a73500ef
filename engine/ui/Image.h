#pragma once

#include "engine/ui/Widget.h"

/// Shows one picture, stretched to its size.
class Image : public Widget {
public:
    Ref<Picture> GetPicture() const { return picture_; }
    /// None shows nothing.
    void SetPicture(Ref<Picture> picture);
    /// Takes the picture's own size; without a picture the size stays.
    void MakePixelPerfect();

    void Draw(Brush& brush) override;

private:
    Ref<Picture> picture_;
};
