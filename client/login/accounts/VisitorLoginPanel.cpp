#include "client/login/accounts/VisitorLoginPanel.h"

#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/GameMain.h"
#include "client/login/accounts/AccountRequest.h"
#include "client/login/accounts/Login.h"
#include "client/login/accounts/RegisterMobilePanel.h"
#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/net/MobileMessageTool.h"
#include "client/net/PlatConfig.h"
#include "client/ui/UIManager.h"
#include "engine/storage/Settings.h"

void VisitorLoginPanel::CreateNickName(std::string nm) { nickName = nm; }

void VisitorLoginPanel::OnStart() {
    for (const Ref<Sprite>& button : {btnRegMobile, btnRegWeixin, btnRegQQ})
        Listener::Of(button->GetNode())->onClick = Bind(this, &VisitorLoginPanel::BtnClick);
    txtNow->SetText(nickName);
    EventCenter::instance->AddListener(GameEventTypeDefine::OnQQLogin, Bind(this, &VisitorLoginPanel::OnQQLogin));
    EventCenter::instance->AddListener(GameEventTypeDefine::OnWeixinLogin,
                                       Bind(this, &VisitorLoginPanel::OnWeixinLogin));
    StackButtons();
}

void VisitorLoginPanel::Remove() {
    EventCenter::instance->RemoveListener(GameEventTypeDefine::OnQQLogin, Bind(this, &VisitorLoginPanel::OnQQLogin));
    EventCenter::instance->RemoveListener(GameEventTypeDefine::OnWeixinLogin,
                                          Bind(this, &VisitorLoginPanel::OnWeixinLogin));
}

void VisitorLoginPanel::StackButtons() {
    btnRegQQ->GetNode()->Active(PlatConfig::ShowQQ());
    btnRegWeixin->GetNode()->Active(PlatConfig::ShowWeiXin());
    int height = 0;
    for (const Ref<Sprite>& button : {btnRegQQ, btnRegWeixin, btnRegMobile}) {
        Ref<Node> node = button->GetNode();
        if (!node->Active()) continue;
        node->Position({node->Position().x, static_cast<float>(-height), 0});
        height += button->Height();
    }
}

void VisitorLoginPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnRegMobile->GetNode())
        UIManager::instance->Open<RegisterMobilePanel>(PANEL_ID::RegisterMobilePanel)->CreateNickName(nickName);
    else if (clicked == btnRegWeixin->GetNode())
        MobileMessageTool::SendMessage(MobileMessageTool::Request_WeixinLogin, "");
    else if (clicked == btnRegQQ->GetNode()) MobileMessageTool::SendMessage(MobileMessageTool::Request_QQLogin, "");
}

void VisitorLoginPanel::OnQQLogin(Value id) {
    SendLoginPkt("qqopenid_" + id.ToText(), Settings::Text("linkedAccountPassword"), "reg");
}

void VisitorLoginPanel::OnWeixinLogin(Value id) {
    SendLoginPkt("weixinopenid_" + id.ToText(), Settings::Text("linkedAccountPassword"), "reg");
}

void VisitorLoginPanel::SendLoginPkt(std::string nickName, std::string password, std::string) {
    if (!AccountRequest::MayLink(password)) return;
    SendPkt(AccountRequest::Send(
        "/YouKeZhangHaoCheck",
        {{"nickName", nickName}, {"password", password}, {"quickReg", "reg"}, {"oldnickName", this->nickName}}));
}

Task VisitorLoginPanel::SendPkt(Ref<AccountRequest> request) {
    co_await request;
    std::string code = request->Told("code");
    if (!request->Error().empty() || (code != "reg" && code != "YouKeZhangHaoCheck")) co_return;
    if (request->Told("state") == "success") Bound(request->Told("userName"), request->Told("passWord"));
    else UIManager::instance->CreateTipsPanel("该账号已绑定！", 0);
}

void VisitorLoginPanel::Bound(const std::string& name, const std::string& password) {
    Ref<ConfigVo> config = DataPool::instance->configVo;
    GameMain::instance->loginName = GameMain::instance->openId = name;
    config->openId = config->loginName = DataPool::instance->roleName = name;
    config->loginPassword = password;
    Login::SaveConfig();
    Ref<UIManager> ui = UIManager::instance;
    if (!ui->HadOpenPanel(static_cast<int>(PANEL_ID::MainPanel))) ui->Create(PANEL_ID::LoginPanel2);
    for (PANEL_ID panel :
         {PANEL_ID::VisitorLoginPanel, PANEL_ID::VisitorConfirmPanel, PANEL_ID::SetPanel, PANEL_ID::NewLoginPanel})
        if (ui->HadOpenPanel(static_cast<int>(panel))) ui->Destroy(panel);
    ui->CreateTipsPanel("绑定成功！", 0);
}
