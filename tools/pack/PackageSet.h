#pragma once

#include <map>
#include <string>
#include <vector>

/// A set of resource packages, each made of one file: "luaHotFix/Fix.lua" becomes "luahotfix/fix.ab". What can run code
/// is signed. The set's own list says which package needs which.
class PackageSet {
public:
    /// `folder` is where the set lies on the update server.
    explicit PackageSet(std::string privateKey = "", std::string folder = "")
        : privateKey_(std::move(privateKey)), folder_(std::move(folder)) {}

    /// A later file of the same name takes the place of the one before. Throws `std::runtime_error` when its name is
    /// none for a package. Returns the package's name.
    std::string Add(const std::string& path, std::string bytes);

    /// All packages by their names, the list of needs among them, and, when there are hot-fix scripts, the list that
    /// makes the client run them, in the order of their names. Signatures name the newest version, also those of files
    /// that came with an earlier one: clients refuse what was signed for an older version than what they hold.
    std::map<std::string, std::string> Write(const std::string& newestVersion = "") const;

    /// The packages that speak of the set itself; they change with it.
    static std::vector<std::string> Lists();

private:
    struct File {
        std::string path, bytes;
        bool isSigned;
    };
    std::string Pack(const std::string& package, const File& file, const std::string& version) const;
    std::vector<std::string> Needs(const File& file) const;

    std::string privateKey_, folder_;
    std::map<std::string, File> files_;  // by package
};
