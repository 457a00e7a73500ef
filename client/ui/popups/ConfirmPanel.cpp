/*
 * Shows a question and passes the stored parameter of the chosen answer to its callback, then
 * closes.
 */
#include "client/ui/popups/ConfirmPanel.h"

#include "client/prelude.h"
#include "client/ui/PanelId.h"

void ConfirmPanel::SuperAwake() { OnClick(Bind(this, &ConfirmPanel::BtnClick), btnOK, btnCancel); }

/// An open dialog takes the new question; the callbacks of the old one are never called.
void ConfirmPanel::Create(std::string desc, CallBackFunctionWithObject OK, Value paramOK,
                          CallBackFunctionWithObject Cancel, Value paramCancel) {
    txtDesc->SetText(desc);
    this->OK = OK;
    this->paramOK = paramOK;
    this->Cancel = Cancel;
    this->paramCancel = paramCancel;
}

void ConfirmPanel::BtnClick(Ref<Node> clicked) {
    // The answer is told by the node's name, so renaming a button in the template breaks it. The
    // member is emptied before its callback runs, so one Create yields at most one call of it.
    if (clicked->Name() == "btnOK") std::exchange(OK, nullptr)(paramOK);
    else if (clicked->Name() == "btnCancel") std::exchange(Cancel, nullptr)(paramCancel);
    Panels().Destroy(PANEL_ID::ConfirmPanel);
}

void ConfirmPanel::ClickCloseBg(Ref<Node>) { BtnClick(btnCancel); }
