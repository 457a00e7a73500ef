#pragma once

#include "engine/prelude.h"

/// A row of stars, which are its children.
class StarRow : public Component {
public:
    /// The first `lit` of `slots` stars shine and the others are grey; the rest of the row is hidden.
    void Show(int lit, int slots);
};
