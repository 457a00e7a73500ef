#pragma once

#include "engine/prelude.h"

class EndlessScrollView;

/// The list of tabs that filters a formation editor's heroes by class.
class ClassWheel {
public:
    static void Fill(Ref<EndlessScrollView> wheel);
    /// The `pos` of the tab that is nearest to the marker.
    static int Nearest(Ref<EndlessScrollView> wheel, Ref<Node> marker);
    static void Mark(Ref<EndlessScrollView> wheel, int pos);
};
