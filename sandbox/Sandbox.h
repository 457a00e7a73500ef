#pragma once

#include "sandbox/GameServer.h"
#include "sandbox/LoginServer.h"

/// All servers that the client talks to, on one port of this machine: files below "/update" and "/oversea", accounts
/// below "/login", the game by WebSocket, the pay addresses, and "/control" for tours. Tests make one in their own
/// process.
class Sandbox : public Object {
public:
    struct Options {
        std::string content;  // the packed content, with "server" in it
        std::string storage;  // where accounts and their state are kept
        std::string keySalt;  // as in the client's settings
        int port = 0;         // 0 takes a free one
        std::string situation = "new";
    };
    /// Throws when there is no such situation.
    explicit Sandbox(Options options);

    int Port() const { return server_->Port(); }
    std::string Address() const { return "http://" + server_->Host(); }

    /// What a request to "/control" must name as `secret`: any program of this machine reaches the port.
    const std::string secret;
    const Ref<GameServer> game;
    const Ref<LoginServer> login;

private:
    ServerAnswer Answer(const ServerRequest& request);
    ServerAnswer Control(const ServerRequest& request);
    ServerAnswer Pay(const ServerRequest& request);
    ServerAnswer UpdateFile(const std::string& path) const;

    Options options_;
    Ref<LocalServer> server_;
};
