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
    static Ref<AccountRequest> Send(const std::string& address);

    /// The deployment's password for all accounts that are known by an id of another app. Without one they must not be
    /// logged in: anybody could do it.
    static bool MayLink(const std::string& password);

    bool Done() const;
    /// Why no answer came, or only an error page; empty when one did.
    std::string Error() const;
    /// Tells the player when no answer came.
    bool Failed() const;
    /// The answer, an empty object when it makes no sense. Its "code" names the request and its "state" the outcome.
    Ref<Json> Reply() const;
    /// A text of the answer; "" when it has none under that key.
    std::string Told(std::string_view key) const;

private:
    Ref<HttpRequest> request_;
};
