/*
 * Answers the web requests of a login service from a map of accounts that is loaded from a file at
 * the start and written back whole after each change. Answer takes the last part of the path,
 * checks the signature where one is needed and passes the request to Reply, which picks the
 * action. Register and Tie create or rename accounts for several of these actions, and successful
 * ones end in Accepted. Refusals are ordinary replies too: they differ in the state text, not in
 * the HTTP status.
 */
#include "sandbox/LoginServer.h"

#include "engine/base/Digest.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/storage/Files.h"

namespace {
Ref<Json> State(const std::string& code, const std::string& state) {
    Ref<Json> reply = Json::MakeObject();
    reply->Set("code", code);
    reply->Set("state", state);
    return reply;
}

/// Visitors are known by the form of their names: "qal", seven characters, "zu".
std::string VisitorName(size_t number) { return "qal" + std::to_string(1000000 + number) + "zu"; }
bool IsVisitor(const std::string& name) { return name.size() == 12 && name.starts_with("qal") && name.ends_with("zu"); }
}

/// Three lists side by side, as a login tells them.
void LoginServer::Account::WriteRoles(const Ref<Json>& to) const {
    // The same position in all three lists belongs to the same role, so they have to grow
    // together. ReadRoles puts them back together by that position.
    Ref<Json> servers = Json::MakeArray(), levels = Json::MakeArray(), names = Json::MakeArray();
    for (const auto& [server, role] : roles) {
        servers->Add(server);
        levels->Add(role.level);
        names->Add(role.name);
    }
    to->Set("serverIds", servers);
    to->Set("levels", levels);
    to->Set("names", names);
}

void LoginServer::Account::ReadRoles(const Ref<Json>& from) {
    if (!from->Has("serverIds")) return;  // kept before its roles were told
    for (int i = 0; i < from->At("serverIds")->Count(); ++i)
        roles[from->At("serverIds")->Get(i).Get<int>()] = {from->At("levels")->Get(i).Get<int>(),
                                                           from->At("names")->Get(i).Get<std::string>()};
}

LoginServer::LoginServer(std::string file, std::string keySalt) : file_(std::move(file)), keySalt_(std::move(keySalt)) {
    if (auto text = Files::Read(file_)) {
        Ref<Json> saved = Json::Parse(*text);
        for (int i = 0; i < saved->Count(); ++i) {
            Ref<Json> account = saved->At(i);
            Account& known = accounts_[account->Text("name")];
            // This replaces the whole account with empty roles, so the roles can only be read
            // after it.
            known = {account->Text("password"), account->Int("roleId")};
            known.ReadRoles(account);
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
        account.WriteRoles(entry);
        all->Add(entry);
    }
    // The entries hold passwords, hence the restriction to the owner.
    Files::Write(file_, all->ToText(), Files::Readers::OwnerOnly);
}

bool LoginServer::Signed(const ServerRequest& request) const {
    // The signature is six hex digits of the digest, from the second to the seventh.
    return request.Field("sign") == Digest::Sha1Hex(keySalt_ + request.Field("keyTime")).substr(1, 6);
}

ServerAnswer LoginServer::Answer(const ServerRequest& request) {
    // "/any/ServerTime" gives "ServerTime". Without a slash, rfind gives npos, and adding 1 wraps
    // to 0, which keeps the whole path.
    std::string path = request.path.substr(request.path.rfind('/') + 1);
    if (path == "login") path = "";
    // The time and the notes about roles are answered without a signature. An unknown path without
    // a valid one gets 403, since this check comes before the search for an action.
    if (path != "ServerTime" && path != "JiLu" && !Signed(request)) {
        Log::Error("login server: wrong signature for /" + path);
        return {.status = 403, .body = "{}"};
    }
    Ref<Json> reply = Reply(path, request);
    if (!reply) return {.status = 404, .body = "{}"};
    return {.body = reply->ToText()};
}

// The account must exist, because at() throws otherwise. Callers have just found or inserted it.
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
    // The size is taken before the new entry is inserted, so the first account gets 10001 and the
    // third 10003. The numbers stay distinct because accounts are renamed here but not removed.
    // Removing one would let the next newcomer repeat a number.
    accounts_[name] = {password, static_cast<int>(accounts_.size()) + 10001};
    Save();
    return Accepted(code, name);
}

/// The visitor keeps his role, and whatever else the account holds.
Ref<Json> LoginServer::Tie(const std::string& code, const std::string& visitor, const std::string& name,
                           const std::string& password, const char* refusal) {
    if (!IsVisitor(visitor) || !accounts_.count(visitor)) return State(code, "nicknameerror");
    if (name.empty() || accounts_.count(name)) return State(code, refusal);
    // Taking the node out allows its key to change while the role number and the roles stay in
    // place. Both names have been checked by now, so the insertion cannot meet an existing
    // account.
    auto account = accounts_.extract(visitor);
    account.key() = name;
    account.mapped().password = password;
    accounts_.insert(std::move(account));
    Save();
    // The accounts are saved under the new name before the listener hears of it.
    onRename(visitor, name);
    return Accepted(code, name);
}

// "nickName" is the account and "userName" the role's name on that server. An unknown account or a
// field that is no number changes nothing, and the sender is not told. A later note for the same
// server replaces the earlier one.
void LoginServer::NoteRole(const ServerRequest& request) {
    auto account = accounts_.find(request.Field("nickName"));
    int server = 0, level = 0;
    if (account == accounts_.end() || !Number::TryInt(request.Field("serverId"), server) ||
        !Number::TryInt(request.Field("level"), level))
        return;
    account->second.roles[server] = {level, request.Field("userName")};
    Save();
}

Ref<Json> LoginServer::Enter(const ServerRequest& request) {
    std::string name = request.Field("nickName"), password = request.Field("password");
    if (request.Field("quickReg") == "reg") return Register("reg", name, password, "error");
    auto account = accounts_.find(name);
    // An unknown name and a wrong password get the same reply. The test for "banned" names comes
    // after it, so that state is seen only with the right password.
    if (account == accounts_.end() || account->second.password != password) return State("login", "error");
    if (name.rfind("banned", 0) == 0) return State("login", "fenghao");
    Ref<Json> reply = Accepted("login", name);
    reply->Set("year", 30);
    account->second.WriteRoles(reply);
    return reply;
}

// An empty path means a login. A null result means that no action has this name, which Answer
// turns into 404.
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
    if (path == "JiLu") {
        NoteRole(request);
        return Json::MakeObject();
    }
    // Name and password both come from the number of accounts: with two in the store the visitor
    // is "qal1000002zu" with the password "1000002".
    if (path == "YouKeReg")
        return Register(path, VisitorName(accounts_.size()), std::to_string(1000000 + accounts_.size()), "error");
    if (path == "YouKeZhangHaoCheck") return Tie("reg", request.Field("oldnickName"), name, password, "error");
    // A phone number serves as the account's name, so a number is taken when an account is called
    // by it.
    if (path == "LoginMobileYanZheng" || path == "YouKePhoneYanZheng")
        return State(path == "YouKePhoneYanZheng" ? path : "yanzheng", accounts_.count(phone) ? "hadUser" : "success");
    if (path == "LoginMobileCheck")
        return codeFits ? Register("yanzhengcheck", phone, password, "hadUser") : State("yanzhengcheck", "error");
    // Here "nickName" is the visitor, and his account goes on under the phone number.
    if (path == "YouKePhoneCheck") return codeFits ? Tie(path, name, phone, password, "hadUser") : State(path, "error");
    if (path == "FindMobileMiMa") return State("find", "success");
    if (path == "FindMobileCheck" || path == "ChangePassWord") {
        // Two ways to a new password. With a phone, the code is the proof and "password" is the
        // new one. Otherwise "password" must be the old one and "password2" replaces it.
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
