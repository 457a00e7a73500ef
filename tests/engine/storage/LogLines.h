#pragma once

#include "engine/base/Log.h"

#include <string>

/// What the log says while this lives, instead of on the console.
class LogLines {
public:
    LogLines() {
        Log::ShowOnConsole(false);
        before_ = Log::Listen([this](Log::Level, const std::string& line) { text_ += line + "\n"; });
    }
    LogLines(const LogLines&) = delete;
    ~LogLines() {
        Log::Listen(before_);
        Log::ShowOnConsole(true);
    }

    const std::string& Text() const { return text_; }
    bool Has(const std::string& piece) const { return text_.find(piece) != std::string::npos; }

private:
    std::string text_;
    Log::Listener before_;
};
