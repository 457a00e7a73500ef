#pragma once

#include "client/ui/BasePanel.h"

class AccountRequest;

/// Ties a visitor's account to a phone or to an account of another app, so that it is not lost with the device.
class PANEL(VisitorLoginPanel, "UI/LoginPanel/VisitorLoginPanel") VisitorLoginPanel : public BasePanel {
public:
    CHILD Ref<Sprite> btnRegMobile;
    CHILD Ref<Sprite> btnRegWeixin;
    CHILD Ref<Sprite> btnRegQQ;
    CHILD Ref<Label> txtNow;
    std::string nickName;  // the visitor's account

    void CreateNickName(std::string nm);
    void BtnClick(Ref<Node> clicked);
    // The phone's side tells the id of the other app's account.
    void OnQQLogin(Value id);
    void OnWeixinLogin(Value id);
    void SendLoginPkt(std::string nickName, std::string password, std::string quickReg);

    void OnStart() override;

private:
    void StackButtons();
    Task SendPkt(std::string url);
    void Bound(Ref<AccountRequest> request);
};
