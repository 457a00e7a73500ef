#pragma once

#include "client/core/TimeLine.h"
#include "client/ui/controls/SelectGroup.h"

/// A box that the player ticks.
class SelfCheckBox : public Component {
public:
    int value = 0;  // told to the callback; it says which box, not how it stands
    CHILD_OR_NONE Ref<Node> select;
    CHILD_OR_NONE Ref<Node> noSelect;
    CHILD_OR_NONE Ref<Node> disable;
    CallBackFunctionWithInt callback;  // after a touch
    CallFunction disableCallback;      // a touch while it is off
    bool selected = false;
    bool enable = true;

    bool Selected() const;
    void Selected(bool selected);
    bool Enable() const;
    void Enable(bool enable);
    void ClickBtn(Ref<Node> clicked);

    void OnCreate() override;

private:
    void ShowLooks();
};
