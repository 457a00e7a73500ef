#pragma once

#include <map>
#include <string>
#include <vector>

/// A set of resource packages, each made of one file: "luaHotFix/Fix.lua" becomes "luahotfix/fix.ab", and a script
/// gets its signature. The set's own list says which package needs which.
class PackageSet {
public:
    /// `privateKey` signs the scripts.
    explicit PackageSet(std::string privateKey) : privateKey_(std::move(privateKey)) {}

    /// A later file of the same name takes the place of the one before. Throws `std::runtime_error` when its name is
    /// none for a package. Returns the package's name.
    std::string Add(const std::string& path, std::string bytes);

    /// All packages by their names, the list of needs among them, and, when there are hot-fix scripts, the list that
    /// makes the client run them, in the order of their names.
    std::map<std::string, std::string> Write() const;

    /// The packages that speak of the set itself; they change with it.
    static std::vector<std::string> Lists();

private:
    struct File {
        std::string path, bytes;
    };
    std::string Pack(const std::string& package, const File& file) const;
    std::vector<std::string> Needs(const File& file) const;

    std::string privateKey_;
    std::map<std::string, File> files_;  // by package
};
