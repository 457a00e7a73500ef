#include "client/login/accounts/AccountRequest.h"

#include "client/net/LoginManager.h"
#include "client/net/Secrets.h"
#include "client/prelude.h"
#include "engine/net/HttpRequest.h"

#include <set>

std::string AccountRequest::Address(const std::string& path, const Keys& keys) {
    static const std::set<std::string_view> secret{"password", "password2", "sfz", "trueName", "MOBILE", "CODE"};
    std::string address = LoginManager::GetLoginUrl() + path;
    char mark = '?';
    for (const auto& [key, value] : keys) {
        if (secret.contains(key) && !value.empty()) Log::Hide(value);
        address += std::exchange(mark, '&') + std::string(key) + "=" + HttpRequest::Encode(value);
    }
    std::string signature = LoginManager::Signature();
    if (keys.empty()) signature[0] = '?';
    return address + signature;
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

bool AccountRequest::Failed() const {
    if (Error().empty()) return false;
    Tip(Error());
    return true;
}

Ref<Json> AccountRequest::Reply() const {
    try {
        Ref<Json> reply = Json::Parse(request_->Body());
        Secrets::HideFromLog(reply);
        if (reply->IsObject()) return reply;
    } catch (const BadJson&) {
    }
    return Json::MakeObject();
}

std::string AccountRequest::Told(std::string_view key) const {
    Ref<Json> reply = Reply();
    return reply->IsNull(key) ? "" : reply->Get(key).ToText();
}
