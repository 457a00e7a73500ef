#include "client/ui/lists/RowWindow.h"

#include "client/ui/lists/ListTool.h"

#include <algorithm>
#include <cmath>

namespace {
constexpr float Rounding = 0.01f;
}

float RowWindow::ContentLength() { return StartOf(EntryCount()); }

void RowWindow::ReachBetween(Ref<Node> top, Ref<Node> bottom) {
    upperEnd = top;
    lowerEnd = bottom;
    FollowEnds();
}

bool RowWindow::HasEnds() { return upperEnd.Lock() && lowerEnd.Lock(); }

void RowWindow::FollowEnds() {
    Ref<Node> top = upperEnd.Lock(), bottom = lowerEnd.Lock(), own = GetNode();
    if (!top || !bottom) return;
    Ref<ClipPanel> panel = own->Get<ClipPanel>();
    const float height = ListTool::HeightBetween(top, bottom);
    const float middle = ListTool::HeightBetween(top, own->Parent()) - height / 2 - panel->ClipOffset().y;
    const Vector3 place = own->Position();
    if (panel->BaseClipRegion() != Region{0, 0, panel->Width(), height})
        panel->BaseClipRegion({0, 0, panel->Width(), height});
    if (std::abs(place.y - middle) > Rounding) own->Position({place.x, middle, place.z});
}

float RowWindow::Within(float place) {
    return std::clamp(place, 0.0f, std::max(ContentLength() - WindowLength(), 0.0f));
}

RowWindow::Span RowWindow::EntriesAt(float place, float before, float behind) {
    const int first = EntryAt(place - before), count = EntryCount();
    const float end = place + WindowLength() + behind;
    int last = first;
    while (last < count && StartOf(last) <= end) ++last;
    return {first, last};
}

int RowWindow::EntryAt(float place) {
    int first = 0;
    for (int behind = EntryCount(); first < behind;) {
        int between = (first + behind) / 2;
        if (StartOf(between + 1) >= place) behind = between;
        else first = between + 1;
    }
    return first;
}
