#pragma once

#include "engine/net/TcpListener.h"
#include "engine/net/WebSocket.h"

#include <vector>

class LocalServer;

/// What a `LocalServer` was asked for.
struct ServerRequest {
    std::string method;
    std::string path;  // decoded
    std::string query;
    std::string body;

    /// A field of the query or of a posted form, decoded; empty when it is missing.
    std::string Field(std::string_view name) const;
};

/// What a `LocalServer` answers, and how well it behaves on the way.
struct ServerAnswer {
    static constexpr float never = -1;

    int status = 200;
    std::string body = {};
    std::vector<std::pair<std::string, std::string>> headers = {};

    float delay = 0;         // seconds before the answer begins; `never` keeps the client waiting
    int bytesPerSecond = 0;  // 0 for all at once
    int stopAfter = -1;      // sends only so many bytes of the body, although it promised all ...
    bool cut = false;        // ... and then ends the connection instead of falling silent
};

/// The server's end of a WebSocket connection. The server keeps it until it is over.
class ServerSession : public WebSocket {
private:
    friend class LocalServer;
    void Ended() override;

    Weak<LocalServer> server_;
};

/// A web server on this machine (127.0.0.1), for the sandbox and for tests. Web requests and WebSocket
/// connections come in on the same port. It runs inside `Network::Poll`, next to the client if need be, and
/// ends with its last reference, together with all its connections.
class LocalServer : public Object {
public:
    /// Port 0 takes a free one. Throws when the port is taken.
    explicit LocalServer(int port = 0);
    ~LocalServer() override;

    int Port() const { return listener_->Port(); }
    /// "127.0.0.1:" and the port.
    std::string Host() const;

    /// Answers a web request; without it, or when it throws, the answer is an error page.
    Callback<ServerAnswer(ServerRequest)> onRequest;
    /// A WebSocket connection is open. Its callbacks are to be set in here.
    Callback<void(Ref<ServerSession>)> onSession;

    /// The answer with a file of this folder; 404 when there is none, or when the path leads out of the folder.
    static ServerAnswer File(const std::string& folder, std::string_view path);

private:
    friend class ServerSession;
    friend class ServerConnection;
    void OnConnect(Ref<TcpClient> line);
    void OpenSession(int socket, const std::string& asked);
    ServerAnswer Answer(const ServerRequest& request);
    void Forget(Object* peer);

    Ref<TcpListener> listener_;
    std::vector<Ref<Object>> peers_;
};
