#include "client/login/accounts/ZhuCePanel.h"

#include "client/login/accounts/AccountRequest.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/ui/InputField.h"

#include <algorithm>

namespace {
/// Whether a character of the name lies in one of the ranges.
bool HasAny(const std::string& name, std::initializer_list<std::pair<char32_t, char32_t>> ranges) {
    std::u32string characters = Text::Characters(name);
    return std::any_of(characters.begin(), characters.end(), [&](char32_t character) {
        return std::any_of(ranges.begin(), ranges.end(),
                           [&](const auto& range) { return character >= range.first && character <= range.second; });
    });
}
}

void ZhuCePanel::OnStart() { Wire({btnZhuChe}, {inputPassword, inputConfirm}); }

void ZhuCePanel::CreateNickName(std::string nm) { nickName = nm; }

void ZhuCePanel::BtnClick(Ref<Node>) {
    std::string name = inputUserName->GetValue(), password = inputPassword->GetValue();
    if (Refused(name.empty(), Tr("diqipi0076")) ||
        Refused(name.find(' ') != std::string::npos, "用户名中不能含有空格") ||
        Refused(HasAny(name, {{0x4E00, 0x9FA5}, {0xF900, 0xFA2D}}), "用户名中不能含有中文") ||
        Refused(HasAny(name, {{0xFF00, 0xFFEF}, {'|', '|'}}), "用户名中不能含有标点符号") ||
        Refused(password.empty(), "密码不能为空") || Refused(Text::Length(password) < PasswordLength, "密码长度不足") ||
        Refused(password != inputConfirm->GetValue(), "密码与确认密码不同"))
        return;
    AccountRequest::Keys keys{{"nickName", name}, {"password", password}, {"quickReg", "reg"}};
    if (!nickName.empty()) keys.push_back({"oldnickName", nickName});
    SendPkt(AccountRequest::Address(nickName.empty() ? "" : "/YouKeZhangHaoCheck", keys));
}

Task ZhuCePanel::SendPkt(std::string url) {
    Ref<AccountRequest> request = AccountRequest::Send(url);
    co_await request;
    std::string code = request->Told("code"), state = request->Told("state");
    if (request->Failed() || (code != "reg" && code != "YouKeZhangHaoCheck")) co_return;
    if (state == "success") Registered(request);
    else Tip(state == "nicknameerror" ? "游客账号不存在" : "注册失败，用户名已存在");
}

/// The login form that opens shows the new account.
void ZhuCePanel::Registered(Ref<AccountRequest> request) {
    const std::string name = request->Told("userName");
    request->TakeAccount(name, name, "");
    Tip("注册成功");
    Close({PANEL_ID::ZhuCePanel, PANEL_ID::RegisterPanel, PANEL_ID::VisitorLoginPanel, PANEL_ID::VisitorConfirmPanel,
           PANEL_ID::SetPanel});
    Panels().Create(PANEL_ID::LoginPanel);
}

void ZhuCePanel::InputSelect(Ref<Node> input, bool selected) {
    bool isPassword = input == inputPassword->GetNode();
    if (selected) return Show(isPassword ? txtWarn1 : txtWarn2, false);
    if (isPassword) WarnOfLength(inputPassword->GetValue(), "密码长度不能少于六位");
    Show(txtWarn2, inputPassword->GetValue() != inputConfirm->GetValue());
}
