/*
 * Keeps made bytes in files named by digest, in subfolders named by its first two characters, and
 * makes them only when absent; an empty folder name turns this off.
 */
#include "tools/pack/ArtCache.h"

#include "engine/storage/Files.h"

#include <unistd.h>
#include <cstdlib>
#include <filesystem>
#include <fstream>

std::string ArtCache::UsualFolder() {
    if (const char* folder = std::getenv("PACK_CACHE")) return folder;
    if (const char* caches = std::getenv("XDG_CACHE_HOME")) return std::string(caches) + "/game-pack";
    if (const char* home = std::getenv("HOME")) return std::string(home) + "/.cache/game-pack";
    return "";
}

std::string ArtCache::Get(const std::string& digest, const std::function<std::string()>& make) const {
    if (folder_.empty()) return make();
    std::filesystem::path file = folder_ + "/" + digest.substr(0, 2) + "/" + digest;
    // An empty file counts as absent and is made again.
    if (auto kept = Files::Read(file); kept && !kept->empty()) return std::move(*kept);

    // Not `Files::Write`: waiting for the disk thousands of times would take longer than the drawing.
    std::string bytes = make(), draft = file.string() + "." + std::to_string(gettid());
    std::error_code ignored;  // a cache that cannot be written only costs time
    std::filesystem::create_directories(file.parent_path(), ignored);
    // Written under a name with the thread's id and then renamed, so that other threads find
    // either a whole entry or none.
    if (std::ofstream(draft, std::ios::binary).write(bytes.data(), static_cast<std::streamsize>(bytes.size())).flush())
        std::filesystem::rename(draft, file, ignored);
    else std::filesystem::remove(draft, ignored);
    return bytes;
}
