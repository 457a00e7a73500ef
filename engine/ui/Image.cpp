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
    brush.Rectangle(area.x - area.width / 2, area.y - area.height / 2, area.x + area.width / 2,
                    area.y + area.height / 2, {0, 0}, {1, 1}, DrawnTint(), DrawnTint());
}
