#include "tests/engine/net/SilentNameServer.h"

#include <dlfcn.h>
#include <netdb.h>

#include <atomic>
#include <chrono>
#include <string_view>
#include <thread>

namespace {
std::atomic<bool> silent = false;
std::atomic<int> waiting = 0;

void Pause() { std::this_thread::sleep_for(std::chrono::milliseconds(1)); }
}

SilentNameServer::SilentNameServer() { silent = true; }

SilentNameServer::~SilentNameServer() {
    silent = false;
    while (waiting > 0) Pause();
}

int SilentNameServer::Waiting() { return waiting; }

/// Takes the place of the system's function for the whole program, its libraries included.
extern "C" int getaddrinfo(const char* name, const char* service, const addrinfo* hints, addrinfo** found) {
    static const auto ask = reinterpret_cast<decltype(&getaddrinfo)>(dlsym(RTLD_NEXT, "getaddrinfo"));
    bool asksServer = !hints || !(hints->ai_flags & AI_NUMERICHOST);
    if (!name || !asksServer) return ask(name, service, hints, found);
    if (std::string_view(name) == "here.test") return ask("127.0.0.1", service, hints, found);
    if (std::string_view(name) != "silent.test") return ask(name, service, hints, found);
    ++waiting;
    for (int i = 0; i < 30000 && silent; ++i) Pause();
    --waiting;
    return EAI_AGAIN;
}
