#pragma once

#include "client/ui/UIManager.h"

class AccountRequest;
class HttpRequest;
class StaticServerListPool;

/// The panel manager of the start scene. It also checks the account with the login server, by HTTP, and leads
/// from there to the chosen game server.
class LoginManager : public UIManager {
public:
    static Ref<LoginManager> loginInstance;

    bool quickLogin = false;  // with the remembered account and server
    Ref<StaticServerListPool> staticServerListPool;

    void StartUIManager() override;
    void OnStart() override;

    /// Without a "/" at its end. Asked for in every scene.
    static std::string GetLoginUrl();
    /// The end of every query to the login server: "&sign=..&keyTime=..".
    static std::string Signature();
    /// Logs in or registers: "login", "ioslogin" or "reg".
    void SendLoginPkt(std::string nickName, std::string password, std::string quickReg);
    /// Shows the notice of the update server, when there is one.
    void CheckServerState();
    /// Tells the login server who plays, then links. The form has "IdCard" and "RealName".
    void CheckRealName(Ref<Json> form);
    void LinkServer();
    /// Takes the account's roles into the device's list of servers.
    void SaveServerInfoFromLoginServer(Ref<Json> serverIds, Ref<Json> levels, Ref<Json> names);

private:
    Task AwaitLogin(Ref<AccountRequest> request);
    Task AwaitServerState(Ref<HttpRequest> request);
    Task AwaitRealName(Ref<AccountRequest> request, int age);
    void LoggedIn(Ref<AccountRequest> request);
    void Registered(Ref<AccountRequest> request);
    void LinkGameServer(Value);
};
