/*
 * Keeps the enabled and the selected state apart and switches the look nodes to match them; a look
 * that the template does not have is skipped.
 */
#include "client/ui/controls/SelectBtn.h"

namespace {
void ShowLook(const Ref<Node>& look, bool show) {
    if (look) look->Active(show);
}
}

bool SelectBtn::Enable() const { return _enable; }

void SelectBtn::Enable(bool enable) {
    _enable = enable;
    ShowLook(select, enable && ifSel);
    ShowLook(noSelect, enable && !ifSel);
    ShowLook(disable, !enable);
}

void SelectBtn::SelectChange(bool sel) {
    ifSel = sel;
    ShowLook(select, sel);
    ShowLook(noSelect, !sel);
}
