#pragma once

#include "engine/ui/ClipPanel.h"

/// Shows a long row of equal items with a few nodes, its children: one that leaves the panel at an end comes back at
/// the other. Items are counted from the node's own place on, to the right or upwards.
class WrapContent : public Component {
public:
    int itemSize = 100;
    /// The first and the last item there is.
    int lowest = 0;
    int highest = 0;
    /// A child, its place among the children and the item that it shows from now on.
    Callback<void(Ref<Node>, int, int)> showItem;
    /// When true, the next `Wrap` calls `showItem` for every child, also for those that stay.
    bool firstTime = false;

    /// Takes its children in the order in which they lie, puts them side by side from the first item on, and follows
    /// the moves of the panel above from now on.
    void Arrange();
    void Wrap();

    void OnDestroy() override;

private:
    void OnMove(Ref<ClipPanel> panel);
    void Show(size_t child);

    bool vertical_ = true;
    Ref<ClipPanel> panel_;
    std::vector<Ref<Node>> items_;
};
