/*
 * Finds files by a path without extension, has them decoded by the kind their extension names, and
 * remembers the result. `Load` goes from the cache to the folder and then to the fallback, while
 * `Find` lets a loader that was set decide instead. The kinds, hooks, folder and cache are shared
 * by the whole program, so kinds have to be added before the files that need them are asked for.
 */
#include "engine/assets/Resources.h"

#include "engine/base/Guard.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/storage/Files.h"

#include <algorithm>
#include <map>
#include <unordered_map>

namespace {
struct Store {
    std::string folder;
    std::map<std::string, Resources::Decoder> kinds;
    std::function<Ref<Asset>(const std::string&)> fallback, loader;
    std::unordered_map<std::string, Ref<Asset>> loaded;  // by path in lower case
};
Store& Now() {
    // Made at the first call and not deleted, so it can be used at any moment of the program's
    // start and end.
    static auto* store = new Store;
    return *store;
}

std::string Ending(const std::string& path) {
    size_t slash = path.rfind('/'), dot = path.rfind('.');
    // A dot before the last slash belongs to a folder: "a.b/c" has no ending, "a.b/c.PNG" has
    // ".png".
    if (dot == std::string::npos || (slash != std::string::npos && dot < slash)) return "";
    return Text::Lower(path.substr(dot));
}
}

void Resources::SetFolder(const std::string& folder) {
    Now().folder = folder;
    // The keys do not contain the folder, so old entries would answer for files of the new one.
    Now().loaded.clear();
    Files::ForgetNames();
}
const std::string& Resources::Folder() { return Now().folder; }

void Resources::AddKind(const std::string& ending, Decoder decoder) { Now().kinds[ending] = std::move(decoder); }
void Resources::SetFallback(std::function<Ref<Asset>(const std::string&)> fallback) {
    Now().fallback = std::move(fallback);
}
void Resources::SetLoader(std::function<Ref<Asset>(const std::string&)> loader) { Now().loader = std::move(loader); }

Ref<Asset> Resources::Find(const std::string& path) { return Now().loader ? Now().loader(path) : Load(path); }

Ref<Asset> Resources::Decode(const std::string& name, const std::string& bytes) {
    // The ending comes in lower case, so a kind added with capital letters would not be found.
    auto kind = Now().kinds.find(Ending(name));
    if (kind == Now().kinds.end()) {
        Log::Warning("nothing reads files like " + name);
        return nullptr;
    }
    Ref<Asset> asset;
    Guarded([&] { asset = kind->second(bytes, name); }, [&] { return name; });
    if (asset) {
        // Without a slash, `npos` + 1 wraps to 0 and the name starts at its beginning.
        // "UI/hero.png" becomes "hero".
        size_t slash = name.rfind('/') + 1;
        asset->name = name.substr(slash, name.rfind('.') - slash);
    }
    return asset;
}

Ref<Asset> Resources::Load(const std::string& path) {
    Store& store = Now();
    if (path.empty()) return nullptr;
    std::string key = Text::Lower(path);
    if (auto known = store.loaded.find(key); known != store.loaded.end()) return known->second;
    Ref<Asset> asset;
    // The file system is asked for each ending only when the folder's list has none: the file may have come since.
    auto listed = std::ranges::find_if(
        store.kinds, [&](const auto& kind) { return Files::IsListed(store.folder, path + kind.first); });
    // Starts at the listed kind, or at the first one when none is listed. Kinds go in the order of
    // their endings, and the first file found ends the search even if it cannot be read or
    // decoded; then the fallback gets its turn.
    for (auto kind = listed != store.kinds.end() ? listed : store.kinds.begin(); kind != store.kinds.end(); ++kind) {
        const std::string& ending = kind->first;
        auto file = Files::FindIgnoringCase(store.folder, path + ending);
        if (!file) continue;
        if (auto bytes = Files::Read(*file)) asset = Decode(path + ending, *bytes);
        break;
    }
    if (!asset && store.fallback) asset = store.fallback(path);
    // What is missing is remembered too: lists ask for the same icon again and again.
    store.loaded[key] = asset;
    return asset;
}

void Resources::ReleaseUnused() {
    // One reference means that the cache alone holds the asset. Remembered misses go too, so the
    // next `Load` looks for those files again.
    std::erase_if(Now().loaded, [](const auto& entry) { return !entry.second || entry.second->References() == 1; });
}

void Resources::Start() {
    for (const char* ending : {".txt", ".csv", ".lua", ".json"})
        AddKind(ending, [](const std::string& bytes, const std::string&) -> Ref<Asset> {
            Ref<TextAsset> text = New<TextAsset>();
            text->text = bytes;
            return text;
        });
}
