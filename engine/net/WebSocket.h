#pragma once

#include "engine/base/Callback.h"

#include <memory>

/// One WebSocket connection that carries texts, seen from either end. It is used once. When nobody holds it any
/// more, it is closed at the end of the frame.
///
/// The callbacks run inside `Network::Poll`. Exactly one of `onClose` and `onError` ends the connection, and
/// is the last one; after `Close` or `Drop` none comes at all. All callbacks are forgotten then.
class WebSocket : public Object {
public:
    ~WebSocket() override;

    bool IsOpen() const;
    /// Texts go out one after the other, in order. Dropped while the connection is not open.
    void Send(std::string text);
    /// What was sent before still goes out, then the other side is told.
    void Close(int code = 1000, const std::string& reason = "");
    /// Ends it without a close handshake, like a lost connection.
    void Drop();

    Callback<void()> onOpen;
    /// At most 64 MB; a longer message is an error.
    Callback<void(std::string text)> onMessage;
    /// The other side has closed it. The code is 1005 when it gave none.
    Callback<void(int code, std::string reason)> onClose;
    /// There was no connection, or it was lost.
    Callback<void(std::string reason)> onError;

protected:
    void Open(const std::string& address, double timeout);
    /// Takes over a connected socket of the system, together with the HTTP upgrade request read from it.
    void Accept(int socket, const std::string& asked);
    /// Called once when the connection is over, whoever ended it.
    virtual void Ended() {}

private:
    struct Link;
    std::shared_ptr<Link> Forget();

    std::shared_ptr<Link> link_;
};
