#include "client/equip/forge/RongLianSetPanel.h"

#include "client/equip/forge/Appraisal.h"
#include "client/core/localStorage.h"
#include "client/prelude.h"
#include "client/ui/controls/SelfCheckBox.h"

void RongLianSetPanel::SuperAwake() {
    OnClick(Bind(this, &RongLianSetPanel::BtnClick), btnOK);
    Ref<List<bool>> flags = Appraisal::AutoSmeltFlags();
    for (int i = 0; i < std::min(flags->Count(), boxes->Count()); ++i) boxes->At(i)->Selected(flags->At(i));
}

void RongLianSetPanel::Create(Callback<void()> cb) { cbOK = cb; }

void RongLianSetPanel::BtnClick(Ref<Node>) {
    std::vector<std::string> fields;
    for (const Ref<SelfCheckBox>& box : *boxes) fields.push_back(box->Selected() ? "true" : "false");
    std::string choice = Text::Join(fields, "|");
    localStorage::setItem(Appraisal::AutoSmeltKey(), choice);
    Log::Info(choice);
    cbOK();
    Panels().DestroyInt(intPanelId);
}
