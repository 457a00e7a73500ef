#pragma once

#include <functional>
#include <string>

/// Exceptions that ended a callback or a task. The program goes on after them, so tests have to be told.
namespace Failures {

/// The watcher gets each one's log line, whoever listens to the log.
void Watch(std::function<void(const std::string&)> watcher);

}
