#pragma once

#include <map>
#include <string>

/// What the weaver must know of a method; see `WriteMethods`.
struct WovenMethod {
    bool isStatic = false;
    bool overloaded = false;
    bool closed = false;  // its arguments cannot travel to a script
};
using WovenMethods = std::map<std::string, WovenMethod>;

WovenMethods ReadMethods(const std::string& text);

/// The source with one check in the first line of every method: has a script taken its place?
/// Errors, debugger and coverage still name the original file and line.
std::string Weave(const std::string& source, const std::string& file, const WovenMethods& methods);
