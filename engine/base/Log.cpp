#include "engine/base/Log.h"

#include "engine/base/Failures.h"
#include "engine/base/Guard.h"

#include <cctype>
#include <cstdio>
#include <mutex>
#include <vector>

namespace {
struct State {
    std::mutex mutex;
    std::vector<std::string> secrets;
    Log::Listener listener;
    std::function<void(const std::string&)> watcher;
    bool console = true;
};
State& Shared() {
    static auto* state = new State;
    return *state;
}

/// Short secrets are also parts of ordinary words; those stay readable.
void Blot(std::string& line, const std::string& secret) {
    constexpr size_t anywhere = 8;
    auto inWord = [&](size_t place) {
        return place < line.size() && std::isalnum(static_cast<unsigned char>(line[place]));
    };
    for (size_t at = line.find(secret); at != std::string::npos; at = line.find(secret, at)) {
        if (secret.size() < anywhere && (inWord(at - 1) || inWord(at + secret.size()))) ++at;
        else line.replace(at, secret.size(), "***"), at += 3;
    }
}

void Write(Log::Level level, std::string_view text) {
    State& state = Shared();
    std::string line(text);
    Log::Listener listener;
    {
        std::lock_guard lock(state.mutex);
        for (const std::string& secret : state.secrets) Blot(line, secret);
        if (state.console) {
            constexpr const char* marks[] = {"", "warning: ", "error: "};
            std::fprintf(stderr, "%s%s\n", marks[static_cast<int>(level)], line.c_str());
        }
        listener = state.listener;
    }
    if (listener) listener(level, line);
}
}

void Log::Info(std::string_view text) { Write(Level::Info, text); }
void Log::Warning(std::string_view text) { Write(Level::Warning, text); }
void Log::Error(std::string_view text) { Write(Level::Error, text); }

void Log::Hide(const std::string& secret) {
    if (secret.size() < 3) return;  // would blot out half the log
    State& state = Shared();
    std::lock_guard lock(state.mutex);
    for (const std::string& known : state.secrets)
        if (known == secret) return;
    state.secrets.push_back(secret);
}

std::string Log::Address(std::string_view address) { return std::string(address.substr(0, address.find('?'))); }

Log::Listener Log::Listen(Listener listener) {
    State& state = Shared();
    std::lock_guard lock(state.mutex);
    std::swap(state.listener, listener);
    return listener;
}

void Log::ShowOnConsole(bool show) { Shared().console = show; }

void Failures::Watch(std::function<void(const std::string&)> watcher) { Shared().watcher = std::move(watcher); }

void LogFailure(const std::string& what) {
    std::string line = what + ": ";
    try {
        throw;
    } catch (const std::exception& error) {
        line += error.what();
    } catch (...) {
        line += "unknown error";
    }
    Log::Error(line);
    if (const auto& watcher = Shared().watcher) watcher(line);
}
