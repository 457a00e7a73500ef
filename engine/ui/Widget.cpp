/*
 * Holds a rectangle's size, pivot and tint and calls `Changed` when one of them is set to
 * something new. A touch area on the same node is kept in step if that is switched on. Sizes that
 * follow from content are marked stale by `FitLater` and computed when a getter asks.
 */
#include "engine/ui/Widget.h"

#include "engine/ui/TouchArea.h"

#include <algorithm>

void Widget::Size(int width, int height) {
    width = std::max(width, 0);
    height = std::max(height, 0);
    if (width == width_ && height == height_) return;
    width_ = width;
    height_ = height;
    OnResized();
    ResizeTouchArea();
    Changed();
}

void Widget::SetPivot(Pivot pivot) {
    if (pivot == pivot_) return;
    pivot_ = pivot;
    ResizeTouchArea();
    Changed();
}

Vector2 Widget::Middle() const {
    // Pivots count row by row: Right is 5, so column 2, row 1, and at width 100 the middle is
    // (-50, 0).
    int column = static_cast<int>(pivot_) % 3, row = static_cast<int>(pivot_) / 3;
    return {(1 - column) * Width() / 2.0f, (row - 1) * Height() / 2.0f};
}

void Widget::Tint(const Color& color) {
    if (color == tint_) return;
    tint_ = color;
    Changed();
}

Region Widget::Covers() const {
    Vector2 middle = Middle();
    return {middle.x, middle.y, static_cast<float>(Width()), static_cast<float>(Height())};
}

void Widget::FitLater() {
    unfitted_ = true;
    if (resizesTouchArea_) FitNow();
    Changed();
}

void Widget::FitNow() {
    // Cleared first, so that asking for the size within `Fit` does not start it again.
    unfitted_ = false;
    Fit();
}

/// Whoever draws the widget learned of the change when it began.
void Widget::SetFittedSize(int width, int height) {
    if (width == width_ && height == height_) return;
    width_ = width;
    height_ = height;
    ResizeTouchArea();
}

void Widget::ResizesTouchArea(bool resizes) {
    resizesTouchArea_ = resizes;
    ResizeTouchArea();
}

void Widget::ResizeTouchArea() {
    if (!resizesTouchArea_ || !OwnNode()) return;
    if (Ref<TouchArea> area = OwnNode()->Get<TouchArea>()) area->SetArea(Covers());
}
