#pragma once

#include "engine/prelude.h"

/// Keeps toasts apart from each other, off the window in front and off what was just touched, as far as the screen has
/// room.
class Toasts {
public:
    /// The newest goes above the title of that window, or ends below one at the top of the screen, and lifts those
    /// before it. When they have no room and nobody can have read them yet, it waits.
    static void PlaceNewest();
    /// To be called when a window has opened or closed.
    static void GiveWay();
};
