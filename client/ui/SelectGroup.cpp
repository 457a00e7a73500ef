/*
 * Keeps one button of a group selected and reports clicks through three callbacks. Clicks arrive
 * at `BtnClick`, which moves the selection with `SetIndex`; code that calls `SetIndex` itself
 * changes the selection without any callback.
 */
#include "client/ui/SelectGroup.h"

#include "client/ui/SelectBtn.h"

void SelectGroup::OnStart() {
    // A list that is already filled is kept.
    if (selects->Count() == 0)
        for (const Ref<SelectBtn>& button : *GetNode()->GetBelow<SelectBtn>()) selects->Add(button);
    Wire();
}

void SelectGroup::ExitStart(Ref<List<Ref<SelectBtn>>> buttons) {
    selects = buttons;
    Wire();
}

void SelectGroup::Wire() {
    auto wire = [this](const Ref<Node>& node) {
        // Assigning replaces the former handler, so wiring a button twice does not make it fire
        // twice.
        if (node) Listener::Of(node)->onClick = Bind(this, &SelectGroup::BtnClick);
    };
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
    for (const Ref<SelectBtn>& button : *selects) button->SelectChange(button->index == nowSelect);
}

void SelectGroup::BtnClick(Ref<Node> clicked) {
    Ref<SelectBtn> button = clicked->GetAbove<SelectBtn>();
    // This test comes before `Enable`, so the selected button reports a repeated click even while
    // disabled.
    if (button->index == nowSelect) {
        if (callBackReclick) callBackReclick(nowSelect);
    } else if (!button->Enable()) {
        if (callBackDisable) callBackDisable(button->index);
    } else {
        // Selects first, so that the callback already finds the new `nowSelect`.
        SetIndex(button->index);
        if (callBack) callBack(nowSelect);
    }
}
