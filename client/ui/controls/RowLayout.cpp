/*
 * Goes over the shown children twice: the first pass adds up their lengths and gaps, the second
 * places them one after the other from the start that the anchor gives. This is repeated late in
 * every frame, so changes need no call from outside.
 */
#include "client/ui/controls/RowLayout.h"

#include <algorithm>
#include <cmath>

namespace {
/// What a child covers along the row, measured from its own position in the direction of the row.
struct Extent {
    float before = 0, length = 0;
};

Extent ExtentOf(const Node& child, bool vertical) {
    Ref<Widget> widget = child.Get<Widget>();
    // A child without a widget has no length, but it still takes a gap.
    if (!widget) return {};
    Vector3 scale = child.Scale();
    float length = std::abs(vertical ? widget->Height() * scale.y : widget->Width() * scale.x);
    // Negated for a column, because y grows upwards while the column runs down.
    float middle = vertical ? -widget->Middle().y * scale.y : widget->Middle().x * scale.x;
    // For a length of 100, a child whose position is its centre gets 50 before it; one whose
    // position is its left edge has its middle at 50 and gets 0.
    return {length / 2 - middle, length};
}
}

float RowLayout::Arrange() {
    Ref<Node> row = GetNode();
    auto forEachShown = [&](auto visit) {
        for (int i = 0; i < row->ChildCount(); ++i)
            if (Ref<Node> child = row->Child(i); child->Active() && !child->Dying())
                visit(*child, ExtentOf(*child, vertical));
    };
    // Cancels the gap after the last child: two children of 100 with gap 8 give -8 + 108 + 108 =
    // 208. An empty row would stay at -8, which the maximum below lifts to 0.
    float length = -gap;
    forEachShown([&](Node&, Extent extent) { length += extent.length + gap; });
    length = std::max(length, 0.0f);

    float start = anchor == Anchor::Start ? 0 : anchor == Anchor::Middle ? -length / 2 : -length;
    forEachShown([&](Node& child, Extent extent) {
        Vector3 place = child.Position();
        float along = std::round(start + extent.before);
        if (vertical) place.y = -along;
        else place.x = along;
        // Written only on a real change, so a row at rest moves nothing from frame to frame.
        if (place != child.Position()) child.Position(place);
        start += extent.length + gap;
    });
    return length;
}

void RowLayout::OnLateFrame() { Arrange(); }
