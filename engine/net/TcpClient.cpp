/*
 * Carries bytes over one Asio socket for an owner that may go away while operations are pending.
 * The TcpClient holds a shared Link, and each socket operation holds it too, so the buffers live
 * until the handler has run. Closing, failing and releasing go through `Forget`, which parts the
 * two; handlers that find no owner report nothing.
 */
#include "engine/net/TcpClient.h"

#include "engine/base/Guard.h"
#include "engine/net/Loop.h"

#include <boost/asio/io_context.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/post.hpp>
#include <boost/asio/write.hpp>

#include <array>

namespace asio = boost::asio;
using asio::ip::tcp;
using Failure = boost::system::error_code;

namespace {
constexpr double patienceAtEnd = 20;  // for what is still to go out after `Close`
}

/// The socket. It may outlive its owner while the last bytes go out.
struct TcpClient::Link : std::enable_shared_from_this<Link> {
    explicit Link(TcpClient* owner) : owner(owner) {}

    TcpClient* owner;  // none once nobody is to be told any more
    tcp::socket socket{Network::Loop()};
    std::array<char, 65536> incoming;
    std::string waiting;  // to be sent after what is being sent
    std::string sending;
    bool open = false;
    int limits = 0;

    /// Ends the connection unless `limits` has changed until then.
    void Limit(double seconds) {
        // Each call takes a new number, so an older timer no longer matches: `Connect` starts with
        // 1, `Opened` makes it 2, and the timer that carries 1 does nothing. The weak pointer
        // keeps a timer from holding a finished Link.
        Network::After(seconds, [weak = weak_from_this(), limit = ++limits] {
            auto self = weak.lock();
            if (self && self->limits == limit) self->End("timed out");
        });
    }

    void Connect(const std::string& ip, int port) {
        Failure failure;
        auto address = asio::ip::make_address_v4(ip, failure);
        if (failure || port <= 0 || port > 65535) {
            // Posted, so that `onError` comes from the loop and not from inside the caller's
            // `Connect`.
            asio::post(Network::Loop(), [self = shared_from_this()] { self->End("not an IPv4 address and port"); });
            return;
        }
        socket.async_connect({address, static_cast<uint16_t>(port)}, [self = shared_from_this()](Failure failure) {
            if (!self->owner) return;
            if (failure) return self->End(failure.message());
            self->Opened();
            Guarded([&] { self->owner->onOpen(); }, [] { return "TCP connection, open"; });
        });
    }

    void Opened() {
        ++limits;
        open = true;
        Failure ignored;
        socket.set_option(tcp::no_delay(true), ignored);
        Read();
    }

    void Read() {
        socket.async_read_some(asio::buffer(incoming), [self = shared_from_this()](Failure failure, size_t count) {
            if (!self->owner) return;
            // An empty reason makes `End` call `onClose` instead of `onError`.
            if (failure) return self->End(failure == asio::error::eof ? "" : failure.message());
            std::string bytes(self->incoming.data(), count);
            Guarded([&] { self->owner->onReceive(std::move(bytes)); }, [] { return "TCP connection, bytes"; });
            if (self->owner) self->Read();
        });
    }

    void Write() {
        // `async_write` only points at `sending`, so it must stay unchanged until the handler
        // runs. "b" and "c" sent while "a" is under way gather in `waiting` and go out as "bc".
        sending = std::exchange(waiting, {});
        asio::async_write(socket, asio::buffer(sending), [self = shared_from_this()](Failure failure, size_t) {
            self->sending.clear();
            if (failure) return self->End(failure.message());
            if (!self->waiting.empty()) self->Write();
            else if (!self->owner) self->Cut();
        });
    }

    void Cut() {
        ++limits;
        open = false;
        Failure ignored;
        socket.shutdown(tcp::socket::shutdown_both, ignored);
        socket.close(ignored);
    }

    /// Without a reason, it was the other side that closed it.
    void End(const std::string& reason) {
        Cut();
        if (!owner) return;
        // Copied first, as `Forget` empties them. The callback runs last because it may drop the
        // owner.
        Callback<void()> closed = owner->onClose;
        Callback<void(std::string)> failed = owner->onError;
        owner->Forget();
        Guarded([&] { reason.empty() ? closed() : failed(reason); }, [] { return "TCP connection, end"; });
    }
};

TcpClient::~TcpClient() { Close(); }

void TcpClient::Connect(const std::string& ip, int port) {
    if (link_) return;
    link_ = std::make_shared<Link>(this);
    link_->Limit(connectTimeout);
    link_->Connect(ip, port);
}

Ref<TcpClient> TcpClient::Adopt(int socket) {
    auto made = New<TcpClient>();
    made->link_ = std::make_shared<Link>(made.Get());
    made->link_->socket.assign(tcp::v4(), socket);
    // Starts reading without `onOpen`. The first bytes come from the loop, so the caller can still
    // set `onReceive`.
    made->link_->Opened();
    return made;
}

bool TcpClient::IsOpen() const { return link_ && link_->open; }

void TcpClient::Send(std::string_view bytes) {
    if (!IsOpen() || bytes.empty()) return;
    link_->waiting += bytes;
    if (link_->sending.empty()) link_->Write();
}

void TcpClient::Close() {
    auto link = Forget();
    if (!link) return;
    // An empty `sending` means that `waiting` is empty too. Otherwise the handler in `Write` cuts
    // once both are out, or the limit does.
    if (link->sending.empty()) link->Cut();
    else link->Limit(patienceAtEnd);
}

// Needs a link that has not ended: `Forget` returns null after that.
int TcpClient::Release() { return Forget()->socket.release(); }

std::shared_ptr<TcpClient::Link> TcpClient::Forget() {
    auto link = std::exchange(link_, nullptr);
    if (!link) return link;
    link->owner = nullptr;
    onOpen = onClose = nullptr;
    onReceive = nullptr;
    onError = nullptr;
    return link;
}
