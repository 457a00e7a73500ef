#pragma once

#include <string>
#include <vector>

/// Makes the bytes of a resource package: the asset first, for a script its signature second.
class PackageWriter {
public:
    /// Entries keep the order in which they are added.
    void Add(std::string name, std::string bytes);

    /// The same entries give the same bytes, whenever and wherever they are written.
    /// Throws `std::runtime_error` when there are none, or two of one name, or an entry that no package may hold.
    std::string Write() const;

private:
    struct Entry {
        std::string name;
        std::string bytes;
    };
    std::vector<Entry> entries_;
};
