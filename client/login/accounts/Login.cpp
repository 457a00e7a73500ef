#include "client/login/accounts/Login.h"

#include "client/config/StaticServerListPool.h"
#include "client/core/update/PackageCopyTool.h"
#include "client/login/ServerSelectPanel.h"
#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/net/LoginManager.h"
#include "client/net/PlatConfig.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelfCheckBox.h"
#include "engine/storage/CredentialStore.h"
#include "engine/ui/InputField.h"

namespace {
const std::string RECORD = "roleData";

/// The account whose password could not be read at the start. Without one in hand, the device still keeps it.
std::string unread;

/// What the record cannot hold: it has no way to tell a mark of its own from one in a value.
bool Breaks(const std::string& value) { return value.find_first_of("|\r\n") != std::string::npos; }
}

// ---- what the device remembers

void Login::SaveConfig() { Write(true); }

/// The password goes first: an old record may be the only place that still holds it.
void Login::Write(bool withOpenId) {
    const ConfigVo& config = *Data().configVo;
    for (const std::string* value : {&config.loginName, &config.openId, &config.lockCamare, &config.uiLeftRight,
                                     &config.useYaogan, &config.tuijianIndex})
        if (Breaks(*value))
            return Log::Warning("roleData: a value holds a line break or a \"|\"; the old record stays");
    if (!config.loginPassword.empty()) unread.clear();
    bool kept = !config.loginPassword.empty() ? CredentialStore::Set(config.loginName, config.loginPassword)
                                              : config.loginName == unread || CredentialStore::Remove(config.loginName);
    if (!kept) return Log::Warning("roleData: the password cannot be kept; the old record stays");
    std::string account = config.loginName + "||" + std::to_string(config.serverId);
    if (withOpenId) account += "|" + config.openId;
    Tools::CreateFile(PackageCopyTool::GetPersistentPathForIO(), RECORD,
                      account + "\r\n" + config.lockCamare + "\r\n" + config.uiLeftRight + "\r\n" + config.useYaogan +
                          "\r\n" + config.tuijianIndex);
}

void Login::LoadConfig() {
    ConfigVo& config = *Data().configVo;
    Ref<List<std::string>> lines = Tools::LoadFile(PackageCopyTool::GetPersistentPathForIO(), RECORD);
    if (!lines || lines->Count() == 0) return;
    std::string* settings[] = {&config.lockCamare, &config.uiLeftRight, &config.useYaogan, &config.tuijianIndex};
    for (int i = 1; i < lines->Count() && i <= 4; ++i) *settings[i - 1] = lines->At(i);
    std::vector<std::string> account = Text::Split(lines->At(0), "|");
    int serverId = 0;
    // A "|" in a name of an earlier version moves all that follows it.
    if (account.size() < 3 || account.size() > 4 || !Number::TryInt(account[2], serverId))
        return Log::Warning("roleData: the first line makes no sense");
    config.loginName = account[0];
    config.serverId = serverId;
    if (account.size() > 3) config.openId = account[3];
    if (account[1].empty()) {
        std::optional<std::string> password = CredentialStore::Get(config.loginName);
        unread = password ? "" : config.loginName;
        config.loginPassword = password.value_or("");
    } else {  // written by an earlier version
        Log::Hide(account[1]);
        config.loginPassword = account[1];
        SaveConfig();
    }
}

std::string Login::RandString() {
    constexpr std::string_view symbols = "0123456789abcdefghijklmnopqrstuvwxyz";
    constexpr unsigned even = 256 / symbols.size() * symbols.size();  // higher bytes would favour the first symbols
    std::string made;
    while (made.size() < 8)
        for (char byte : Random::SecureBytes(8))
            if (unsigned number = static_cast<unsigned char>(byte); number < even && made.size() < 8)
                made += symbols[number % symbols.size()];
    return made;
}

// ---- the form

void Login::SuperAwake() {
    BasePanel::SuperAwake();
    Init();
}

void Login::OnStart() { checkAgreement->Selected(true); }

/// Whoever goes back chooses the kind of account again.
void Login::ClosePanel() { Panels().Create(PANEL_ID::NewLoginPanel); }

void Login::Init() {
    OnClick(Bind(this, &Login::BtnClick), serverList, btnReturn, btnAgreement, btnPrivateRule, btnLogin, btnReg,
            btnForget);
    ChangeServerState();
    roleName->characterLimit = GameMain::instance->platId == PlatDefine::Plat_Test ? 200 : 16;
    const ConfigVo& config = *Data().configVo;
    bool linked = config.openId.find("weixinopenid_") != std::string::npos ||
                  config.openId.find("qqopenid_") != std::string::npos;
    if (!linked && !config.loginName.empty()) roleName->SetValue(config.loginName);
    if (!linked && !config.loginPassword.empty()) passWord->SetValue(config.loginPassword);
    btnLogin->Active(true);
}

void Login::ChangeUserName(std::string uname, std::string password) {
    roleName->SetValue(uname);
    passWord->SetValue(password);
}

void Login::ChangeIpPort(std::string ip, int port, int noteId, std::string) {
    Data().logicIp = this->ip = ip;
    Data().logicPort = this->port = port;
    Data().configVo->loginNote = this->noteId = noteId;
}

void Login::Create(Ref<Json> serverlist) {
    int count = serverlist->Count();
    if (count == 0) return;
    int chosen = noteId == 0 ? count - 1 : 0;
    for (int i = 0; i < count && noteId != 0; ++i)
        if (serverlist->At(i)->Int("id") == noteId) {
            chosen = i;
            break;
        }
    Ref<Json> server = serverlist->At(chosen);
    ChangeIpPort(server->Text("ip"), server->Int("port"), server->Int("id"), server->Text("name"));
}

void Login::ChangeServerState() {
    Ref<StaticServerListVo> server = GameMain::instance->serverVo;
    if (!server) return;
    bool isNew = ServerSelectPanel::IsNewest(server);
    serverName->SetText(server->serverName);
    txtState->TextColor(isNew ? Color::Bytes(115, 214, 56) : Color::Bytes(212, 67, 67));
    txtState->SetText(ServerSelectPanel::StateName(isNew));
}

void Login::ServerPicked(Value) { ChangeServerState(); }

void Login::OpenPrivateRule() {
    Panels().AddLuaPanel(static_cast<int>(PANEL_ID::PrivateRulePanel), "UI/SystemGongGaoPanel/PrivateRulePanel",
                         UIManager::OwnLayer);
}

void Login::OpenServerList(Callback<void(Value)> picked) { Panels().Open<ServerSelectPanel>()->Create(picked); }

void Login::BtnClick(Ref<Node> clicked) {
    if (clicked == btnLogin) Submit();
    else if (clicked == serverList) OpenServerList(Bind(this, &Login::ServerPicked));
    else if (clicked == btnForget) Panels().Create(PANEL_ID::PasswordResetPanel);
    else if (clicked == btnReg) Panels().Create(PANEL_ID::RegisterMobilePanel);
    else if (clicked == btnAgreement) Panels().Create(PANEL_ID::AgreementPanel);
    else if (clicked == btnPrivateRule) OpenPrivateRule();
    else if (clicked->Name() == "BtnYouKe")
        LoginManager::loginInstance->SendLoginPkt(RandString(), RandString(), "reg");
    else if (clicked == btnReturn) ClickCloseBg(clicked);
}

void Login::Submit() {
    if (!checkAgreement->Selected()) return Tip(Tr("denglu0112"));
    LoginManager::loginInstance->CheckServerState();
    std::string name = roleName->GetValue(), password = passWord->GetValue();
    if (name.empty() || password.empty() || name == "请输入用户名" || password == "*********")
        return Tip(Tr("denglu0126"));
    LoginManager::loginInstance->SendLoginPkt(name, password, PlatConfig::LoginMode());
}
