#pragma once

#include <functional>
#include <string>
#include <string_view>

/// The debug log. One line an event; secrets are redacted.
namespace Log {

enum class Level { Info, Warning, Error };

void Info(std::string_view text);
void Warning(std::string_view text);
void Error(std::string_view text);

/// From now on this text is shown as "***" wherever it would stand in the log.
/// Call it where a password, token or identity number enters the program.
void Hide(const std::string& secret);
/// An address without its query, where accounts and signatures travel.
std::string Address(std::string_view address);

/// Where lines go besides the console; tests listen here. Returns the previous listener.
using Listener = std::function<void(Level, const std::string&)>;
Listener Listen(Listener listener);
/// When false, lines go to the listener only.
void ShowOnConsole(bool show);

}
