/*
 * Shows the stored flags in the boxes and, on OK, stores the new choice as one string such as
 * "true|false|true", calls back and closes.
 */
#include "client/equip/forge/RongLianSetPanel.h"

#include "client/core/localStorage.h"
#include "client/equip/forge/Appraisal.h"
#include "client/prelude.h"
#include "client/ui/controls/SelfCheckBox.h"

void RongLianSetPanel::SuperAwake() {
    OnClick(Bind(this, &RongLianSetPanel::BtnClick), btnOK);
    // With four flags for six boxes, the last two keep their state.
    Ref<List<bool>> flags = Appraisal::AutoSmeltFlags();
    // Without a stored flag a box shows what the template says.
    for (int i = 0; i < boxes->Count(); ++i)
        boxes->At(i)->Selected(i < flags->Count() ? flags->At(i) : boxes->At(i)->Selected());
}

void RongLianSetPanel::Create(Callback<void()> cb) { cbOK = cb; }

void RongLianSetPanel::BtnClick(Ref<Node>) {
    std::vector<std::string> fields;
    for (const Ref<SelfCheckBox>& box : *boxes) fields.push_back(box->Selected() ? "true" : "false");
    std::string choice = Text::Join(fields, "|");
    // Stored before `cbOK` runs, so the callback can already read the new choice.
    localStorage::setItem(Appraisal::AutoSmeltKey(), choice);
    Log::Info(choice);
    cbOK();
    Panels().DestroyInt(intPanelId);
}
