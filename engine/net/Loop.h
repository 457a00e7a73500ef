#pragma once

#include <functional>

namespace boost::asio {
class io_context;
}

/// What the sources of this folder share.
namespace Network {

/// All sockets live in this one; `Poll` runs what is ready in it.
boost::asio::io_context& Loop();

/// Runs a function from a later `Poll`, once so many seconds are over.
void After(double seconds, std::function<void()> run);

}
