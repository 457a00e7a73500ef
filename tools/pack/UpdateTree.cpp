/*
 * Builds the files that an update server gives out for one version of the app. Write checks the
 * key, then handles the main set and one set for each language folder of the packed app. Read
 * sorts the patch files by version, and WriteSet packs them and writes the version lists, the
 * table and the packages. Mistakes in files go through Broken, which lets the work go on but makes
 * Write return false.
 */
#include "tools/pack/UpdateTree.h"

#include "engine/base/Json.h"
#include "engine/base/Text.h"
#include "engine/storage/Files.h"
#include "tools/pack/ColorNames.h"
#include "tools/pack/PackageSet.h"
#include "tools/pack/SigningKey.h"

#include <filesystem>
#include <iostream>
#include <set>

namespace {
/// Clients compare names of versions as texts, so all have 13 digits; this is the one of a set that never came.
const std::string neverUpdated = "version1000000000000", firstOfLanguage = "version1000000000001";

bool IsVersion(const std::string& name) {
    // With equal length and only digits, the order of texts is the order of numbers. The lowest
    // name allowed ends in 001.
    return name.size() == neverUpdated.size() && name.starts_with("version") &&
           name.find_first_not_of("0123456789", 7) == std::string::npos && name > neverUpdated;
}
}

void UpdateTree::Broken(const std::string& what) {
    std::cerr << "error: " << what << std::endl;
    sound_ = false;
}

UpdateTree::Versions UpdateTree::Read(const std::string& folder) {
    Versions versions;
    for (const std::string& file : Files::List(folder, Files::Depth::WholeTree)) {
        size_t slash = file.find('/');
        std::string version = file.substr(0, slash);
        if (slash == std::string::npos || !version.starts_with("version")) continue;  // another set's folder
        // "version2000000000001/ui/a.ui" is kept under that version as "ui/a.ui", with its full
        // path as the value.
        if (IsVersion(version)) versions[version][file.substr(slash + 1)] = folder + "/" + file;
        else Broken(folder + "/" + version + ": a version is named \"version\" and 13 digits, above " + neverUpdated);
    }
    return versions;
}

/// A file that is missing is a mistyped name here: the app's key was made long ago.
std::string UpdateTree::PrivateKey() const {
    std::string settings = Files::Read(app_ + "/settings.json").value_or("{}"),
                scriptKey = Json::Parse(settings)->Get("scriptKey").ToText();
    // Existence is asked first, because loading makes a new key file where there is none. An app
    // without a scriptKey skips the check.
    if (!scriptKey.empty() && (!Files::Exists(key_) || SigningKey::Load(key_).publicKey != scriptKey))
        throw std::runtime_error(key_ + " is not the key that " + app_ + " was packed with");
    return SigningKey::Load(key_).privateKey;
}

bool UpdateTree::Write(int packageVersion) {
    std::string privateKey = PrivateKey(), version = std::to_string(packageVersion);
    WriteSet(version, Read(content_ + "/patch"), privateKey);
    std::set<std::string> languages;
    for (const auto& entry : std::filesystem::directory_iterator(app_))
        if (std::string name = entry.path().filename(); entry.is_directory() && name.starts_with("Language"))
            languages.insert(name.substr(8));
    for (const std::string& language : languages) {
        Versions versions = Read(content_ + "/patch/" + language);
        std::string own = "Language" + language + "/";
        // All files of the packed app belong to the first version. try_emplace lets a patch file
        // of that same version and path win.
        for (const std::string& file : Files::List(app_ + "/" + own, Files::Depth::WholeTree))
            versions[firstOfLanguage].try_emplace(own + file, app_ + "/" + own + file);
        WriteSet("LanguageBundle/" + version + "/" + language, versions, privateKey);
    }
    std::cout << "update tree: " << written_ << " files written" << std::endl;
    return sound_;
}

void UpdateTree::WriteSet(const std::string& folder, const Versions& versions, const std::string& privateKey) {
    ColorNames colors(Files::Read(content_ + "/" + ColorNames::File).value_or(""));
    PackageSet set(privateKey, folder);
    std::string table;
    std::map<std::string, std::set<std::string>> changed;  // the packages of each version
    // The map goes from the oldest version to the newest, and the table keeps that order.
    for (const auto& [version, files] : versions) {
        std::set<std::string>& names = changed[version];
        for (const auto& [path, file] : files) {
            try {
                std::string bytes = Files::Read(file).value_or("");
                // Add answers with the name of the package, so a version lists each package once,
                // however many of its files went there.
                names.insert(set.Add(path, path.ends_with(".ui") ? colors.Resolve(bytes) : bytes));
            } catch (const std::exception& error) {
                Broken(error.what());
            }
        }
        // Without a line end behind the last one: clients take the number of that line.
        table += (table.empty() ? "" : "\n") + version + ".txt";
    }
    std::map<std::string, std::string> packages;
    try {
        packages = set.Write(versions.empty() ? "" : versions.rbegin()->first);
    } catch (const std::exception& error) {
        // Leaves before any file of this set is written.
        return Broken(error.what());
    }
    for (auto& [version, names] : changed) {
        // The lists of the set itself change with every version.
        for (const std::string& list : PackageSet::Lists())
            if (packages.contains(list)) names.insert(list);
        std::string lines;
        for (const std::string& name : names) lines += name + "\n";
        WriteFile(folder + "/" + version + ".txt", lines);
    }
    WriteFile(folder + "/versiontable.txt", table);
    for (const auto& [name, bytes] : packages) WriteFile(folder + "/VersionBundle/" + name, bytes);
}

void UpdateTree::WriteFile(const std::string& path, const std::string& bytes) {
    std::string file = out_ + "/" + path;
    // Files that already hold these bytes are left alone and not counted. A missing file differs
    // even from empty bytes, so an empty table is still written.
    if (Files::Read(file) == bytes) return;
    if (Files::Write(file, bytes)) ++written_;
    else Broken(file + " cannot be written");
}
