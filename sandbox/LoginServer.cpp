#include "sandbox/LoginServer.h"

#include "engine/base/Digest.h"
#include "engine/base/Log.h"
#include "engine/storage/Files.h"

namespace {
Ref<Json> State(const std::string& code, const std::string& state) {
    Ref<Json> reply = Json::MakeObject();
    reply->Set("code", code);
    reply->Set("state", state);
    return reply;
}
}

LoginServer::LoginServer(std::string file, std::string keySalt) : file_(std::move(file)), keySalt_(std::move(keySalt)) {
    if (auto text = Files::Read(file_)) {
        Ref<Json> saved = Json::Parse(*text);
        for (int i = 0; i < saved->Count(); ++i) {
            Ref<Json> account = saved->At(i);
            accounts_[account->Text("name")] = {account->Text("password"), account->Int("roleId")};
        }
    }
}

void LoginServer::Save() const {
    Ref<Json> all = Json::MakeArray();
    for (const auto& [name, account] : accounts_) {
        Ref<Json> entry = Json::MakeObject();
        entry->Set("name", name);
        entry->Set("password", account.password);
        entry->Set("roleId", account.roleId);
        all->Add(entry);
    }
    Files::Write(file_, all->ToText(), Files::Readers::OwnerOnly);
}

bool LoginServer::Signed(const ServerRequest& request) const {
    return request.Field("sign") == Digest::Sha1Hex(keySalt_ + request.Field("keyTime")).substr(1, 6);
}

ServerAnswer LoginServer::Answer(const ServerRequest& request) {
    std::string path = request.path.substr(request.path.rfind('/') + 1);
    if (path == "login") path = "";
    if (path != "ServerTime" && path != "JiLu" && !Signed(request)) {
        Log::Error("login server: wrong signature for /" + path);
        return {.status = 403, .body = "{}"};
    }
    Ref<Json> reply = Reply(path, request);
    if (!reply) return {.status = 404, .body = "{}"};
    return {.body = reply->ToText()};
}

Ref<Json> LoginServer::Accepted(const std::string& code, const std::string& name) const {
    const Account& account = accounts_.at(name);
    Ref<Json> reply = State(code, "success");
    reply->Set("userName", name);
    reply->Set("loginName", name);
    reply->Set("passWord", account.password);
    reply->Set("roleId", account.roleId);
    return reply;
}

Ref<Json> LoginServer::Register(const std::string& code, const std::string& name, const std::string& password,
                                const char* refusal) {
    if (name.empty() || accounts_.count(name)) return State(code, refusal);
    accounts_[name] = {password, static_cast<int>(accounts_.size()) + 10001};
    Save();
    return Accepted(code, name);
}

Ref<Json> LoginServer::Enter(const ServerRequest& request) {
    std::string name = request.Field("nickName"), password = request.Field("password");
    if (request.Field("quickReg") == "reg") return Register("reg", name, password, "error");
    auto account = accounts_.find(name);
    if (account == accounts_.end() || account->second.password != password) return State("login", "error");
    if (name.rfind("banned", 0) == 0) return State("login", "fenghao");
    Ref<Json> reply = Accepted("login", name);
    reply->Set("year", 30);
    return reply;
}

Ref<Json> LoginServer::Reply(const std::string& path, const ServerRequest& request) {
    std::string name = request.Field("nickName"), password = request.Field("password"), phone = request.Field("MOBILE");
    bool codeFits = request.Field("CODE") == phoneCode;
    if (path.empty()) return Enter(request);
    if (path == "ServerTime") {
        Ref<Json> reply = Json::MakeObject();
        reply->Set("code", "GetServerTime");
        reply->Set("serverTime", now());
        return reply;
    }
    if (path == "JiLu") return Json::MakeObject();
    if (path == "YouKeReg") {
        // Visitors are known by the form of their names: "qal", seven characters, "zu".
        std::string number = std::to_string(1000000 + accounts_.size());
        return Register("YouKeReg", "qal" + number + "zu", number, "error");
    }
    if (path == "YouKeZhangHaoCheck") {
        if (!accounts_.count(request.Field("oldnickName"))) return State("reg", "nicknameerror");
        return Register("reg", name, password, "error");
    }
    if (path == "LoginMobileYanZheng" || path == "YouKePhoneYanZheng")
        return State(path == "YouKePhoneYanZheng" ? path : "yanzheng", accounts_.count(phone) ? "hadUser" : "success");
    if (path == "LoginMobileCheck" || path == "YouKePhoneCheck") {
        std::string code = path == "YouKePhoneCheck" ? path : "yanzhengcheck";
        return codeFits ? Register(code, phone, password, "hadUser") : State(code, "error");
    }
    if (path == "FindMobileMiMa") return State("find", "success");
    if (path == "FindMobileCheck" || path == "ChangePassWord") {
        bool phoned = path == "FindMobileCheck";
        std::string code = phoned ? "findcheck" : path, account = phoned ? phone : name;
        auto found = accounts_.find(account);
        if (found == accounts_.end() || (phoned ? !codeFits : found->second.password != password))
            return State(code, "error");
        found->second.password = phoned ? password : request.Field("password2");
        Save();
        return Accepted(code, account);
    }
    if (path == "ShiMingRenZheng") return State(path, "success");
    return nullptr;
}
