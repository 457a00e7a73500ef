#pragma once

#include "engine/prelude.h"

class HttpRequest;

/// A request to the login server, which keeps the accounts. It is signed, and what it tells of the player never shows
/// in the log. `co_await` it, then look at the answer.
class AccountRequest : public Object {
public:
    using Keys = std::vector<std::pair<const char*, std::string>>;

    /// The signed address of a request. The keys go out in their order.
    NOT_FOR_SCRIPTS static std::string Address(const std::string& path, const Keys& keys);
    /// That of a login or registration: "login", "ioslogin" or "reg". This account counts as the player's at once.
    static std::string LoginAddress(const std::string& name, const std::string& password, const std::string& mode);
    static Ref<AccountRequest> Send(const std::string& address);

    /// The deployment's password for all accounts that are known by an id of another app. Without one they must not be
    /// logged in: anybody could do it.
    static bool MayLink(const std::string& password);

    bool Done() const;
    /// Why no answer came, or only an error page; empty when one did.
    std::string Error() const;
    /// Tells the player when no answer came, or one that names none of these requests.
    NOT_FOR_SCRIPTS bool Failed(std::initializer_list<std::string_view> requests,
                                const char* reason = "denglu0071") const;
    /// The reason goes to the log; the player hears that the network is to blame.
    static void TellFailure(const std::string& reason);
    /// The answer, an empty object when it makes no sense. Its "code" names the request and its "state" the outcome.
    Ref<Json> Reply() const;
    /// A text of the answer; "" when it has none under that key.
    std::string Told(std::string_view key) const;
    /// A name of the answer; when it tells none, that of the account that counts as the player's.
    std::string Name(std::string_view key) const;

    /// From now on the account of this answer plays: all that is asked who plays, by whom, hears of it here. The names
    /// may differ, and an id of another app is the name itself. An account keeps the password that the answer leaves
    /// out. The device remembers all with `Login::SaveConfig`. Without a name all stays as it is.
    void TakeAccount(const std::string& userName, const std::string& loginName, const std::string& openId) const;

private:
    void TakeServers() const;

    Ref<HttpRequest> request_;
};
