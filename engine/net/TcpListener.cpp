/*
 * Accepts loopback connections one after the other and hands each to `onConnect` as an open
 * TcpClient. The pending accept shares the Acceptor, which can thus outlive the listener; `owner`
 * tells its handlers whether the listener still exists.
 */
#include "engine/net/TcpListener.h"

#include "engine/base/Guard.h"
#include "engine/base/Log.h"
#include "engine/net/Loop.h"

#include <boost/asio/io_context.hpp>
#include <boost/asio/ip/tcp.hpp>

namespace asio = boost::asio;
using asio::ip::tcp;

struct TcpListener::Acceptor : std::enable_shared_from_this<Acceptor> {
    Acceptor(TcpListener* owner, int port)
        : owner(owner), acceptor(Network::Loop(), {asio::ip::address_v4::loopback(), static_cast<uint16_t>(port)}) {}

    TcpListener* owner;
    tcp::acceptor acceptor;

    void Accept() {
        acceptor.async_accept([self = shared_from_this()](boost::system::error_code failure, tcp::socket socket) {
            if (!self->owner) return;
            if (failure) {
                Log::Error("accepting a connection: " + failure.message());
                // Out of descriptors, most likely: the waiting connection would fail again at once.
                Network::After(1, [self] {
                    if (self->owner) self->Accept();
                });
                return;
            }
            // `release` gives up the descriptor, else `socket` would close it on leaving the
            // handler.
            auto adopt = [&] { self->owner->onConnect(TcpClient::Adopt(socket.release())); };
            Guarded(adopt, [] { return "new TCP connection"; });
            if (self->owner) self->Accept();
        });
    }
};

// `Accept` needs `shared_from_this`, which works only once a shared pointer holds the Acceptor.
TcpListener::TcpListener(int port) : acceptor_(std::make_shared<Acceptor>(this, port)) { acceptor_->Accept(); }

TcpListener::~TcpListener() {
    // `close` lets the pending accept fail; its handler must then find no owner.
    acceptor_->owner = nullptr;
    acceptor_->acceptor.close();
}

int TcpListener::Port() const { return acceptor_->acceptor.local_endpoint().port(); }
