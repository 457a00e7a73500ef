#pragma once

#include "engine/net/WebSocket.h"

/// The connection to a game server.
class WebSocketClient : public WebSocket {
public:
    /// Starts connecting to "ws://host:port"; a path may follow.
    void Connect(const std::string& address) { Open(address, connectTimeout); }

    /// Seconds until the server must have answered.
    float connectTimeout = 10;
};
