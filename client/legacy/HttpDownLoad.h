#pragma once

#include "engine/prelude.h"

class HttpRequest;

/// Downloads one file in the background, for scripts.
class HttpDownLoad : public Object {
public:
    static constexpr int ReadWriteTimeOut = 2000;  // milliseconds
    static constexpr int TimeOutWait = 5000;

    float progress = 0;
    bool isDone = false;
    bool isStop = false;

    /// `callback` runs when the whole file lies at `filePath`. A download that fails or is stopped leaves what
    /// was there before. So does a file without a length, which is not fetched. The priority has no meaning here.
    void DownLoad(std::string address, std::string filePath, Callback<void()> callback, int priority = 0);
    void Close();
    /// Asks how long the file is; the request's `Length` tells it when it is done.
    static Ref<HttpRequest> GetLength(std::string address);

private:
    Task Run(std::string address, std::string filePath, Callback<void()> callback);
};
