#pragma once

#include "engine/prelude.h"

/// Gives a long screen's spare room to a list or its ground: the lower edge keeps its distance from the screen's end,
/// the upper edge and the children stay. A node that has no size moves down instead.
class Lengthen : public Component {
public:
    /// The node hangs from the top, below the notch, and so gets the room of both ends.
    bool fromTop = false;
    /// The node keeps its size and moves up by this share of the room below the notch.
    float rise = 0;

    /// What a long screen has more below its notch than the design.
    static float SpareRoom();

    void OnCreate() override;
};
