/*
 * Flips the tick on a click while the box is enabled and then calls `callback`; while it is
 * disabled, a click reaches only `disableCallback` and changes nothing.
 */
#include "client/ui/controls/SelfCheckBox.h"

void SelfCheckBox::OnCreate() {
    OnClick(Bind(this, &SelfCheckBox::ClickBtn), GetNode());
    if (disable) disable->Active(false);
    if (select) select->Active(false);
    if (noSelect) noSelect->Active(true);
}

void SelfCheckBox::ShowLooks() {
    if (select) select->Active(enable && selected);
    if (noSelect) noSelect->Active(enable && !selected);
    if (disable) disable->Active(!enable);
}

bool SelfCheckBox::Selected() const { return selected; }

// Calls no callback, so code can set the tick without starting what a touch starts.
void SelfCheckBox::Selected(bool selected) {
    this->selected = selected;
    if (select) select->Active(selected);
    if (noSelect) noSelect->Active(!selected);
}

bool SelfCheckBox::Enable() const { return enable; }

void SelfCheckBox::Enable(bool enable) {
    this->enable = enable;
    // All three looks are set, since disabling hides both tick looks and enabling must bring back
    // the one that fits `selected`.
    ShowLooks();
}

void SelfCheckBox::ClickBtn(Ref<Node>) {
    if (!enable) {
        if (disableCallback) disableCallback();
        return;
    }
    Selected(!selected);
    // The tick has already changed, so the callback can read the new state from `Selected`.
    if (callback) callback(value);
}
