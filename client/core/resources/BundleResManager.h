#pragma once

#include "engine/assets/Asset.h"
#include "engine/prelude.h"

#include <unordered_map>
#include <unordered_set>

class Package;
class PackageManifest;
class SceneLoading;
class Template;

/// One set of resource packages: the main one, or that of a language. What an update brought lies in the
/// persistent folder and counts before what came with the app.
class BundleResManager : public Object {
public:
    explicit BundleResManager(std::string suffix);

    std::string packagedPath;
    std::string persistentPath;
    Ref<PackageManifest> manifest;  // none while none could be read: packages then open without what they need
    Ref<MyDictionary<std::string, Ref<Template>>> templates = New<MyDictionary<std::string, Ref<Template>>>();

    /// The folders follow the suffix. Open packages stay, with their old contents, until `UnloadAll`.
    void LoadManifest(std::string suffix);
    /// The package, opened together with all that it needs; none when its file is missing or broken.
    Ref<Package> LoadPackage(std::string name);
    Ref<Package> LoadPackageImmediate(std::string name);
    std::string GetPackageFilePath(std::string name);
    std::string GetFilePath(std::string fileName);
    /// The one asset that a package is named after, with its signature when it is a script.
    Ref<Asset> LoadMain(std::string name);
    /// The same, or else the app's own asset of that path.
    Ref<Asset> LoadMainOrBuiltIn(std::string path);

    // For scripts.
    /// `assetType` names a class, such as "Picture"; without one any asset of that name will do.
    Ref<Asset> LoadRes(std::string packageName, std::string assetName, std::string assetType = "");
    Ref<Template> LoadTemplate(std::string packageName, std::string templateName);
    Ref<Template> GetTemplate(std::string templateName);
    void LoadScene(std::string sceneName);
    Ref<SceneLoading> LoadSceneAsync(std::string sceneName, Ref<Package>& package);
    void UnloadAll(bool destroyLoaded);
    /// Lets go of the assets that nobody uses; they are read again when somebody asks.
    void ReleaseUnused();

private:
    void SetFolders(const std::string& suffix);
    Ref<Asset> LoadEntry(const std::string& packageName, const Ref<Package>& package, const std::string& entry);

    std::string tag;  // "" for the main set
    // Thousands of packages are open in a long run, hence the hashing.
    std::unordered_map<std::string, Ref<Package>> packages;  // by their names in lower case
    std::unordered_map<std::string, Ref<Asset>> loaded;
    // The built-in assets that no package replaced in this frame. A screen may ask for one hundreds of times, and each
    // search for a package costs two calls to the file system.
    std::unordered_set<std::string> builtIn;
    int builtInFrame = 0;
};
