/*
 * Lays widgets out along one axis, so that rows and columns share the same arithmetic.
 * `PivotPlace` turns a pivot into a fraction of the widget's size, and `Axis` picks x and width or
 * y and height. Positions are those of the pivots, so each placing corrects for the widget's own
 * pivot. Upwards is positive: side 1 is the right or the top.
 */
#include "client/ui/UITool.h"

namespace {
/// Where the pivot stands between the widget's middle and its edges, -0.5 to 0.5 on both axes.
Vector2 PivotPlace(const Ref<Widget>& widget) {
    // Pivots count row by row from the top left: 0 gives (-0.5, 0.5), 4 the middle (0, 0) and 8
    // gives (0.5, -0.5).
    int pivot = static_cast<int>(widget->GetPivot());
    return {static_cast<float>(pivot % 3 - 1) / 2, static_cast<float>(1 - pivot / 3) / 2};
}

struct Axis {
    bool horizontal;

    float Length(const Ref<Widget>& widget) const {
        return static_cast<float>(horizontal ? widget->Width() : widget->Height());
    }
    float Pivot(const Ref<Widget>& widget) const { return horizontal ? PivotPlace(widget).x : PivotPlace(widget).y; }
    void Place(const Ref<Widget>& widget, float at) const {
        Vector3 position = widget->GetNode()->Position();
        (horizontal ? position.x : position.y) = at;
        widget->GetNode()->Position(position);
    }
    void Resize(const Ref<Widget>& container, float length) const {
        if (horizontal) container->Width(static_cast<int>(length));
        else container->Height(static_cast<int>(length));
    }
};

/// One behind the other from the container's edge on that side: -1 the left or lower one, 1 the other.
float FromEdge(const Axis& axis, int side, const Ref<Widget>& container, const UITool::Widgets& widgets, float space) {
    float edge = (side * 0.5f - axis.Pivot(container)) * axis.Length(container);
    float advance = 0;
    for (const Ref<Widget>& widget : *widgets) {
        float length = axis.Length(widget);
        // For side -1, a container 200 long and widgets 40 long, all with centred pivots, the edge
        // is -100. With a space of 10 the widgets stand at -80 and -30, and 100 is returned.
        axis.Place(widget, edge - side * (advance + (0.5f - side * axis.Pivot(widget)) * length));
        advance += length + space;
    }
    return advance;
}

float FromEdgeResized(const Axis& axis, int side, const Ref<Widget>& container, const UITool::Widgets& widgets,
                      float space) {
    // Without widgets the container keeps its size instead of shrinking to 0.
    if (widgets->Count() == 0) return 0;
    float length = FromEdge(axis, side, container, widgets, space);
    axis.Resize(container, length);
    return length;
}
}

Vector3 UITool::GetCenterWidgetOffset(Ref<Widget> widget) {
    Vector2 place = PivotPlace(widget);
    return {place.x * widget->Width(), place.y * widget->Height(), 0};
}

void UITool::SetWidgetCenter(Ref<Widget> container, Widgets widgets, bool horizontal, int space) {
    if (widgets->Count() == 0) return;
    Axis axis{horizontal};
    // Starts at minus one gap, because the loop adds a gap for each widget: two of 40 with space
    // 10 give 90.
    float total = static_cast<float>(-space);
    for (const Ref<Widget>& widget : *widgets) total += axis.Length(widget) + space;
    axis.Resize(container, total);
    float direction = horizontal ? 1.0f : -1.0f, at = -total / 2;
    for (const Ref<Widget>& widget : *widgets) {
        float length = axis.Length(widget);
        // In that example the middles lie at -25 and 25 from the container's origin. A column
        // turns the sign, so its first widget is on top.
        axis.Place(widget, direction * (at + length / 2) + axis.Pivot(widget) * length);
        at += length + space;
    }
}

float UITool::SetWidgetLeft(Ref<Widget> container, Widgets widgets, float space) {
    return FromEdge({true}, -1, container, widgets, space);
}
float UITool::SetWidgetRight(Ref<Widget> container, Widgets widgets, float space) {
    return FromEdgeResized({true}, 1, container, widgets, space);
}
float UITool::SetWidgetTop(Ref<Widget> container, Widgets widgets, float space) {
    return FromEdgeResized({false}, 1, container, widgets, space);
}
float UITool::SetWidgetBottom(Ref<Widget> container, Widgets widgets, float space) {
    return FromEdgeResized({false}, -1, container, widgets, space);
}
