#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

struct lua_State;

/// The game server's rules: the Lua files of sandbox/game, in a Lua state of their own.
class Rules {
public:
    /// What the rules can do to the world outside, beside reading and writing their files.
    class Host {
    public:
        virtual void SendTo(int session, std::string text) = 0;
        virtual void Report(const std::string& problem) = 0;
        virtual int64_t Now() const = 0;
        virtual void SetClock(int64_t utcMillis) = 0;

    protected:
        ~Host() = default;
    };

    /// `content` holds the packed tables, `storage` the accounts. Rules read there and in their own folder, and write
    /// accounts; no other file is theirs. Throws when the shared library does not load.
    Rules(Host& host, const std::string& content, const std::string& storage);

    /// Calls a function of the rules' table `server`, and gives its result if that is a text. Throws its error.
    std::optional<std::string> Call(const char* function, const std::vector<std::string>& arguments = {});

private:
    friend struct HostFunctions;
    std::optional<std::string> Finish(int status);

    Host& host_;
    const std::string content_, storage_;
    std::unique_ptr<lua_State, void (*)(lua_State*)> lua_;
};
