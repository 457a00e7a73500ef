/*
 * Changes the password of the account that is logged in. The new password is checked here, but the
 * old one is judged by the server alone. After a success the account is taken over again and saved
 * before the panel goes away.
 */
#include "client/login/accounts/ZhuCeResetPanel.h"

#include "client/login/accounts/AccountRequest.h"
#include "client/login/accounts/Login.h"
#include "client/prelude.h"
#include "engine/ui/InputField.h"

void ZhuCeResetPanel::OnStart() { Wire({btnZhuChe}, {txtOld, txtPassWord, txtPasswordConfirm}); }

void ZhuCeResetPanel::BtnClick(Ref<Node>) {
    std::string password = txtPassWord->GetValue(), account = GameMain::instance->userName;
    // The account is tested last and without a message: with no user name in the game, the click
    // simply does nothing.
    if (Refused(password.empty(), "denglu0117") || Refused(Text::Length(password) < PasswordLength, "denglu0119") ||
        Refused(password != txtPasswordConfirm->GetValue(), "denglu0123") || account.empty())
        return;
    // The key "password" carries the old password and "password2" the new one.
    SendPkt(AccountRequest::Address(
        "/ChangePassWord", {{"nickName", account}, {"password", txtOld->GetValue()}, {"password2", password}}));
}

Task ZhuCeResetPanel::SendPkt(std::string url) {
    Ref<AccountRequest> request = AccountRequest::Send(url);
    co_await request;
    if (request->Failed({"ChangePassWord"})) co_return;
    if (Refused(request->Told("state") != "success", "denglu0118")) co_return;
    const GameMain& game = *GameMain::instance;
    // Only the password has changed, so the login name and the open id are handed back as the game
    // already holds them.
    request->TakeAccount(request->Name("userName"), game.loginName, game.openId);
    Login::SaveConfig();  // the next start logs in with it
    Tip(Tr("denglu0124"));
    Panels().Destroy(intPanelId);
}

void ZhuCeResetPanel::InputSelect(Ref<Node> input, bool selected) {
    // The old password has no rule to check while typing, so leaving its field changes no warning.
    if (selected || input == txtOld->GetNode()) return;
    bool differ = txtPassWord->GetValue() != txtPasswordConfirm->GetValue();
    if (input == txtPasswordConfirm->GetNode()) {
        if (differ) Show(txtWarn2, true);
        return;
    }
    // An empty field is not called too short: with length 0 neither the text nor the length test
    // applies.
    int length = Text::Length(txtPassWord->GetValue());
    if (length > 0 && txtWarn1) txtWarn1->SetText(length < PasswordLength ? Tr("denglu0121") : "");
    Show(txtWarn1, differ || (length > 0 && length < PasswordLength));
}
