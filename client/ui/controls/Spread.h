#pragma once

#include "engine/prelude.h"

/// On a page of a `TallWindow` that has no list: its children move apart to fill the room that other pages give theirs.
/// They stand from top to bottom.
class Spread : public Component {
public:
    void By(float room);
};
