/*
 * Builds signed addresses for the login server, sends them and reads the answers. Send starts a
 * request, and once Done is true the caller asks Failed, then reads single fields or lets
 * TakeAccount store the account. The answer is not kept in parsed form: Reply parses the body at
 * each call and gives an empty object for an unusable one, so that the readers need no error
 * handling of their own.
 */
#include "client/login/accounts/AccountRequest.h"

#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/net/LoginManager.h"
#include "client/net/Secrets.h"
#include "client/prelude.h"
#include "engine/net/HttpRequest.h"

#include <algorithm>
#include <set>

std::string AccountRequest::Address(const std::string& path, const Keys& keys) {
    // Values under these keys are reported to the log for hiding before they become part of an
    // address.
    static const std::set<std::string_view> secret{"password", "password2", "sfz", "trueName", "MOBILE", "CODE"};
    std::string address = LoginManager::GetLoginUrl() + path;
    char mark = '?';
    for (const auto& [key, value] : keys) {
        if (secret.contains(key) && !value.empty()) Log::Hide(value);
        // exchange hands out '?' once and '&' from then on, as in "?a=1&b=2".
        address += std::exchange(mark, '&') + std::string(key) + "=" + HttpRequest::Encode(value);
    }
    std::string signature = LoginManager::Signature();
    // Without keys the signature is the first part of the query, so its leading character has to
    // be the question mark.
    if (keys.empty()) signature[0] = '?';
    return address + signature;
}

// Does more than build the address: name and password are stored as those of the login being
// tried, and the age goes back to -1 until TakeAccount reads a year. TakeAccount later compares
// against the name stored here.
std::string AccountRequest::LoginAddress(const std::string& name, const std::string& password,
                                         const std::string& mode) {
    Ref<DataPool> pool = DataPool::instance;
    pool->roleName = pool->configVo->loginName = name;
    pool->configVo->loginPassword = password;
    GameMain::instance->age = -1;
    return Address("", {{"nickName", name}, {"password", password}, {"quickReg", mode}});
}

Ref<AccountRequest> AccountRequest::Send(const std::string& address) {
    Ref<AccountRequest> sent = New<AccountRequest>();
    sent->request_ = HttpRequest::Get(address);
    return sent;
}

bool AccountRequest::MayLink(const std::string& password) {
    if (password.empty()) Log::Error("linkedAccountPassword is not set: no login");
    return !password.empty();
}

bool AccountRequest::Done() const { return request_->Done(); }

std::string AccountRequest::Error() const { return request_->DataFailure(); }

// `requests` lists the codes that count as success. A failed transfer is tested first, since it
// leaves no code to compare. The player has been told when this returns true, so the caller only
// has to stop.
bool AccountRequest::Failed(std::initializer_list<std::string_view> requests, const char* reason) const {
    if (!Error().empty()) TellFailure(Error());
    else if (std::ranges::find(requests, Told("code")) == requests.end()) Tip(Tr(reason));
    else return false;
    return true;
}

void AccountRequest::TellFailure(const std::string& reason) {
    Log::Info(reason);
    Tip(Tr("denglu0070"));
}

Ref<Json> AccountRequest::Reply() const {
    try {
        Ref<Json> reply = Json::Parse(request_->Body());
        Secrets::HideFromLog(reply);
        // Valid JSON that is not an object, such as a list, is treated like a damaged body.
        if (reply->IsObject()) return reply;
    } catch (const BadJson&) {
    }
    return Json::MakeObject();
}

void AccountRequest::TakeAccount(const std::string& userName, const std::string& loginName,
                                 const std::string& openId) const {
    // Without a user name nothing is changed, and the former account stays in place.
    if (userName.empty()) return;
    Ref<GameMain> game = GameMain::instance;
    Ref<DataPool> pool = DataPool::instance;
    Ref<ConfigVo> config = pool->configVo;
    game->loginName = loginName;
    // Worked out before loginName is overwritten below. The stored password is kept only if it
    // belongs to the same user: if "a" is stored and the reply names "b" without a password, the
    // password becomes empty.
    const std::string known = config->loginName == userName ? config->loginPassword : "", told = Told("passWord");
    config->loginPassword = told.empty() ? known : told;
    game->userName = pool->roleName = config->loginName = userName;
    game->openId = config->openId = openId;
    // The role's number is replaced only when the reply holds a readable one.
    if (int64_t id = 0; Number::TryLong(Told("roleId"), id)) pool->roleId = static_cast<int>(id);
    Number::TryInt(Told("year"), game->age);
    TakeServers();
}

/// Only the start screen asks for them. Damaged ones keep nobody out.
void AccountRequest::TakeServers() const {
    Ref<LoginManager> start = LoginManager::loginInstance;
    Ref<Json> reply = Reply();
    if (!start || reply->IsNull("serverIds")) return;
    try {
        start->SaveServerInfoFromLoginServer(reply->At("serverIds"), reply->At("levels"), reply->At("names"));
    } catch (const BadJson& damaged) {
        Log::Warning(std::string("the account's servers: ") + damaged.what());
    }
}

std::string AccountRequest::Told(std::string_view key) const {
    Ref<Json> reply = Reply();
    return reply->IsNull(key) ? "" : reply->Get(key).ToText();
}

// Falls back to the name that LoginAddress or TakeAccount stored last.
std::string AccountRequest::Name(std::string_view key) const {
    const std::string told = Told(key);
    return told.empty() ? Data().configVo->loginName : told;
}
