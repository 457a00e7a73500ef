#pragma once

#include "engine/base/Json.h"
#include "engine/scene/Clock.h"
#include "sandbox/LocalServer.h"

#include <functional>
#include <map>

/// Stands in for the login server: accounts, visitors, phone registration, passwords, the time. It checks the
/// signature of every request that carries one. Accounts are kept in a file that only its owner can read.
class LoginServer : public Object {
public:
    LoginServer(std::string file, std::string keySalt);

    ServerAnswer Answer(const ServerRequest& request);

    /// A visitor's account goes on under another name, and his role with it.
    std::function<void(const std::string& visitor, const std::string& name)> onRename = [](auto&, auto&) {};
    /// The time that it tells, in UTC milliseconds.
    std::function<int64_t()> now = &Clock::UtcMillis;

    /// The code that every phone receives.
    static constexpr const char* phoneCode = "123456";

private:
    struct Role {
        int level;
        std::string name;
    };
    struct Account {
        std::string password;
        int roleId;
        std::map<int, Role> roles = {};  // by their servers

        void WriteRoles(const Ref<Json>& to) const;
        void ReadRoles(const Ref<Json>& from);
    };

    bool Signed(const ServerRequest& request) const;
    Ref<Json> Reply(const std::string& path, const ServerRequest& request);
    Ref<Json> Enter(const ServerRequest& request);
    Ref<Json> Register(const std::string& code, const std::string& name, const std::string& password,
                       const char* refusal);
    Ref<Json> Tie(const std::string& code, const std::string& visitor, const std::string& name,
                  const std::string& password, const char* refusal);
    void NoteRole(const ServerRequest& request);
    Ref<Json> Accepted(const std::string& code, const std::string& name) const;
    void Save() const;

    std::string file_, keySalt_;
    std::map<std::string, Account> accounts_;
};
