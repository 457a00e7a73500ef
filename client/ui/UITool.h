#pragma once

#include "engine/prelude.h"

/// Puts widgets into a row or a column of their container, whatever their pivots. Those that start at an edge return
/// the length with a gap behind each widget.
class UITool {
public:
    using Widgets = RefList<Widget>;

    /// Centred on the container, which gets the row's length.
    static void SetWidgetCenter(Ref<Widget> container, Widgets widgets, bool horizontal, int space);
    /// From a widget's middle to its pivot.
    static Vector3 GetCenterWidgetOffset(Ref<Widget> widget);
    /// The container keeps its size.
    static float SetWidgetLeft(Ref<Widget> container, Widgets widgets, float space);
    // These give the container the row's length.
    static float SetWidgetRight(Ref<Widget> container, Widgets widgets, float space);
    static float SetWidgetTop(Ref<Widget> container, Widgets widgets, float space);
    static float SetWidgetBottom(Ref<Widget> container, Widgets widgets, float space);
};
