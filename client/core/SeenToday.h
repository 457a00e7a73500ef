#pragma once

#include <string>

/// Some dots stay off once the player has looked, until the server's next day. The word names what was looked at.
bool IsSeenToday(const std::string& word);
void MarkSeenToday(const std::string& word);
