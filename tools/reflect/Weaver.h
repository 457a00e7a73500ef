#pragma once

#include <map>
#include <string>
#include <vector>

/// What the weaver must know of a method that has a hook; see `WriteMethods`.
struct WovenMethod {
    std::string header;
    bool isStatic = false;
    bool overloaded = false;
    int unwoven = 0;  // overloads whose bodies were not met yet
};
/// By class and name, and by the number of parameters.
using WovenMethods = std::map<std::pair<std::string, size_t>, WovenMethod>;

WovenMethods ReadMethods(const std::string& text);

/// What the weaver must know of a registry; see `WriteNames`.
struct Registry {
    struct Name {
        std::string replacement;
        std::string declaration;
    };
    std::string owner;   // the class; none for an enumeration, which is declared everywhere
    std::string access;  // what stands before each of its names
    std::map<std::string, Name> names;
};
/// By the header.
using Registries = std::map<std::string, Registry>;

Registries ReadNames(const std::string& text);

/// The source without the registries that it includes: numbers and declarations take the places of the names that it
/// uses. A registry that is used in another way stays.
std::string Narrow(std::string source, const Registries& registries);

/// The source with one check in the first line of every method: has a script taken its place?
/// Errors, debugger and coverage still name the original file and line.
std::string Weave(const std::string& source, const std::string& file, WovenMethods& methods);

/// After all sources: one line for each method whose hook would do nothing.
std::vector<std::string> FindUnwoven(const WovenMethods& methods);
