#include "engine/net/HttpRequest.h"

#include "engine/base/Guard.h"
#include "engine/base/Log.h"
#include "engine/storage/Files.h"

#include <curl/curl.h>

#include <algorithm>
#include <chrono>
#include <vector>

namespace {
constexpr std::string_view filePrefix = "file://";
constexpr int mostRedirects = 10;
constexpr double longestFrame = 0.05;  // seconds

using Clock = std::chrono::steady_clock;
double Now() { return std::chrono::duration<double>(Clock::now().time_since_epoch()).count(); }

/// Neither is torn down: requests may be dropped after every static of the program is gone.
CURLM* Transfers() {
    static CURLM* transfers = curl_multi_init();
    return transfers;
}
std::vector<HttpRequest*>& Running() {
    static auto* running = new std::vector<HttpRequest*>;
    return *running;
}

bool IsPlain(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9'); }

std::string EncodeExcept(std::string_view text, std::string_view kept) {
    constexpr char digits[] = "0123456789ABCDEF";
    std::string encoded;
    for (char c : text) {
        if (IsPlain(c) || kept.find(c) != std::string_view::npos) {
            encoded += c;
        } else {
            encoded += '%';
            encoded += digits[static_cast<unsigned char>(c) >> 4];
            encoded += digits[c & 15];
        }
    }
    return encoded;
}

int HexDigit(char c) {
    if (c >= '0' && c <= '9') return c - '0';
    if (c >= 'a' && c <= 'f') return c - 'a' + 10;
    if (c >= 'A' && c <= 'F') return c - 'A' + 10;
    return -1;
}
}

struct HttpRequest::Transfer {
    CURL* handle = curl_easy_init();
    char error[CURL_ERROR_SIZE] = "";

    ~Transfer() {
        curl_multi_remove_handle(Transfers(), handle);
        curl_easy_cleanup(handle);
    }
};

Ref<HttpRequest> HttpRequest::Get(const std::string& address) { return AsMade(new HttpRequest(Kind::Get, address)); }
Ref<HttpRequest> HttpRequest::Head(const std::string& address) { return AsMade(new HttpRequest(Kind::Head, address)); }

Ref<HttpRequest> HttpRequest::PostForm(const std::string& address, const Ref<Form>& fields) {
    std::string form;
    for (int i = 0; i < fields->Count(); ++i) {
        if (i > 0) form += '&';
        form += Encode(fields->key->At(i)) + "=" + Encode(fields->value->At(i));
    }
    return AsMade(new HttpRequest(Kind::Post, address, std::move(form)));
}

std::string HttpRequest::Encode(std::string_view text) { return EncodeExcept(text, "_-.~"); }

std::string HttpRequest::Decode(std::string_view text) {
    std::string decoded;
    for (size_t i = 0; i < text.size(); ++i) {
        int high = text[i] == '%' && i + 2 < text.size() ? HexDigit(text[i + 1]) : -1;
        int low = high >= 0 ? HexDigit(text[i + 2]) : -1;
        if (low >= 0) {
            decoded += static_cast<char>(high * 16 + low);
            i += 2;
        } else {
            decoded += text[i];
        }
    }
    return decoded;
}

HttpRequest::HttpRequest(Kind kind, const std::string& address, std::string form)
    : kind_(kind), address_(address), form_(std::move(form)) {
    Running().push_back(this);
}

HttpRequest::~HttpRequest() { std::erase(Running(), this); }

void HttpRequest::Abort() {
    onChange = nullptr;
    if (!done_) Finish("aborted");
}

void HttpRequest::FinishAlone() {
    if (!done_) self_ = this;
}

void HttpRequest::Start() {
    if (address_.starts_with(filePrefix)) return ReadFile();

    transfer_ = std::make_unique<Transfer>();
    CURL* handle = transfer_->handle;
    curl_easy_setopt(handle, CURLOPT_URL, EncodeExcept(address_, "%-._~:/?#[]@!$&'()*+,;=").c_str());
    curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(handle, CURLOPT_MAXREDIRS, static_cast<long>(mostRedirects));
    // The game connection goes straight to its server too; a proxy for one of them would help nobody.
    curl_easy_setopt(handle, CURLOPT_PROXY, "");
    curl_easy_setopt(handle, CURLOPT_CONNECTTIMEOUT_MS, static_cast<long>(connectTimeout * 1000));
    // Names are looked up in a thread. Without this, ending a request waits for that thread, and a name server that
    // does not answer takes it twenty seconds.
    curl_easy_setopt(handle, CURLOPT_QUICK_EXIT, 1L);
    curl_easy_setopt(handle, CURLOPT_ERRORBUFFER, transfer_->error);
    curl_easy_setopt(handle, CURLOPT_PRIVATE, this);
    curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, &HttpRequest::Receive);
    curl_easy_setopt(handle, CURLOPT_WRITEDATA, this);
    if (kind_ == Kind::Head) curl_easy_setopt(handle, CURLOPT_NOBODY, 1L);
    if (kind_ == Kind::Post) {
        curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(form_.size()));
        curl_easy_setopt(handle, CURLOPT_POSTFIELDS, form_.data());
    }
    if (firstByte >= 0) curl_easy_setopt(handle, CURLOPT_RANGE, (std::to_string(firstByte) + "-").c_str());
    curl_multi_add_handle(Transfers(), handle);
}

void HttpRequest::ReadFile() {
    std::string path = address_.substr(filePrefix.size());
    std::optional<std::string> bytes = Files::Read(path.substr(0, path.find('?')));
    if (!bytes) return Finish("cannot read the file");
    if (firstByte > 0) bytes->erase(0, static_cast<size_t>(firstByte));
    length_ = static_cast<int64_t>(bytes->size());
    if (kind_ != Kind::Head) {
        received_ = length_;
        body_ = std::move(*bytes);
    }
    Finish("");
}

size_t HttpRequest::Receive(char* bytes, size_t size, size_t count, void* request) {
    auto* self = static_cast<HttpRequest*>(request);
    if (self->received_ == 0) {
        self->ReadHead();
        // Growing a big body step by step would move it around in the middle of a frame.
        self->body_.reserve(static_cast<size_t>(std::clamp<int64_t>(self->length_, 0, self->longestBody)));
    }
    if (static_cast<int64_t>(self->body_.size() + size * count) > self->longestBody) return 0;
    self->body_.append(bytes, size * count);
    self->received_ += static_cast<int64_t>(size * count);
    self->changed_ = true;
    return size * count;
}

void HttpRequest::ReadHead() {
    long status = 0;
    curl_off_t length = -1;
    curl_easy_getinfo(transfer_->handle, CURLINFO_RESPONSE_CODE, &status);
    curl_easy_getinfo(transfer_->handle, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
    status_ = static_cast<int>(status);
    length_ = length;
}

void HttpRequest::Finish(const std::string& error) {
    if (transfer_) ReadHead();
    transfer_ = nullptr;
    error_ = error;
    done_ = changed_ = true;
    self_ = nullptr;
}

void HttpRequest::CheckTime(double passed) {
    if (done_) return;
    silence_ = changed_ ? 0 : silence_ + passed;
    taken_ += passed;
    float patience = received_ > 0 ? silenceTimeout : answerTimeout;
    if ((patience > 0 && silence_ > patience) || (wholeTimeout > 0 && taken_ > wholeTimeout)) Finish("timed out");
}

void HttpRequest::TellChange() {
    if (!std::exchange(changed_, false)) return;
    // The last call lets go of the callback: it may hold this request.
    Callback<void()> tell = done_ ? std::exchange(onChange, nullptr) : onChange;
    Guarded([&] { tell(); }, [&] { return "answer of " + Log::Address(address_); });
}

void HttpRequest::PollAll() {
    if (Running().empty()) return;
    // Nobody listened while the system let the game sleep or was busy elsewhere: that time does not count as silence.
    static double lastPoll = Now();
    const double passed = std::min(Now() - std::exchange(lastPoll, Now()), longestFrame);

    // Callbacks may make, abort and drop requests on the way.
    std::vector<Ref<HttpRequest>> requests(Running().begin(), Running().end());
    for (auto& request : requests)
        if (!request->done_ && !request->transfer_) request->Start();

    // An answer needs several steps; one per frame would make many small files slow.
    const double end = Now() + 0.004;
    int running = 0, ready = 0;
    do {
        curl_multi_perform(Transfers(), &running);
        curl_multi_wait(Transfers(), nullptr, 0, 0, &ready);
    } while (running > 0 && ready > 0 && Now() < end);

    while (CURLMsg* message = curl_multi_info_read(Transfers(), &running)) {
        HttpRequest* request = nullptr;
        CURLcode result = message->data.result;
        curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &request);
        const char* detail = request->transfer_->error;
        request->Finish(result == CURLE_OK ? "" : *detail ? detail : curl_easy_strerror(result));
    }
    for (auto& request : requests) {
        request->CheckTime(passed);
        request->TellChange();
    }
    std::erase_if(Running(), [](HttpRequest* request) { return request->done_; });
}

void Network::Flush(float seconds) {
    const double end = Now() + static_cast<double>(seconds);
    auto goesOnAlone = [](HttpRequest* request) { return request->self_ != nullptr; };
    while (std::ranges::any_of(Running(), goesOnAlone) && Now() < end) {
        Poll();
        curl_multi_poll(Transfers(), nullptr, 0, 5, nullptr);
    }
}

std::string HttpRequest::Failure() const {
    return error_.empty() && status_ >= 400 ? "status " + std::to_string(status_) : error_;
}

std::string HttpRequest::DataFailure() const {
    size_t start = body_.find_first_not_of("\xEF\xBB\xBF \t\r\n");  // a byte order mark may come first
    bool isPage = start != std::string::npos && body_[start] == '<';
    return Failure().empty() && isPage ? "a web page came instead: does the Wi-Fi want a sign-in?" : Failure();
}
