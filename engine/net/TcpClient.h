#pragma once

#include "engine/base/Callback.h"

#include <memory>

/// One TCP connection that carries bytes. It is used once: `Connect` makes it, or a `TcpListener` hands it out.
/// When nobody holds it any more, it is closed at the end of the frame. Small sends go out at once.
///
/// The callbacks run inside `Network::Poll`. Exactly one of `onClose` and `onError` ends the connection, and
/// is the last one; after `Close` none comes at all. All callbacks are forgotten then.
class TcpClient : public Object {
public:
    ~TcpClient() override;

    /// Starts connecting to a numeric IPv4 address.
    void Connect(const std::string& ip, int port);
    bool IsOpen() const;
    /// Never blocks: what the socket does not take yet is buffered. Dropped while the connection is not open.
    void Send(std::string_view bytes);
    /// What was sent before still goes out; then both directions are shut.
    void Close();

    float connectTimeout = 10;
    Callback<void()> onOpen;
    Callback<void(std::string bytes)> onReceive;
    /// The other side has ended the connection.
    Callback<void()> onClose;
    /// There was no connection, or it was lost.
    Callback<void(std::string reason)> onError;

    /// Takes over a connected socket of the system.
    static Ref<TcpClient> Adopt(int socket);
    /// Gives the socket away, to be read in another way, and ends this object. Only inside `onReceive`.
    int Release();

private:
    struct Link;
    std::shared_ptr<Link> Forget();

    std::shared_ptr<Link> link_;
};
