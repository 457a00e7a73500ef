/*
 * Gives the account forms their common checks and wiring. Wire ties buttons and inputs to the
 * virtual BtnClick and InputSelect, so each form answers in its own override. The time of the last
 * code lies in the shared data and not in the form.
 */
#include "client/login/accounts/AccountForm.h"

#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "engine/ui/InputField.h"

// Gives `wrong` back unchanged, so a form can join several checks with || and stop at the first
// reason told.
bool AccountForm::Refused(bool wrong, const std::string& reason) {
    if (wrong) Tip(Tr(reason));
    return wrong;
}

bool AccountForm::MustWaitForCode() {
    // With a code sent at 100, a try at 130 has 30 seconds left. At 160 the rest is 0, which still
    // refuses; only a negative rest lets the player go on.
    float left = Data().codeTime + 60 - Clock::Time();
    if (left >= 0) Tip(Tr("denglu0140", static_cast<int>(left)));
    return left >= 0;
}

void AccountForm::CodeWasSent() { Data().codeTime = Clock::Time(); }

void AccountForm::Close(std::initializer_list<PANEL_ID> panels) {
    for (PANEL_ID panel : panels) Panels().Destroy(panel);
}

void AccountForm::Show(const Ref<Label>& warning, bool show) {
    if (warning) warning->GetNode()->Active(show);
}

void AccountForm::Wire(std::initializer_list<Ref<Node>> buttons, std::initializer_list<Ref<InputField>> inputs) {
    for (const Ref<Node>& button : buttons) OnClick(Bind(this, &AccountForm::BtnClick), button);
    for (const Ref<InputField>& input : inputs)
        Listener::Of(input->GetNode())->onFocus = Bind(this, &AccountForm::InputSelect);
    Show(txtWarn1, false);
    Show(txtWarn2, false);
}

void AccountForm::WarnOfLength(const std::string& password, const std::string& warning) {
    // Lengths 1 to 5 show the warning, 7 and more hide it, and 0 or 6 leave it alone.
    int length = Text::Length(password);
    if (length > 0 && length < PasswordLength && txtWarn1) txtWarn1->SetText(Tr(warning));
    if ((length > 0 && length < PasswordLength) || length > PasswordLength) Show(txtWarn1, length < PasswordLength);
}
