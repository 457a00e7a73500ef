#pragma once

#include <functional>
#include <string>

/// Drawn pictures and played sounds by the digest of all that they were made from. Any number of checkouts and
/// processes may share its folder, and it may be deleted at any time.
class ArtCache {
public:
    /// Without a folder nothing is kept.
    explicit ArtCache(std::string folder) : folder_(std::move(folder)) {}
    /// $PACK_CACHE, or "game-pack" among the user's caches.
    static std::string UsualFolder();

    /// What is kept for the digest, or else what `make` gives, which is kept from now on.
    std::string Get(const std::string& digest, const std::function<std::string()>& make) const;

private:
    std::string folder_;
};
