/*
 * Leads the player from the start scene to a game server. A login or registration goes out through
 * AccountRequest, a coroutine waits for the answer, and success stores the account before a link
 * is started. CheckRealName is another way to the link and sends an identity with the age worked
 * out from it. These paths meet in LinkServer, while the link itself is made by GameMain. Besides
 * that, the code shows a notice fetched at start and merges the account's roles into a list kept
 * on the device.
 */
#include "client/net/LoginManager.h"

#include "client/config/StaticServerListPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/localStorage.h"
#include "client/core/update/UrlTool.h"
#include "client/login/FangChenMiHelper.h"
#include "client/login/ServerStatePanel.h"
#include "client/login/accounts/AccountRequest.h"
#include "client/login/accounts/Login.h"
#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/net/Opcodes.h"
#include "client/net/PlatConfig.h"
#include "client/net/Secrets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/net/HttpRequest.h"
#include "engine/storage/Settings.h"

#include <chrono>

Ref<LoginManager> LoginManager::loginInstance;

void LoginManager::StartUIManager() {
    UIManager::StartUIManager();
    loginInstance = this;
    CheckServerState();
}

void LoginManager::OnStart() {
    Events().AddListener(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &UIManager::SuccessTip));
}

std::string LoginManager::GetLoginUrl() {
    Ref<GameMain> game = GameMain::instance;
    bool test = game->platId == PlatDefine::Plat_Test || game->debugMode;
    return Settings::Text(test ? "testLoginServer" : "loginServer");
}

std::string LoginManager::Signature() {
    Ref<DataPool> pool = DataPool::instance;
    int keyTime = static_cast<int>(pool->GetServerTime() / 1000);
    // The key is made from the same whole second that goes out as keyTime; a server time of
    // 1700000000999 gives 1700000000. Six characters from the second on are used, so "abcdefgh"
    // would give "bcdefg".
    return "&sign=" + pool->GetKey(keyTime).substr(1, 6) + "&keyTime=" + Number::ToText(keyTime);
}

// ---- the account

void LoginManager::SendLoginPkt(std::string nickName, std::string password, std::string quickReg) {
    AwaitLogin(AccountRequest::Send(AccountRequest::LoginAddress(nickName, password, quickReg)));
}

Task LoginManager::AwaitLogin(Ref<AccountRequest> request) {
    co_await request;
    if (request->Failed({"login", "reg"})) co_return;
    const bool login = request->Told("code") == "login";
    const std::string state = request->Told("state");
    // A failed registration has one message whatever the state; a failed login tells "fenghao"
    // apart from the other states.
    if (state != "success") Tip(Tr(!login ? "denglu0105" : state == "fenghao" ? "denglu0103" : "denglu0104"));
    else if (login) LoggedIn(request);
    else Registered(request);
}

void LoginManager::LoggedIn(Ref<AccountRequest> request) {
    const std::string userName = request->Name("userName"), loginName = request->Name("loginName");
    bool linked = false;
    // One mark in either name is enough to count the account as linked, and only then is the user
    // name handed on as the third value.
    for (const char* mark : {"qqopenid_", "weixinopenid_"})
        linked |= userName.find(mark) != std::string::npos || loginName.find(mark) != std::string::npos;
    request->TakeAccount(userName, loginName, linked ? userName : "");
    Ref<GameMain> game = GameMain::instance;
    // Quick login skips the choice of a server: the remembered one becomes the current one here
    // and is linked below, while otherwise LoginPanel2 opens.
    if (quickLogin) {
        Data().configVo->serverId = game->serverVo->serverId;
        Data().staticServerListVo = game->serverVo;
    }
    Login::SaveConfig();
    Panels().Destroy(PANEL_ID::LoginPanel);
    Panels().Destroy(PANEL_ID::NewLoginPanel);  // the player may have looked for another account meanwhile
    Tip(Tr("denglu0101"));
    if (quickLogin) LinkServer();
    else Panels().Create(PANEL_ID::LoginPanel2);
}

void LoginManager::Registered(Ref<AccountRequest> request) {
    Tip(Tr("denglu0102"));
    const std::string name = request->Name("userName");
    request->TakeAccount(name, name, "");
    Login::SaveConfig();
    Panels().Destroy(PANEL_ID::LoginPanel);
    LinkServer();
    GameMain::instance->LinkServer();
}

void LoginManager::LinkServer() {
    Events().CallEvent(GameEventTypeDefine::ShowLoginEft, Ref<LoginManager>(this));
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &LoginManager::LinkGameServer), 0.1f, {}, GetNode());
}

void LoginManager::LinkGameServer(Value) { GameMain::instance->LinkServer(); }

// ---- the notice

void LoginManager::CheckServerState() {
    if (GameMain::instance->inReview) return;
    // The random number makes a repeated address unlikely, so that a cache on the way does not
    // answer with an old text.
    AwaitServerState(
        HttpRequest::Get(UrlTool::GetPackageUrl() + "config.txt?a=" + Number::ToText(Random::Int(0, 9999999))));
}

Task LoginManager::AwaitServerState(Ref<HttpRequest> request) {
    co_await request;
    if (!request->Error().empty()) {
        AccountRequest::TellFailure(request->Error());
        co_return;
    }
    if (!request->DataFailure().empty()) co_return;  // an error page is no notice
    std::vector<std::string> lines = Text::Split(request->Body(), "\r\n");
    // The first line is a switch and must contain a "1" somewhere; the lines after it are the
    // notice. With "1", "Hello" and "Bye" the panel gets "Hello" and "Bye", each followed by a
    // line break.
    if (lines.size() < 2 || lines[0].find('1') == std::string::npos) co_return;
    std::string notice;
    for (size_t i = 1; i < lines.size(); ++i) notice += lines[i] + "\n";
    // In front of the news, which opens later.
    constexpr int PopupLayer = 2;
    Panels().Open<ServerStatePanel>(PopupLayer)->Create(notice);
}

// ---- who plays

namespace {
/// The age in years by the birth date inside an identity number, today on this device; -1 when there is none.
int AgeOf(const std::string& identity) {
    using namespace std::chrono;
    int year = 0, month = 0, day = 0;
    // Counted from zero, the year stands at 6 to 9, the month at 10 and 11, the day at 12 and 13:
    // "19900307" there reads as 7 March 1990. A part that is not a number ends in -1.
    if (!Number::TryInt(Text::Sub(identity, 6, 4), year) || !Number::TryInt(Text::Sub(identity, 10, 2), month) ||
        !Number::TryInt(Text::Sub(identity, 12, 2), day))
        return -1;
    year_month_day birth = std::chrono::year(year) / month / day;
    // Catches dates that parse but do not exist, such as 31 February.
    if (!birth.ok()) return -1;
    time_t now = static_cast<time_t>(Clock::UtcMillis() / 1000);
    tm local{};
    localtime_r(&now, &local);
    // Adding the offset from UTC turns now into local wall time, so that a new day begins at local
    // midnight.
    int64_t lived = now + local.tm_gmtoff - sys_seconds(sys_days(birth)).time_since_epoch().count();
    // The seconds lived are read as a moment after the start of 1970, whose year minus 1970 is the
    // age: 631152000 seconds fall on 1 January 1990 and give 20. A birth date in the future gives
    // -1.
    return lived < 0 ? -1 : New<MyDateTime>(lived, 0)->Year() - 1970;
}
}

void LoginManager::CheckRealName(Ref<Json> form) {
    const bool test = GameMain::instance->platId == PlatDefine::Plat_Test,
               asked = !test || (FangChenMiHelper::instance && FangChenMiHelper::instance->testMode);
    // On the test platform the check runs only in testMode. Whoever is not asked links at once,
    // and age stays as it was.
    if (!form || !asked || !PlatConfig::AtHome()) return LinkServer();
    Secrets::HideFromLog(form);
    std::string identity = form->Text("IdCard");
    if (identity.empty()) return;
    int age = AgeOf(identity);
    if (age < 0) return Tip(Tr("denglu0106"));
    std::string address = AccountRequest::Address("/ShiMingRenZheng", {{"nickName", GameMain::instance->userName},
                                                                       {"sfz", identity},
                                                                       {"trueName", form->Text("RealName")},
                                                                       {"year", Number::ToText(age)}});
    AwaitRealName(AccountRequest::Send(address), age);
}

Task LoginManager::AwaitRealName(Ref<AccountRequest> request, int age) {
    co_await request;
    if (request->Failed({"ShiMingRenZheng"}, "denglu0106")) co_return;
    if (request->Told("state") == "success") {
        // Kept only once the server has confirmed the identity, and before the link starts.
        GameMain::instance->age = age;
        LinkServer();
    } else {
        Tip(Tr("denglu0106"));
    }
}

// ---- the servers on which the account plays

namespace {
const std::string SERVERS = "myServer1";
}

void LoginManager::SaveServerInfoFromLoginServer(Ref<Json> serverIds, Ref<Json> levels, Ref<Json> names) {
    const std::string& account = GameMain::instance->loginName;
    Ref<Json> known = localStorage::getArray(SERVERS), servers = Json::MakeArray();
    std::vector<int> own;
    // Entries of other accounts are carried over too, while malformed ones are dropped; own
    // gathers just the servers this account already has.
    for (int i = 0; i < known->Count(); ++i) {
        Ref<Json> server = known->At(i);
        Value id = server->Get("serverId"), owner = server->Get("loginName");
        if (!id.Is<int>() || !owner.Is<std::string>()) continue;
        servers->Add(server);
        if (owner.Get<std::string>() == account) own.push_back(id.Get<int>());
    }
    // The three arrays belong together by index. A server in own is skipped, so its stored name
    // and level stay: with 1 and 2 known and 2 and 3 arriving, only 3 is added.
    for (int i = 0; i < serverIds->Count(); ++i) {
        Value id = serverIds->Get(i), level = levels->Get(i);
        if (!id.Is<int>() || !level.Is<int>() || std::ranges::count(own, id.Get<int>())) continue;
        Ref<Json> server = Json::MakeObject();
        server->Set("serverId", id);
        server->Set("loginName", account);
        const std::string name = names->Get(i).ToText();
        server->Set("name", name == "null" ? "" : name);  // what a role without a name comes as
        server->Set("level", level);
        servers->Add(server);
    }
    localStorage::setItem(SERVERS, servers->Count() ? servers->ToText() : "");
}
