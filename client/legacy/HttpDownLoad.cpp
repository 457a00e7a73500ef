/*
 * Downloads in a coroutine that first asks for the length with a HEAD request and then fetches the
 * file with a GET. While the GET runs, each frame updates the progress and looks at isStop. The
 * body is written to the file in one go at the end, and the callback runs after that.
 */
#include "client/legacy/HttpDownLoad.h"

#include "engine/net/HttpRequest.h"
#include "engine/storage/Files.h"

namespace {
Ref<HttpRequest> Patient(Ref<HttpRequest> request) {
    // The constants are milliseconds and the request takes seconds, so 5000 becomes 5.
    request->answerTimeout = HttpDownLoad::TimeOutWait / 1000.0f;
    request->silenceTimeout = HttpDownLoad::ReadWriteTimeOut / 1000.0f;
    request->wholeTimeout = 0;
    return request;
}
}

Ref<HttpRequest> HttpDownLoad::GetLength(std::string address) { return Patient(HttpRequest::Head(address)); }

void HttpDownLoad::DownLoad(std::string address, std::string filePath, Callback<void()> callback, int) {
    isStop = isDone = false;
    progress = 0;
    Run(address, filePath, callback);
}

void HttpDownLoad::Close() { isStop = true; }

Task HttpDownLoad::Run(std::string address, std::string filePath, Callback<void()> callback) {
    Ref<HttpDownLoad> self(this);  // goes on when the script holds it no longer
    Ref<HttpRequest> request = GetLength(address);
    co_await request;
    int64_t length = request->Length();
    bool fetches = request->Failure().empty() && length > 0;
    // Without a usable length, request stays the finished HEAD, and the checks below apply to that
    // one.
    if (fetches) {
        request = Patient(HttpRequest::Get(address));
        request->firstByte = 0;
    }
    while (!request->Done() && !isStop) {
        // Just the GET is still running here, so length is above 0.
        progress = static_cast<float>(request->ReceivedBytes()) / static_cast<float>(length);
        co_await NextFrame();
    }
    // A stopped download ends without the callback, and isDone stays false.
    if (isStop) {
        request->Abort();
        co_return;
    }
    if (std::string error = request->Failure(); !error.empty()) {
        Log::Error("download of " + Log::Address(address) + ": " + error);
        co_return;
    }
    // Without a fetch, a file that exists is kept and the run still counts as done. A failed write
    // ends it before the callback.
    if ((fetches || !Files::Exists(filePath)) && !Files::Write(filePath, request->Body())) co_return;
    progress = 1;
    // Set before the callback, so that it already sees a finished download.
    isDone = true;
    callback();
    Log::Info("download finished");
}
