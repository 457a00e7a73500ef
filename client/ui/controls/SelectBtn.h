#pragma once

#include "engine/prelude.h"

/// One button of a `SelectGroup`, with a look for each of its states.
class SelectBtn : public Component {
public:
    int index = 0;  // its value in the group
    CHILD_OR_NONE Ref<Node> select;
    CHILD_OR_NONE Ref<Node> noSelect;
    CHILD_OR_NONE Ref<Node> disable;
    bool ifSel = false;
    bool childClick = false;  // the looks take the clicks, not the button's own node

    bool Enable() const;
    void Enable(bool enable);
    void SelectChange(bool sel);

private:
    bool _enable = true;
};
