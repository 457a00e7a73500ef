/*
 * Serves HTTP requests and WebSocket connections on one local port. Each accepted line gets a
 * connection object that gathers bytes, cuts one request at a time from them, asks the server's
 * callback for an answer and sends it, slowed, shortened or withheld as the answer says. A request
 * to upgrade hands the socket to a session instead. The server's list of peers keeps connections
 * and sessions alive, while they refer back to it weakly and leave the list when they end.
 */
#include "sandbox/LocalServer.h"

#include "engine/base/Guard.h"
#include "engine/base/Number.h"
#include "engine/base/Text.h"
#include "engine/net/HttpRequest.h"
#include "engine/net/Loop.h"
#include "engine/storage/Files.h"

namespace {
constexpr size_t longestHead = 64 * 1024;
constexpr int64_t longestBody = 64 * 1024 * 1024;
constexpr double slowStep = 0.02;

/// The value of a header line, or an empty text.
std::string Header(const std::string& head, const std::string& name) {
    // The name has to be given in lower case, because only the head is lowered here. The value is
    // then cut from the head as it came, so its own case survives.
    size_t found = Text::Lower(head).find("\r\n" + name + ":");
    if (found == std::string::npos) return "";
    // The 3 covers the line break before the name and the colon after it.
    size_t from = found + name.size() + 3;
    return std::string(Text::Trim(std::string_view(head).substr(from, head.find("\r\n", from) - from)));
}
}

/// One client's connection: its requests one after the other, until it turns into a WebSocket.
class ServerConnection : public Object {
public:
    ServerConnection(LocalServer* server, const Ref<TcpClient>& line) : server_(server), line_(line) {
        line->onReceive = Bind(this, &ServerConnection::OnReceive);
        line->onClose = Bind(this, &ServerConnection::End);
        line->onError = Bind(this, &ServerConnection::OnError);
    }

private:
    void OnError(std::string) { End(); }

    // Bytes may come in any portions, and more requests may come while an answer is under way.
    // Those only pile up here until SendBody has finished and calls Next itself.
    void OnReceive(std::string bytes) {
        asked_ += bytes;
        if (!answering_) Next();
    }

    void Next() {
        size_t end = asked_.find("\r\n\r\n");
        if (end == std::string::npos) {
            if (asked_.size() > longestHead) End();
            return;
        }
        // Keeps the line break of the last header, which Header needs to find the end of that
        // value.
        std::string head = asked_.substr(0, end + 2);
        if (Text::Lower(Header(head, "upgrade")) == "websocket") {
            // The session gets the bare socket and the bytes read so far, since the request it has
            // to accept is among them.
            server_->OpenSession(line_->Release(), asked_);
            return End();
        }
        int64_t length = 0;
        std::string promised = Header(head, "content-length");
        if (!promised.empty() && !Number::TryLong(promised, length)) return End();
        if (length < 0 || length > longestBody) return End();
        // The body is not complete yet. Nothing has been taken from asked_, so the next bytes
        // start the reading of this request again from its head.
        if (asked_.size() < end + 4 + length) return;

        ServerRequest request;
        std::vector<std::string> words = Text::Split(head.substr(0, head.find("\r\n")), " ");
        if (words.size() != 3) return End();
        // For "/a?x=1" the mark is 2, which gives the path "/a" and the query "x=1". Without a
        // question mark it is the length of the text, and the query stays empty.
        size_t mark = std::min(words[1].find('?'), words[1].size());
        request.method = words[0];
        request.path = HttpRequest::Decode(std::string_view(words[1]).substr(0, mark));
        request.query = words[1].substr(std::min(mark + 1, words[1].size()));
        request.body = asked_.substr(end + 4, length);
        asked_.erase(0, end + 4 + length);
        Begin(request, Header(head, "range"));
    }

    void Begin(const ServerRequest& request, const std::string& range) {
        answering_ = true;
        answer_ = server_->Answer(request);
        // answering_ stays true, so later requests on this line are not answered either.
        if (answer_.delay == ServerAnswer::never) return;

        if (answer_.status == 200) CutToRange(range);
        // The length is taken before HEAD empties the body and before stopAfter shortens it, so
        // the client is told the full size in both cases.
        std::string head = "HTTP/1.1 " + std::to_string(answer_.status) +
                           " \r\nContent-Length: " + std::to_string(answer_.body.size()) + "\r\n";
        for (auto& [name, value] : answer_.headers) head += name + ": " + value + "\r\n";
        if (request.method == "HEAD") answer_.body.clear();
        sent_ = 0;
        Later(answer_.delay, [head = head + "\r\n"](ServerConnection& self) {
            self.line_->Send(head);
            self.SendBody();
        });
    }

    /// Understands the one form that a broken download goes on with: "bytes=100-".
    void CutToRange(const std::string& range) {
        // With a body of 250 bytes, "bytes=100-" drops the first 100 and reports "bytes
        // 100-249/250" with status 206. Any other form, or a start at or past the end, leaves the
        // whole answer with its status 200.
        int64_t from = 0;
        int64_t whole = answer_.body.size();
        if (!range.starts_with("bytes=") || !range.ends_with("-")) return;
        if (!Number::TryLong(range.substr(6, range.size() - 7), from) || from < 0 || from >= whole) return;
        answer_.status = 206;
        answer_.body.erase(0, from);
        std::string sent = std::to_string(from) + "-" + std::to_string(whole - 1);
        answer_.headers.emplace_back("Content-Range", "bytes " + sent + "/" + std::to_string(whole));
    }

    void SendBody() {
        size_t last = answer_.body.size();
        if (answer_.stopAfter >= 0) last = std::min<size_t>(last, answer_.stopAfter);
        size_t step = last - sent_;
        // At 1000 bytes per second a step of 0.02 seconds carries 20 bytes. At least one byte goes
        // out, or a very low rate would never get to the end.
        if (answer_.bytesPerSecond > 0) step = std::min<size_t>(step, std::max(1.0, answer_.bytesPerSecond * slowStep));
        line_->Send(std::string_view(answer_.body).substr(sent_, step));
        sent_ += step;
        if (sent_ < last) return Later(slowStep, [](ServerConnection& self) { self.SendBody(); });
        if (answer_.cut) return End();
        // Fewer bytes went out than were promised. Leaving answering_ set keeps the line open but
        // silent.
        if (last < answer_.body.size()) return;
        answering_ = false;
        if (!asked_.empty()) Next();
    }

    template <class F>
    void Later(double seconds, F run) {
        // Without a delay it runs inside the caller. Otherwise the timer holds the connection only
        // weakly, so one that has ended in the meantime is not called.
        if (seconds <= 0) return run(*this);
        Network::After(seconds, [self = Weak<ServerConnection>(this), run] {
            if (self) run(*self.Lock());
        });
    }

    // Forget gives up the server's reference, which may be the last one, so callers return right
    // after this.
    void End() {
        line_->Close();
        if (server_) server_->Forget(this);
    }

    Weak<LocalServer> server_;
    Ref<TcpClient> line_;
    std::string asked_;  // and not answered yet
    ServerAnswer answer_;
    size_t sent_ = 0;
    bool answering_ = false;
};

std::string ServerRequest::Field(std::string_view name) const {
    // The query comes before the body and the first match wins.
    for (const std::string& fields : {query, body}) {
        for (std::string_view field : Text::SplitViews(fields, "&")) {
            size_t equals = std::min(field.find('='), field.size());
            if (HttpRequest::Decode(field.substr(0, equals)) != name) continue;
            // Plus signs become spaces before decoding, so that an encoded plus stays one:
            // "a+b%2Bc" gives "a b+c".
            return HttpRequest::Decode(Text::Replace(field.substr(std::min(equals + 1, field.size())), "+", " "));
        }
    }
    return "";
}

void ServerSession::Ended() {
    if (server_) server_->Forget(this);
}

LocalServer::LocalServer(int port) : listener_(New<TcpListener>(port)) {
    listener_->onConnect = Bind(this, &LocalServer::OnConnect);
}

LocalServer::~LocalServer() {
    // The list is emptied first, so a Forget that comes while sessions are dropped does not change
    // the list being walked.
    for (auto& peer : std::exchange(peers_, {}))
        if (auto session = Cast<ServerSession>(peer)) session->Drop();
}

std::string LocalServer::Host() const { return "127.0.0.1:" + std::to_string(Port()); }

void LocalServer::OnConnect(Ref<TcpClient> line) { peers_.push_back(New<ServerConnection>(this, line)); }

void LocalServer::OpenSession(int socket, const std::string& asked) {
    auto session = New<ServerSession>();
    session->server_ = this;
    // The session owns this callback. A strong reference to itself in here would keep it alive for
    // good.
    session->onOpen = [this, known = Weak<ServerSession>(session)] { onSession(known.Lock()); };
    peers_.push_back(session);
    session->Accept(socket, asked);
}

ServerAnswer LocalServer::Answer(const ServerRequest& request) {
    // This status stands when the callback throws before it has given an answer.
    ServerAnswer answer{.status = onRequest ? 500 : 404};
    Guarded(
        [&] {
            if (onRequest) answer = onRequest(request);
        },
        [&] { return request.method + " " + request.path; });
    return answer;
}

void LocalServer::Forget(Object* peer) {
    std::erase_if(peers_, [&](const Ref<Object>& known) { return known.Raw() == peer; });
}

ServerAnswer LocalServer::File(const std::string& folder, std::string_view path) {
    // Leading slashes go, so "/a.png" is looked up as "a.png" in the folder. A path of nothing but
    // slashes becomes empty.
    path.remove_prefix(std::min(path.find_first_not_of('/'), path.size()));
    std::optional<std::string> bytes;
    if (Files::IsSafeRelative(path)) bytes = Files::Read(folder + "/" + std::string(path));
    if (!bytes) return {.status = 404, .body = "not found"};
    return {.body = std::move(*bytes)};
}
