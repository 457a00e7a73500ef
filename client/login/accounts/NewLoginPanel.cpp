#include "client/login/accounts/NewLoginPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/login/accounts/AccountRequest.h"
#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/net/ChannelDefine.h"
#include "client/net/HarnothSDKManager.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/base/Digest.h"
#include "engine/net/HttpRequest.h"
#include "engine/storage/Settings.h"

void NewLoginPanel::SuperAwake() {
    BasePanel::SuperAwake();
    btnQuDaoLogin->Active(false);
}

void NewLoginPanel::OnStart() {
    listening.Add(GameEventTypeDefine::SDKLogin, Bind(this, &NewLoginPanel::OnSDKLogin));
    OnClick(Bind(this, &NewLoginPanel::BtnClick), btnYouKe->GetNode(), btnLogin->GetNode(), btnQQLogin->GetNode(),
            btnWeixinLogin->GetNode(), btnQuDaoLogin);
}

void NewLoginPanel::SetQuDaoLogin() {
    btnQuDaoLogin->Active(true);
    objLogin->Active(false);
}

void NewLoginPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnYouKe->GetNode()) {
        Panels().Create(PANEL_ID::VisitorConfirmPanel);
    } else if (clicked == btnLogin->GetNode()) {
        Panels().Create(PANEL_ID::LoginPanel);
        Panels().Destroy(intPanelId);
    } else if (clicked == btnQuDaoLogin) {
        HarnothSDKManager::GetInstance()->Login();
    }
}

void NewLoginPanel::OnSDKLogin(Value account) {
    using Account = MyDictionary<std::string, std::string>;
    Ref<Account> told = account.Get<Ref<Account>>();
    std::string openId = "harnothopenid_" + told->Get("channelNo") + "_" + told->Get("userId");
    GameMain::instance->openId = openId;
    SendLoginPkt(openId, Settings::Text("linkedAccountPassword"), "login");
    HarnothSDKManager::GetInstance()->firstLogin = 2;
}

void NewLoginPanel::SendLoginPkt(std::string nickName, std::string password, std::string quickReg) {
    if (!AccountRequest::MayLink(password)) return;
    SendPkt(AccountRequest::LoginAddress(nickName, password, quickReg));
}

Task NewLoginPanel::SendPkt(std::string url) {
    Ref<AccountRequest> request = AccountRequest::Send(url);
    co_await request;
    if (request->Failed({"login", "reg"})) {
        Log::Warning(request->Error());
        if (btnQuDaoLogin->Active()) HarnothSDKManager::GetInstance()->LoginSoon();
        co_return;
    }
    const bool login = request->Told("code") == "login", success = request->Told("state") == "success";
    if (!success && login) {  // an id without an account yet gets one
        SendLoginPkt(GameMain::instance->openId, Settings::Text("linkedAccountPassword"), "reg");
    } else if (!success) {
        Tip(Tr("denglu0129"));
    } else if (login) {
        Enter(request, request->Name("loginName"));
    } else {
        Enter(request, request->Name("userName"));
        GameMain::instance->age = 0;
        HarnothSDKManager::GetInstance()->ReportRegister();
    }
}

void NewLoginPanel::Enter(Ref<AccountRequest> request, std::string name) {
    request->TakeAccount(name, name, GameMain::instance->openId);
    Panels().Create(PANEL_ID::LoginPanel2);
    Panels().Destroy(intPanelId);
}

// ---- accounts of stores

void NewLoginPanel::SendAuthPkt(std::string, std::string, std::string sess) {
    Log::Hide(sess);
    std::string appKey = Settings::Text("tokenCheckKey"), address = Settings::Text("tokenCheckUrl");
    Log::Info(Log::Address(address));
    Ref<HttpRequest::Form> form = New<HttpRequest::Form>();
    form->Set("appKey", appKey);
    form->Set("token", sess);
    form->Set("sign", Digest::Md5Hex(sess + appKey + Settings::Text("tokenCheckSecret")));
    AwaitToken(HttpRequest::PostForm(address, form));
}

Task NewLoginPanel::AwaitToken(Ref<HttpRequest> request) {
    co_await request;
    if (std::string failure = request->Failure(); !failure.empty()) {
        Log::Warning(failure);
        co_return;
    }
    Ref<Json> reply = Json::Parse(request->Body());
    if (reply->Get("code").ToText() != "200") co_return;
    Ref<Json> account = reply->At("data");
    const std::string& channel = GameMain::instance->channelId;
    bool ownIds = channel == ChannelDefine::OPPO || channel == ChannelDefine::VIVO;
    std::string openId = ownIds && account->Has("mappingId")
                             ? "shangyouopenid_" + channel + "_" + account->Get("mappingId").ToText()
                             : "qudaoopenid_" + channel + account->Get("thirdId").ToText();
    if (channel == ChannelDefine::UC) openId += "_ALI";
    GameMain::instance->openId = openId;
    SendLoginPkt(openId, Settings::Text("linkedAccountPassword"), "login");
}
