/*
 * Checks a name and a password typed twice, and registers them as a new account or as the new name
 * of a visitor's account. An empty nickName means a new account; otherwise the old name goes along
 * and another address is used. Both ways share the same reply handling, which ends on the login
 * screen with the new account filled in. While the player types, InputSelect shows and hides the
 * warnings beside the password fields.
 */
#include "client/login/accounts/ZhuCePanel.h"

#include "client/login/accounts/AccountRequest.h"
#include "client/login/accounts/Login.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/ui/InputField.h"

#include <algorithm>

namespace {
/// Whether a character of the name lies in one of the ranges.
bool HasAny(const std::string& name, std::initializer_list<std::pair<char32_t, char32_t>> ranges) {
    // The ranges are code points, so the text is split into whole characters first; single bytes
    // of a Chinese character would match none of them. Both ends of a range belong to it, which is
    // why {'|', '|'} stands for one character.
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
    // The checks stop at the first one that refuses, so their order decides which message is
    // given. The name may hold no space, no Chinese character of the two ranges, no full-width
    // form and no bar. The password is looked at only after the name has passed.
    if (Refused(name.empty(), "diqipi0076") || Refused(name.find(' ') != std::string::npos, "denglu0113") ||
        Refused(HasAny(name, {{0x4E00, 0x9FA5}, {0xF900, 0xFA2D}}), "denglu0114") ||
        Refused(HasAny(name, {{0xFF00, 0xFFEF}, {'|', '|'}}), "denglu0115") ||
        Refused(password.empty(), "denglu0116") || Refused(Text::Length(password) < PasswordLength, "denglu0119") ||
        Refused(password != inputConfirm->GetValue(), "denglu0123"))
        return;
    AccountRequest::Keys keys{{"nickName", name}, {"password", password}, {"quickReg", "reg"}};
    // The old name tells the server which visitor's account is meant, so it is left out for a new
    // one.
    if (!nickName.empty()) keys.push_back({"oldnickName", nickName});
    SendPkt(AccountRequest::Address(nickName.empty() ? "" : "/YouKeZhangHaoCheck", keys));
}

Task ZhuCePanel::SendPkt(std::string url) {
    Ref<AccountRequest> request = AccountRequest::Send(url);
    co_await request;
    if (request->Failed({"reg", "YouKeZhangHaoCheck"})) co_return;
    // Only a refused name has its own message; every other state that is not success shares one.
    const std::string state = request->Told("state");
    if (state == "success") Registered(request);
    else Tip(Tr(state == "nicknameerror" ? "denglu0127" : "denglu0105"));
}

void ZhuCePanel::Registered(Ref<AccountRequest> request) {
    const std::string name = request->Told("userName");
    request->TakeAccount(name, name, "");
    Tip(Tr("denglu0102"));
    // Panels of both ways in are closed, whether the player came from registering, from the
    // visitor's panels or from the settings.
    Close({PANEL_ID::ZhuCePanel, PANEL_ID::RegisterPanel, PANEL_ID::VisitorLoginPanel, PANEL_ID::VisitorConfirmPanel,
           PANEL_ID::SetPanel});
    Panels().Open<Login>()->ChangeUserName(name, request->Told("passWord"));
}

// Entering a field hides its own warning. Leaving the password field checks its length, and
// leaving either field compares the two, because a change in one can make or break the match.
void ZhuCePanel::InputSelect(Ref<Node> input, bool selected) {
    bool isPassword = input == inputPassword->GetNode();
    if (selected) return Show(isPassword ? txtWarn1 : txtWarn2, false);
    if (isPassword) WarnOfLength(inputPassword->GetValue(), "denglu0120");
    Show(txtWarn2, inputPassword->GetValue() != inputConfirm->GetValue());
}
