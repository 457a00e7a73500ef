#pragma once

#include "client/core/ListeningComponent.h"

class EndlessScrollView;

/// A thing in a list that answers a tap and a hold in different ways. Which one it was shows shortly after the press;
/// a press that moved the list is neither.
class TapOrHoldCell : public ListeningComponent {
public:
    Ref<EndlessScrollView> scroller;
    bool pressing = false;
    int lastY = 0;  // the list's offset when the press began

protected:
    enum class Touch { Drag, Tap, Hold };

    /// The finger came down or left. `tell` gets the thing that was pressed, which the cell may no longer show by then,
    /// and asks `Touched`.
    void Follow(bool down, Value thing, Callback<void(Value)> tell, float seconds = 0.2f);
    NOT_FOR_SCRIPTS Touch Touched();

private:
    int ListOffset();
};
