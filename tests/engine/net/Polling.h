#pragma once

#include "engine/base/Object.h"
#include "engine/net/Network.h"

#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <chrono>
#include <filesystem>
#include <thread>

/// Runs frames of a millisecond until the condition holds; false when it does not in time. A machine that is busy
/// elsewhere makes them longer, not fewer. What an earlier test dropped is freed first: its callbacks must not run any
/// more.
template <class F>
bool PollUntil(F condition, double seconds = 30) {
    for (int frames = static_cast<int>(seconds * 1000); !condition(); --frames) {
        if (frames <= 0) return false;
        Object::FreeUnused();
        Network::Poll();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return true;
}

inline void PollFor(double seconds) {
    PollUntil([] { return false; }, seconds);
}

/// A port of this machine that refuses connections. Nobody else can take it meanwhile.
class RefusingPort {
public:
    RefusingPort() {
        sockaddr_in place{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
        socklen_t size = sizeof place;
        bind(socket_, reinterpret_cast<sockaddr*>(&place), size);
        getsockname(socket_, reinterpret_cast<sockaddr*>(&place), &size);
        number = ntohs(place.sin_port);
    }
    ~RefusingPort() { close(socket_); }
    RefusingPort(const RefusingPort&) = delete;

    int number;

private:
    int socket_ = socket(AF_INET, SOCK_STREAM, 0);
};

/// Files and sockets that this process holds open.
inline int OpenDescriptors() {
    auto all = std::filesystem::directory_iterator("/proc/self/fd");
    return static_cast<int>(std::distance(begin(all), end(all)));
}
