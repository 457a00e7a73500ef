#include "engine/net/WebSocket.h"

#include "engine/base/Guard.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/net/Loop.h"

#include <boost/asio/connect.hpp>
#include <boost/asio/io_context.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/post.hpp>
#include <boost/beast/core/buffers_to_string.hpp>
#include <boost/beast/core/flat_buffer.hpp>
#include <boost/beast/websocket/stream.hpp>

#include <netinet/tcp.h>
#include <deque>
#include <thread>

namespace asio = boost::asio;
namespace beast = boost::beast;
namespace websocket = beast::websocket;
using asio::ip::tcp;
using Failure = boost::system::error_code;

namespace {
constexpr size_t longestMessage = 64 * 1024 * 1024;
constexpr size_t keptBuffer = 1024 * 1024;
constexpr double patienceAtEnd = 20;  // for what is still to go out, and for the other side's goodbye
constexpr int longestReason = 40;     // characters; the protocol has room for 123 bytes
constexpr int noCode = 1005;
/// What was sent and not confirmed for so long ends the connection. Without a limit a phone that changed its network
/// would notice after a quarter of an hour.
constexpr unsigned unconfirmedMilliseconds = 30000;
}

/// The socket. It may outlive its owner while the two sides say goodbye.
struct WebSocket::Link : std::enable_shared_from_this<Link> {
    explicit Link(WebSocket* owner) : owner(owner) {
        stream.read_message_max(longestMessage);
        stream.auto_fragment(false);  // one frame per text: servers expect it, and big texts are much faster
    }

    WebSocket* owner;  // none once nobody is to be told any more
    websocket::stream<tcp::socket, false> stream{Network::Loop()};
    beast::flat_buffer incoming;
    std::deque<std::string> outgoing;  // the first one is being sent
    websocket::close_reason goodbye;
    bool open = false;
    int limits = 0;

    /// Ends the connection unless `limits` has changed until then.
    void Limit(double seconds) {
        Network::After(seconds, [weak = weak_from_this(), limit = ++limits] {
            auto self = weak.lock();
            if (self && self->limits == limit) self->Lose("timed out");
        });
    }

    void Connect(const std::string& address) {
        constexpr std::string_view scheme = "ws://";
        size_t slash = std::min(address.find('/', scheme.size()), address.size());
        size_t colon = address.rfind(':', slash);
        if (!address.starts_with(scheme) || colon <= scheme.size() || colon + 1 >= slash) {
            auto fail = [self = shared_from_this()] { self->Lose("not an address like ws://host:port"); };
            asio::post(Network::Loop(), fail);
            return;
        }
        std::string host = address.substr(scheme.size(), colon - scheme.size());
        std::string port = address.substr(colon + 1, slash - colon - 1);
        std::string path = slash < address.size() ? address.substr(slash) : "/";
        std::string server = host + ":" + port;
        auto shake = [self = shared_from_this(), server, path](Failure failure, const tcp::endpoint&) {
            if (self->Failed(failure)) return;
            self->stream.async_handshake(server, path, [self](Failure failure) { self->Opened(failure); });
        };
        auto connect = [self = shared_from_this(), shake](Failure failure, const tcp::resolver::results_type& found) {
            if (self->Failed(failure)) return;
            asio::async_connect(self->stream.next_layer(), found, shake);
        };
        // An address in digits needs no lookup.
        Failure needsLookup;
        auto found =
            tcp::resolver(Network::Loop())
                .resolve(host, port, tcp::resolver::numeric_host | tcp::resolver::numeric_service, needsLookup);
        if (needsLookup) LookUp(host, port, connect);
        else asio::post(Network::Loop(), [connect, found] { connect({}, found); });
    }

    /// Each lookup has a thread of its own. The library has one for all, where a name server that does not answer would
    /// hold up the attempts that follow, also those through another network.
    template <class Then>
    static void LookUp(const std::string& host, const std::string& port, Then then) {
        std::thread([host, port, then = std::move(then)]() mutable {
            Failure failure;
            auto found = tcp::resolver(Network::Loop()).resolve(host, port, failure);
            // Moved, as nothing of the connection may end in this thread.
            asio::post(Network::Loop(), [then = std::move(then), failure, found] { then(failure, found); });
        }).detach();
    }

    void Accept(int socket, const std::string& asked) {
        stream.next_layer().assign(tcp::v4(), socket);
        auto opened = [self = shared_from_this()](Failure failure) { self->Opened(failure); };
        stream.async_accept(asio::buffer(asked), opened);
    }

    void Opened(Failure failure) {
        if (Failed(failure)) return;
        ++limits;
        open = true;
        stream.next_layer().set_option(tcp::no_delay(true), failure);
        setsockopt(stream.next_layer().native_handle(), IPPROTO_TCP, TCP_USER_TIMEOUT, &unconfirmedMilliseconds,
                   sizeof unconfirmedMilliseconds);
        // Limits the goodbye when it is the other side that begins it.
        auto patience = std::chrono::seconds(static_cast<int>(patienceAtEnd));
        stream.set_option(websocket::stream_base::timeout{patience, websocket::stream_base::none(), false});
        Guarded([&] { owner->onOpen(); }, [] { return "WebSocket, open"; });
        if (owner) Read();
    }

    void Read() {
        stream.async_read(incoming, [self = shared_from_this()](Failure failure, size_t) {
            if (failure == websocket::error::closed) return self->Closed();
            if (self->Failed(failure)) return;
            std::string text = beast::buffers_to_string(self->incoming.data());
            self->incoming.clear();
            if (self->incoming.capacity() > keptBuffer) self->incoming.shrink_to_fit();
            if (self->stream.got_text()) {
                Guarded([&] { self->owner->onMessage(std::move(text)); }, [] { return "WebSocket, message"; });
            } else {
                Log::Warning("WebSocket: ignored a message that is no text");
            }
            if (self->owner) self->Read();
        });
    }

    void Write() {
        stream.async_write(asio::buffer(outgoing.front()), [self = shared_from_this()](Failure failure, size_t) {
            if (failure) return self->Lose(failure.message());
            self->outgoing.pop_front();
            if (!self->outgoing.empty()) self->Write();
            else if (!self->owner) self->SayGoodbye();
        });
    }

    void SayGoodbye() {
        stream.async_close(goodbye, [self = shared_from_this()](Failure) { self->Cut(); });
    }

    void Cut() {
        ++limits;
        open = false;
        Failure ignored;
        stream.next_layer().close(ignored);
    }

    /// True when there is nothing to go on with.
    bool Failed(Failure failure) {
        if (owner && failure) Lose(failure.message());
        return !owner;
    }

    void Lose(const std::string& reason) {
        Cut();
        if (!owner) return;
        Callback<void(std::string)> tell = owner->onError;
        owner->Forget();
        Guarded([&] { tell(reason); }, [] { return "WebSocket, error"; });
    }

    void Closed() {
        Cut();
        if (!owner) return;
        websocket::close_reason given = stream.reason();
        Callback<void(int, std::string)> tell = owner->onClose;
        owner->Forget();
        int code = given.code == websocket::close_code::none ? noCode : given.code;
        std::string reason(given.reason.data(), given.reason.size());
        Guarded([&] { tell(code, reason); }, [] { return "WebSocket, close"; });
    }
};

WebSocket::~WebSocket() { Close(); }

void WebSocket::Open(const std::string& address, double timeout) {
    if (link_) return;
    link_ = std::make_shared<Link>(this);
    link_->Limit(timeout);
    link_->Connect(address);
}

void WebSocket::Accept(int socket, const std::string& asked) {
    link_ = std::make_shared<Link>(this);
    link_->Limit(patienceAtEnd);
    link_->Accept(socket, asked);
}

bool WebSocket::IsOpen() const { return link_ && link_->open; }

void WebSocket::Send(std::string text) {
    if (!IsOpen()) return;
    link_->outgoing.push_back(std::move(text));
    if (link_->outgoing.size() == 1) link_->Write();
}

void WebSocket::Close(int code, const std::string& reason) {
    auto link = Forget();
    if (!link) return;
    if (!link->open) return link->Cut();
    link->goodbye = {static_cast<websocket::close_code>(code), Text::Sub(reason, 0, longestReason)};
    link->Limit(patienceAtEnd);
    if (link->outgoing.empty()) link->SayGoodbye();
}

void WebSocket::Drop() {
    if (auto link = Forget()) link->Cut();
}

std::shared_ptr<WebSocket::Link> WebSocket::Forget() {
    auto link = std::exchange(link_, nullptr);
    if (!link) return link;
    link->owner = nullptr;
    onOpen = nullptr;
    onMessage = nullptr;
    onClose = nullptr;
    onError = nullptr;
    Ended();
    return link;
}
