#pragma once

#include <string>

/// The key under which the device keeps something of the account on the chosen server: login name, server id, word.
std::string PlayerKey(const std::string& word);
/// The same for entries that begin with the server id.
std::string ServerPlayerKey(const std::string& word);
