#pragma once

#include "engine/prelude.h"

/// A bar that grows with a share of a whole, and the two numbers as "now/total".
class RateBar : public Component {
public:
    CHILD Ref<Sprite> bar;
    CHILD Ref<Label> txt;
    int width = 720;  // of the full bar
    int now = 0;
    int total = 0;

    /// The bar moves to its new width.
    void UpdateView(int now, int total);
    /// It has it at once.
    void UpdateViewNow(int now, int total);
    void Add(int amount);
    void Delete(int amount);
};
