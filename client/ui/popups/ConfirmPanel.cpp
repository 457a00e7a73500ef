#include "client/ui/popups/ConfirmPanel.h"

#include "client/ui/UIManager.h"

void ConfirmPanel::SuperAwake() {
    Listener::Of(btnOK)->onClick = Bind(this, &ConfirmPanel::BtnClick);
    Listener::Of(btnCancel)->onClick = Bind(this, &ConfirmPanel::BtnClick);
}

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
    if (clicked->Name() == "btnOK") std::exchange(OK, nullptr)(paramOK);
    else if (clicked->Name() == "btnCancel") std::exchange(Cancel, nullptr)(paramCancel);
    UIManager::instance->Destroy(PANEL_ID::ConfirmPanel);
}

void ConfirmPanel::ClickCloseBg(Ref<Node>) { BtnClick(btnCancel); }
