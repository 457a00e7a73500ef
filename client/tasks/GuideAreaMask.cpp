/*
 * Lays four dark pieces and an optional frame around a rectangle, and tests points against it.
 * Points must be in the same local space as position.
 */
#include "client/tasks/GuideAreaMask.h"

#include <cmath>

void GuideAreaMask::SetPosition(Vector3 position, int width, int height) {
    this->position = position;
    this->width = width;
    this->height = height;
    ShowView();
}

void GuideAreaMask::ShowView() {
    constexpr int FrameMargin = 15;
    if (texC) {
        texC->GetNode()->Position(position);
        // The frame exceeds the hole by 15 in all, 7.5 on each side.
        texC->Size(width + FrameMargin, height + FrameMargin);
    }
    // Dividing as float keeps the half: a width of 75 gives 37.5.
    const Vector3 right{static_cast<float>(width) / 2, 0, 0}, up{0, static_cast<float>(height) / 2, 0};
    texL->GetNode()->Position(position - right);
    texR->GetNode()->Position(position + right);
    texU->GetNode()->Position(position + up);
    texD->GetNode()->Position(position - up);
    texU->Width(width);
    texD->Width(width);
}

bool GuideAreaMask::IfInArea(Vector3 point) {
    return std::abs(point.x - position.x) < static_cast<float>(width) / 2 &&
           std::abs(point.y - position.y) < static_cast<float>(height) / 2;
}
