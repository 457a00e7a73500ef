#pragma once

#include "engine/net/TcpClient.h"

/// Accepts TCP connections on this machine (127.0.0.1) until its last reference is gone: for the peers of the
/// sandbox and of tests.
class TcpListener : public Object {
public:
    /// Port 0 takes a free one. Throws when the port is taken.
    explicit TcpListener(int port = 0);
    ~TcpListener() override;

    int Port() const;

    /// Called with each new connection, which closes unless somebody keeps it. Its callbacks are to be set in here.
    Callback<void(Ref<TcpClient>)> onConnect;

private:
    struct Acceptor;
    std::shared_ptr<Acceptor> acceptor_;
};
