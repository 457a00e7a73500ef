/*
 * Opens packages, an updated file before the one that came with the app, and decodes their entries
 * into assets. Requests for assets first get the package, which also opens what the manifest says
 * it needs, and then read the entry, where templates must pass a signature check. Open packages
 * and decoded assets are kept in maps, so repeated requests do not read them again. The manifest
 * has to be loaded before the packages, or their needs stay unopened.
 */
#include "client/core/resources/BundleResManager.h"

#include "client/core/resources/PathHelper.h"
#include "client/core/update/PackageCopyTool.h"
#include "client/core/update/Publisher.h"
#include "client/core/update/UrlTool.h"
#include "engine/assets/Package.h"
#include "engine/assets/Resources.h"
#include "engine/assets/Scenes.h"
#include "engine/assets/Template.h"
#include "engine/storage/Files.h"

namespace {
std::string WithEnding(const std::string& name) { return name.find(".ab") == std::string::npos ? name + ".ab" : name; }

/// With or without its file's ending.
bool IsNamed(const std::string& entry, const std::string& name) {
    // The cut is at the last dot: "a.b.png" answers to "a.b.png" and "a.b".
    return entry == name || entry.substr(0, entry.rfind('.')) == name;
}

bool IsOfClass(const Object& object, const std::string& className) {
    // Climbs through the base types, so an object of a derived class matches as well.
    for (const Type* type = &object.GetType(); type; type = type->Base())
        if (className == type->Name()) return true;
    return false;
}

std::string FindEntry(const Ref<Package>& package, const std::string& name) {
    for (const std::string& entry : package->Names())
        if (IsNamed(entry, name)) return entry;
    // LoadEntry turns the empty name into null.
    return "";
}
}

BundleResManager::BundleResManager(std::string suffix) { SetFolders(suffix); }

void BundleResManager::SetFolders(const std::string& suffix) {
    tag = suffix;
    packagedPath = PackageCopyTool::GetPackagedPathForFile() + "/" + PathHelper::PACKAGED_ABPATH + suffix;
    persistentPath = PackageCopyTool::GetPersistentPathForIO() + "/" + PathHelper::PERSISTENT_ABPATH + suffix;
}

void BundleResManager::LoadManifest(std::string suffix) {
    SetFolders(suffix);
    // The new folders may hold packages for paths that were noted as built-in.
    builtIn.clear();
    std::string file = GetFilePath(PathHelper::PERSISTENT_ABPATH);
    if (!Files::Exists(file)) return Log::Info("当前bundle路径不存在：" + file);
    Ref<Package> package = Package::Open(file);
    std::optional<std::string> text = package ? package->Read(package->Names()[0]) : std::nullopt;
    Ref<PackageManifest> read = text ? PackageManifest::Read(*text, file) : nullptr;
    if (!read) return Log::Error("-->总清单文件未加载成功，路径是：" + file);
    // Replaced only once the new one was read; the earlier exits keep the former manifest.
    manifest = read;
}

// ---- packages

std::string BundleResManager::GetFilePath(std::string fileName) {
    std::string persistent = persistentPath + "/" + fileName;
    // If neither file exists, this is still the packaged path, so callers test for the file
    // themselves.
    return Files::Exists(persistent) ? persistent : packagedPath + "/" + fileName;
}

std::string BundleResManager::GetPackageFilePath(std::string name) {
    return GetFilePath(Text::Replace(Text::Lower(name), "\\", "/"));
}

Ref<Package> BundleResManager::LoadPackageImmediate(std::string name) {
    name = Text::Lower(name);
    if (auto held = packages.find(name); held != packages.end()) return held->second;
    // Names may come from the server: a picture, a sound.
    if (!Files::IsSafeRelative(name)) return nullptr;
    std::string file = GetPackageFilePath(name);
    Ref<Package> package = Files::Exists(file) ? Package::Open(file) : nullptr;
    // Failures are not kept, so a file that arrives later is found by the next call.
    if (package) packages[name] = package;
    return package;
}

Ref<Package> BundleResManager::LoadPackage(std::string name) {
    name = Text::Lower(name);
    // A package that was opened as a need of another returns here without a look at its own needs:
    // the list of the other one covered them.
    if (auto held = packages.find(name); held != packages.end()) return held->second;
    Ref<Package> package = LoadPackageImmediate(name);
    // The manifest lists also what is needed indirectly, so nothing goes deeper and a circle does no harm.
    if (manifest)
        for (const std::string& needed : manifest->Dependencies(name)) LoadPackageImmediate(needed);
    return package;
}

// Assets that others still hold live on. Folders and manifest stay, so packages can be opened
// again at once.
void BundleResManager::UnloadAll(bool) {
    templates = New<MyDictionary<std::string, Ref<Template>>>();
    packages.clear();
    loaded.clear();
    builtIn.clear();
}

// ---- assets

Ref<Asset> BundleResManager::LoadEntry(const std::string& packageName, const Ref<Package>& package,
                                       const std::string& entry) {
    if (entry.empty()) return nullptr;
    // Entries of different packages may share a name, hence the package in the key.
    std::string key = packageName + "/" + entry;
    // What is kept here has passed the check below, so it need not be checked again.
    if (auto known = loaded.find(key); known != loaded.end()) return known->second;
    std::optional<std::string> bytes = package->Read(entry);
    if (!bytes) return nullptr;
    std::string place = UrlTool::GetSetFolder(tag) + packageName, signature = package->Signature();
    // A template may name any component and call any method, already while it is read: it is code, like a script.
    if (Text::Lower(entry).ends_with(".ui") && Publisher::SignedVersion(place, *bytes, signature).empty()) {
        Log::Error("template " + key + ": it has no valid signature");
        return nullptr;
    }
    Ref<Asset> asset = Resources::Decode(entry, *bytes);
    // A text takes its place and signature along, since the asset by itself would not tell its
    // users where it came from.
    if (Ref<TextAsset> text = Cast<TextAsset>(asset)) {
        text->package = place;
        text->signature = signature;
    }
    if (asset) loaded[key] = asset;
    return asset;
}

Ref<Asset> BundleResManager::LoadMain(std::string name) {
    name = Text::Lower(WithEnding(name));
    Ref<Package> package = LoadPackage(name);
    // Takes the first entry as the main asset, which needs a package with at least one.
    return package ? LoadEntry(name, package, package->Names()[0]) : nullptr;
}

Ref<Asset> BundleResManager::LoadMainOrBuiltIn(std::string path) {
    // The exchange stores the current frame and returns the one before. A new frame forgets the
    // notes, so a package that has arrived since then is found.
    if (std::exchange(builtInFrame, Clock::Frames()) != Clock::Frames()) builtIn.clear();
    if (Ref<Asset> packaged = builtIn.contains(path) ? nullptr : LoadMain(path)) return packaged;
    Ref<Asset> asset = Resources::Load(path);
    // Noted only when found: a path that exists nowhere is searched in full each time.
    if (asset) builtIn.insert(path);
    return asset;
}

Ref<Asset> BundleResManager::LoadRes(std::string packageName, std::string assetName, std::string assetType) {
    packageName = Text::Lower(WithEnding(packageName));
    Ref<Package> package = LoadPackage(packageName);
    if (!package) return nullptr;
    for (const std::string& entry : package->Names()) {
        // Entries such as "hero.png" and "hero.ui" both answer to "hero", so the loop goes on
        // until the class fits too. An asset of the wrong class has then been decoded and stays in
        // the map.
        Ref<Asset> asset = IsNamed(entry, assetName) ? LoadEntry(packageName, package, entry) : nullptr;
        if (asset && (assetType.empty() || IsOfClass(*asset, assetType))) return asset;
    }
    return nullptr;
}

Ref<Template> BundleResManager::LoadTemplate(std::string packageName, std::string templateName) {
    // Kept by the template's name alone, whatever package is asked for, so these names must be
    // unique across packages.
    if (Ref<Template> known = GetTemplate(templateName)) return known;
    Ref<Package> package = LoadPackage(packageName);
    if (!package) return nullptr;
    Ref<Template> found =
        Cast<Template>(LoadEntry(Text::Lower(packageName), package, FindEntry(package, templateName)));
    if (found) templates->Set(templateName, found);
    return found;
}

Ref<Template> BundleResManager::GetTemplate(std::string templateName) { return templates->Get(templateName); }

void BundleResManager::ReleaseUnused() {
    // The one reference left is that of the map itself. Templates that LoadTemplate keeps have a
    // second one and stay.
    std::erase_if(loaded, [](const auto& entry) { return entry.second->References() == 1; });
}

// ---- scenes

void BundleResManager::LoadScene(std::string sceneName) {
    Scenes::Load(sceneName, Cast<Template>(LoadMain(sceneName)));
    // Lets go of the package but not of the decoded template, which stays in the map of loaded
    // assets.
    packages.erase(Text::Lower(sceneName) + ".ab");
}

// Sets `package` to none when the scene has no package file; the scene is then loaded by its name,
// without a template.
Ref<SceneLoading> BundleResManager::LoadSceneAsync(std::string sceneName, Ref<Package>& package) {
    package = Files::Exists(GetPackageFilePath(sceneName + ".ab")) ? LoadPackage(sceneName + ".ab") : nullptr;
    Ref<SceneLoading> loading = Scenes::LoadLater(sceneName, package ? Cast<Template>(LoadMain(sceneName)) : nullptr);
    loading->Allow();
    return loading;
}
