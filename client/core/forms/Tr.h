#pragma once

#include <string>

/// The text of a key in the player's language; empty for a key that the string table lacks.
std::string Tr(const std::string& key);
/// The same with a value in place of its "^".
std::string Tr(const std::string& key, const std::string& value);
