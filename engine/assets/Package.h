#pragma once

#include "engine/base/Object.h"

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// A resource package: a zip archive (".ab") whose first entry is the asset. What can run code (a script, a template, a
/// scene) has its signature as the second.
/// The whole file is held in memory, so that an open package keeps its contents while its file is replaced.
class Package : public Object {
public:
    /// No package unpacks an entry larger than this.
    static constexpr uint64_t MaxEntrySize = 256u << 20;

    /// Both log why and give an empty reference for what is no package with at least one entry; a missing
    /// file is told that way too. `name` stands for the package in the log.
    static Ref<Package> Open(const std::string& file);
    static Ref<Package> FromBytes(std::string bytes, const std::string& name);

    /// The entries in the order of the archive.
    const std::vector<std::string>& Names() const { return names_; }
    /// What lies beside the asset; empty for an asset without one.
    std::string Signature() const { return names_.size() > 1 ? Read(names_[1]).value_or("") : ""; }
    /// The content of an entry, unpacked and checked at each call. Nothing for a name that is not there, and,
    /// logged, for an entry that is damaged or too large. Of two entries with one name the first is meant.
    std::optional<std::string> Read(std::string_view name) const;

    struct Archive;
    Package(std::unique_ptr<Archive> archive, std::vector<std::string> names);
    ~Package() override;

private:
    std::unique_ptr<Archive> archive_;
    std::vector<std::string> names_;
};

/// Which packages of a set need which others. Survives the package that it was read from.
///
/// As text: the line "packages 1", then a line for each package with its name and the names of what it needs
/// itself, with a tab between them.
class PackageManifest : public Object {
public:
    /// Logs and gives an empty reference when the text is no manifest. Lines that name a path outside of the
    /// set's folder are logged and left out. `name` stands for the manifest in the log.
    static Ref<PackageManifest> Read(std::string_view text, const std::string& name);
    /// The same text for the same packages, in whatever order they were added.
    std::string Write() const;

    /// Throws `std::invalid_argument` for a name that `Read` would not take. A package that was added before
    /// gets the new needs.
    void Add(const std::string& package, const std::vector<std::string>& needs);

    /// Sorted.
    std::vector<std::string> Packages() const;
    /// A package's transitive dependencies, each once, sorted topologically: the order to open
    /// them in. Packages in a dependency cycle are listed once too. Never the package itself.
    std::vector<std::string> Dependencies(const std::string& package) const;

private:
    std::map<std::string, std::vector<std::string>> needs_;
};
