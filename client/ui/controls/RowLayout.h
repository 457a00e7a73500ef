#pragma once

#include "engine/prelude.h"

/// Keeps its active children side by side, each with the width of its own widget, and closes the gap that a hidden
/// one leaves. It follows changes of texts and sizes before the frame is drawn.
class RowLayout : public Component {
public:
    /// Which point of the row stands on the node. The start of a column is its top.
    enum class Anchor { Start, Middle, End };

    Anchor anchor = Anchor::Middle;
    bool vertical = false;
    float gap = 8;

    /// Lays the children out at once and gives the length of the row.
    float Arrange();

    void OnLateFrame() override;
};
