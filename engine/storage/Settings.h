#pragma once

#include <cstdint>
#include <string>

/// What a deployment sets: addresses, platform, versions, keys. One JSON object, read at the start; nothing
/// of it stands in the sources. A missing or broken file is logged, and every lookup gets its default.
namespace Settings {

void Load(const std::string& file);
/// Overrides the file, for tests and the command line.
void Set(const std::string& key, const std::string& value);

std::string Text(const std::string& key, const std::string& missing = "");
int Int(const std::string& key, int missing = 0);
bool Bool(const std::string& key, bool missing = false);
double Number(const std::string& key, double missing = 0);

}
