#pragma once

#include "client/ui/BasePanel.h"

class AccountRequest;
class HttpRequest;

/// The first question of the start screen: which kind of account. It also logs in the accounts of the publisher and of
/// stores, which the login server knows by their ids.
class PANEL(NewLoginPanel, "UI/LoginPanel/NewLoginPanel") NewLoginPanel : public BasePanel {
public:
    CHILD Ref<Sprite> btnYouKe;
    CHILD Ref<Sprite> btnLogin;
    CHILD Ref<Sprite> btnQQLogin;
    CHILD Ref<Sprite> btnWeixinLogin;
    CHILD Ref<Node> objLogin;  // all of them
    CHILD Ref<Node> btnQuDaoLogin;

    /// Shows nothing but the publisher's login.
    void SetQuDaoLogin();
    void BtnClick(Ref<Node> clicked);
    void OnSDKLogin(Value account);
    void SendLoginPkt(std::string nickName, std::string password, std::string quickReg);
    /// Has a store's token checked, then logs in.
    void SendAuthPkt(std::string channelId, std::string userId, std::string sess);

    void SuperAwake() override;
    void OnStart() override;

private:
    Task SendPkt(std::string url);
    Task AwaitToken(Ref<HttpRequest> request);
    void Enter(Ref<AccountRequest> request, std::string name);
};
