#include "client/login/accounts/AccountForm.h"

#include "client/model/DataPool.h"
#include "client/ui/UIManager.h"
#include "engine/ui/InputField.h"

void AccountForm::Tip(const std::string& text) { UIManager::instance->CreateTipsPanel(text, 0); }

bool AccountForm::Refused(bool wrong, const std::string& tip) {
    if (wrong) Tip(tip);
    return wrong;
}

bool AccountForm::MustWaitForCode() {
    float left = DataPool::instance->codeTime + 60 - Clock::Time();
    return Refused(left >= 0, std::to_string(static_cast<int>(left)) + "秒后才能再次接收验证码");
}

void AccountForm::CodeWasSent() { DataPool::instance->codeTime = Clock::Time(); }

void AccountForm::Close(std::initializer_list<PANEL_ID> panels) {
    for (PANEL_ID panel : panels)
        if (UIManager::instance->HadOpenPanel(static_cast<int>(panel))) UIManager::instance->Destroy(panel);
}

void AccountForm::Show(const Ref<Label>& warning, bool show) {
    if (warning) warning->GetNode()->Active(show);
}

void AccountForm::Wire(std::initializer_list<Ref<Node>> buttons, std::initializer_list<Ref<InputField>> inputs) {
    for (const Ref<Node>& button : buttons) Listener::Of(button)->onClick = Bind(this, &AccountForm::BtnClick);
    for (const Ref<InputField>& input : inputs)
        Listener::Of(input->GetNode())->onFocus = Bind(this, &AccountForm::InputSelect);
    Show(txtWarn1, false);
    Show(txtWarn2, false);
}

void AccountForm::WarnOfLength(const std::string& password, const std::string& warning) {
    int length = Text::Length(password);
    if (length > 0 && length < PasswordLength && txtWarn1) txtWarn1->SetText(warning);
    if ((length > 0 && length < PasswordLength) || length > PasswordLength) Show(txtWarn1, length < PasswordLength);
}
