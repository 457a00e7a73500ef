#pragma once

#include "engine/base/Callback.h"
#include "engine/base/MyDictionary.h"
#include "engine/net/Network.h"

#include <memory>

/// One request to a web server, or the reading of a local file. It starts in the next frame, goes on in the
/// background and is polled once per frame. When nobody holds it any more, it ends with the frame.
///
/// Addresses begin with "http://", "https://" or "file://". Spaces and Chinese in them are fine; what else
/// has a meaning there ("&", "?", "#", "%") is put through `Encode` first. The path of a file is taken as it
/// stands, up to a "?".
class HttpRequest : public Object {
public:
    using Form = MyDictionary<std::string, std::string>;

    static Ref<HttpRequest> Get(const std::string& address);
    /// Asks for the status and the length alone.
    static Ref<HttpRequest> Head(const std::string& address);
    static Ref<HttpRequest> PostForm(const std::string& address, const Ref<Form>& fields);

    /// Percent-encodes a query value: letters, digits and "_" stay, the rest goes as UTF-8 in "%XX".
    static std::string Encode(std::string_view text);
    static std::string Decode(std::string_view text);

    ~HttpRequest() override;

    bool Done() const { return done_; }
    /// Why no answer came, or not all of it. Empty when all went well; an error page is an answer too.
    const std::string& Error() const { return error_; }
    /// Like `Error`, but an error page is a failure too, as "status 404".
    std::string Failure() const;
    /// Like `Failure`, for whoever awaits data: a web page in its place is a failure too. A Wi-Fi that wants a sign-in
    /// answers every request with one.
    std::string DataFailure() const;
    /// 0 until the answer's body arrives, and for files.
    int Status() const { return status_; }
    /// The bytes so far.
    const std::string& Body() const { return body_; }
    /// How many bytes arrived, also of a file. A caller that sees no progress for too long aborts.
    int64_t ReceivedBytes() const { return received_; }
    /// The Content-Length, known together with the status; -1 when the server sent none.
    int64_t Length() const { return length_; }

    /// Ends it now, as an error; no callback comes any more.
    void Abort();
    /// Fire and forget: it goes on when nobody holds it any more, for reports whose answer nobody reads.
    void FinishAlone();

    // To be set in the frame in which the request was made. Seconds; 0 waits for ever.
    float connectTimeout = 10;
    float answerTimeout = 15;   // until the first bytes of the body
    float silenceTimeout = 15;  // between two arrivals after that
    float wholeTimeout = 30;    // from the start to the end; big downloads need 0
    /// How much `Body` takes: an answer that goes on for ever must not fill the memory.
    int64_t longestBody = 256 << 20;
    /// Asks for the rest of the body from this byte on; -1 asks for the whole without naming a range.
    int64_t firstByte = -1;
    /// Called when more arrived and when it is done, for callers that have no frame of their own.
    Callback<void()> onChange;

private:
    friend void Network::Poll();
    friend void Network::Flush(float seconds);
    enum class Kind { Get, Head, Post };
    struct Transfer;

    HttpRequest(Kind kind, const std::string& address, std::string form = "");
    static void PollAll();
    void Start();
    void ReadFile();
    void ReadHead();
    void Finish(const std::string& error);
    void CheckTime(double passed);
    void TellChange();
    static size_t Receive(char* bytes, size_t size, size_t count, void* request);

    Kind kind_;
    std::string address_;
    std::string form_;
    std::unique_ptr<Transfer> transfer_;
    Ref<HttpRequest> self_;  // while it finishes alone
    std::string body_;
    std::string error_;
    int64_t received_ = 0;
    int64_t length_ = -1;
    double silence_ = 0;  // seconds
    double taken_ = 0;
    int status_ = 0;
    bool changed_ = false;
    bool done_ = false;
};
