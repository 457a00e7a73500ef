#include "engine/net/Network.h"

#include "engine/net/HttpRequest.h"
#include "engine/net/Loop.h"

#include <boost/asio/executor_work_guard.hpp>
#include <boost/asio/io_context.hpp>
#include <boost/asio/steady_timer.hpp>

#include <chrono>
#include <memory>

using Clock = std::chrono::steady_clock;

namespace {
struct EndlessLoop {
    boost::asio::io_context loop{1};
    // Without work the loop would stop for good as soon as it is idle.
    boost::asio::executor_work_guard<boost::asio::io_context::executor_type> work{loop.get_executor()};
};
}

/// Never torn down: sockets may be closed after every static of the program is gone.
boost::asio::io_context& Network::Loop() {
    static auto* endless = new EndlessLoop;
    return endless->loop;
}

void Network::After(double seconds, std::function<void()> run) {
    auto timer = std::make_shared<boost::asio::steady_timer>(Loop());
    timer->expires_after(std::chrono::duration_cast<Clock::duration>(std::chrono::duration<double>(seconds)));
    timer->async_wait([timer, run = std::move(run)](const boost::system::error_code&) { run(); });
}

void Network::Poll() {
    HttpRequest::PollAll();
    // A peer that sends faster than we read must not hold up the frame.
    const auto end = Clock::now() + std::chrono::milliseconds(4);
    while (Loop().poll_one() > 0 && Clock::now() < end) {
    }
}
