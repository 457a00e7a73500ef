#pragma once

#include "engine/prelude.h"

class SelectBtn;

using CallBackFunctionWithInt = Callback<void(int)>;

/// Tabs: one of its buttons is selected. Without buttons of its own it takes those below its node.
class SelectGroup : public Component {
public:
    RefList<SelectBtn> selects = NewList();
    int nowSelect = 0;
    // Only a touch calls them, with the button's index.
    CallBackFunctionWithInt callBack;
    CallBackFunctionWithInt callBackDisable;
    CallBackFunctionWithInt callBackReclick;  // on the selected one

    void OnStart() override;
    /// For buttons that were made by code.
    void ExitStart(RefList<SelectBtn> buttons);
    void SetIndex(int index);
    void ChangeSelect();
    void BtnClick(Ref<Node> clicked);

private:
    void Gather();
    void Wire();
};
