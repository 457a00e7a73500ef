#pragma once

#include "engine/prelude.h"

/// Keeps toasts apart from each other, off the window in front and off what was just touched, as far as the screen has
/// room.
class Toasts {
public:
    /// The newest goes above the title of that window, else below the toast before it and the title. When the screen is
    /// full of toasts that nobody can have read yet, it waits.
    static void PlaceNewest();
    /// To be called when a window has opened or closed.
    static void GiveWay();
};
