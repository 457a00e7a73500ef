#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;

/// An entry in a strip of filters. The one at the strip's marker is chosen; a drag or a tap brings it there.
class FilterBar : public EndlessScrollerBar {
public:
    // For `pos`, beside a feature's own values.
    static constexpr int All = -1;
    static constexpr int Spacer = 0;  // an end of the strip, so that the outer entries reach the marker

    int pos = All;
    CHILD Ref<Node> container;
    CHILD Ref<Node> imgSelect;
    CHILD Ref<Node> imgUnSelect;

    /// Gives a strip a row of one template for each value, between two ends of the template `entry` + "Empty", and
    /// brings `All`, which is one of them, to the marker in the middle of its window.
    static void Fill(Ref<EndlessScrollView> strip, std::string entry, Ref<List<int>> values);
    /// The value that has come to the marker; `Spacer` as long as the chosen one stands there.
    static int Arrived(Ref<EndlessScrollView> strip, Ref<Node> marker, int chosen);
    static void Mark(Ref<EndlessScrollView> strip, int chosen);

    void Create(Value data) override;
    void BtnClick(Ref<Node> clicked) override;
    void SetSelect(int chosen);
    /// Draws what `pos` stands for.
    virtual void ShowView();
};
