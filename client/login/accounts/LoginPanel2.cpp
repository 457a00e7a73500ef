#include "client/login/accounts/LoginPanel2.h"

#include "client/config/StaticServerListPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/login/ServerSelectPanel.h"
#include "client/login/accounts/Login.h"
#include "client/login/accounts/NewLoginPanel.h"
#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/net/HarnothSDKManager.h"
#include "client/net/LoginManager.h"
#include "client/net/PlatConfig.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelfCheckBox.h"

void LoginPanel2::SaveConfig() { Login::Write(false); }
std::string LoginPanel2::RandString() { return Login::RandString(); }

void LoginPanel2::OnStart() {
    checkAgreement->Selected(true);
    OnClick(Bind(this, &LoginPanel2::BtnClick), serverList, btnAgreement, btnLogin, btnPrivateRule, btnAccountCenter);
    ChangeServerState();
    btnLogin->Active(true);
    btnAccountCenter->Active(HarnothSDKManager::GetInstance()->Enable);
    listening.Add(GameEventTypeDefine::Logout, Bind(this, &LoginPanel2::Logout));
}

void LoginPanel2::ChangeServerState() {
    Ref<StaticServerListVo> server = GameMain::instance->serverVo;
    if (!server) return;
    bool isNew = ServerSelectPanel::IsNewest(server);
    serverName->SetText(server->serverName);
    txtState->Gradient(true);
    txtState->GradientTop(isNew ? Color::Bytes(58, 210, 156) : Color::Bytes(208, 54, 69));
    txtState->GradientBottom(isNew ? Color::Bytes(148, 210, 156) : Color::Bytes(255, 148, 149));
    txtState->SetText(ServerSelectPanel::StateName(isNew));
    imgState->SpriteName(isNew ? "img_xinfu" : "img_huobao");
}

void LoginPanel2::ServerPicked(Value) { ChangeServerState(); }

void LoginPanel2::BtnClick(Ref<Node> clicked) {
    if (clicked == btnLogin) LinkServer();
    else if (clicked == btnPrivateRule) Login::OpenPrivateRule();
    else if (clicked == serverList) Login::OpenServerList(Bind(this, &LoginPanel2::ServerPicked));
    else if (clicked == btnAgreement) Panels().Create(PANEL_ID::AgreementPanel);
    else if (clicked == btnAccountCenter) HarnothSDKManager::GetInstance()->AccountCenter();
}

void LoginPanel2::LinkServer() {
    LoginManager::loginInstance->CheckServerState();
    Ref<StaticServerListVo> server = GameMain::instance->serverVo;
    if (!server) return ServerSelectPanel::TellNoServer();
    Data().configVo->serverId = server->serverId;
    Data().staticServerListVo = server;
    Login::SaveConfig();
    GetNode()->Active(false);
    Events().CallEvent(GameEventTypeDefine::ShowLoginEft, Ref<LoginPanel2>(this));
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &LoginPanel2::Enter), 0.1f, {}, GetNode());
}

void LoginPanel2::Enter(Value) {
    GameMain::instance->DestroyNet();  // to a server that said no
    GameMain::instance->LinkServer();
    Panels().Destroy(PANEL_ID::LoginPanel2);
}

void LoginPanel2::Logout(Value) {
    if (!PlatConfig::IsOversea()) return;
    Panels().Destroy(PANEL_ID::LoginPanel2);
    HarnothSDKManager::GetInstance()->Login();
    Panels().Open<NewLoginPanel>()->SetQuDaoLogin();
}
