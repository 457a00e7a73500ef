/*
 * Stores both numbers and derives the bar's width and the text from them. A change runs as a tween
 * of 0.3 seconds, but a count of 0 is shown at once.
 */
#include "client/ui/controls/RateBar.h"

#include "client/core/forms/OutOf.h"

#include <algorithm>

namespace {
int WidthOf(const RateBar& bar) {
    // Capped at the full width: with width 720, 150 of 600 gives 180 and 900 of 600 gives 720.
    // Both update methods raise `total` to at least 1 first, so the division holds.
    return static_cast<int>(std::min(static_cast<float>(bar.now) / bar.total, 1.0f) * bar.width);
}
}

void RateBar::UpdateView(int now, int total) {
    if (now == 0) return UpdateViewNow(now, total);
    this->now = now;
    this->total = std::max(total, 1);
    TweenWidth::Begin(bar->GetNode(), 0.3f, WidthOf(*this));
    txt->SetText(OutOf(now, this->total));
}

void RateBar::UpdateViewNow(int now, int total) {
    this->now = now;
    this->total = std::max(total, 1);
    // A tween that is still running would overwrite the width set below.
    if (Ref<TweenWidth> tween = bar->GetNode()->Get<TweenWidth>()) tween->Enabled(false);
    bar->Width(WidthOf(*this));
    txt->SetText(OutOf(now, this->total));
}

void RateBar::Add(int amount) { UpdateView(now + amount, total); }
void RateBar::Delete(int amount) { UpdateView(now - amount, total); }
