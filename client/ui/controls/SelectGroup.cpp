/*
 * Connects the buttons' clicks and sends each down one of three ways: the selected button again, a
 * disabled one, or another one, which then becomes selected. `SetIndex` changes the looks without
 * a callback, so code can choose a tab silently.
 */
#include "client/ui/controls/SelectGroup.h"

#include "client/ui/controls/SelectBtn.h"

/// A panel may choose a tab before the group starts.
void SelectGroup::Gather() {
    // Both `OnStart` and `ChangeSelect` come here, and only an empty list is filled, so no button
    // is added twice and those from `ExitStart` stay.
    if (selects->IsEmpty()) selects->AddAll(GetNode()->GetBelow<SelectBtn>());
}

void SelectGroup::OnStart() {
    Gather();
    Wire();
}

void SelectGroup::ExitStart(RefList<SelectBtn> buttons) {
    selects = buttons;
    Wire();
}

void SelectGroup::Wire() {
    auto wire = [this](const Ref<Node>& node) { OnClick(Bind(this, &SelectGroup::BtnClick), node); };
    for (const Ref<SelectBtn>& button : *selects) {
        if (!button->childClick) {
            wire(button->GetNode());
            continue;
        }
        wire(button->select);
        wire(button->noSelect);
        wire(button->disable);
    }
}

void SelectGroup::SetIndex(int index) {
    nowSelect = index;
    ChangeSelect();
}

void SelectGroup::ChangeSelect() {
    Gather();
    for (const Ref<SelectBtn>& button : *selects) button->SelectChange(button->index == nowSelect);
}

void SelectGroup::BtnClick(Ref<Node> clicked) {
    // With `childClick` the clicked node is one of the looks, so the button is searched for
    // upwards.
    Ref<SelectBtn> button = clicked->GetAbove<SelectBtn>();
    // Tested before `Enable`, so the selected button reports a second click even while it is
    // disabled.
    if (button->index == nowSelect) {
        if (callBackReclick) callBackReclick(nowSelect);
    } else if (!button->Enable()) {
        if (callBackDisable) callBackDisable(button->index);
    } else {
        SetIndex(button->index);
        // By now `nowSelect` and the looks are those of the new button.
        if (callBack) callBack(nowSelect);
    }
}
