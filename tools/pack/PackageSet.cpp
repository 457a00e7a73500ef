/*
 * Collects files under package names and turns them into finished packages. Add checks the name
 * and decides whether the package gets signed; Write then packs all of them, notes what each
 * needs, and adds the list of scripts to run and the manifest. Nothing is packed or signed before
 * Write, since signatures contain the version given there.
 */
#include "tools/pack/PackageSet.h"

#include "client/core/resources/PathHelper.h"
#include "client/core/update/Publisher.h"
#include "engine/assets/Package.h"
#include "engine/base/Digest.h"
#include "engine/base/Text.h"
#include "engine/storage/Files.h"
#include "tools/pack/PackageWriter.h"
#include "tools/pack/TemplateNames.h"

#include <stdexcept>

namespace {
const std::string scripts = Publisher::ScriptFolder, scriptList = Publisher::ScriptList;

// Only a dot behind the last slash begins an ending, so "a.b/c" becomes "a.b/c.ab". Names that
// differ just in case or ending share one package, and the later file wins.
std::string PackageOf(const std::string& path) {
    size_t dot = path.rfind('.'), slash = path.rfind('/');
    bool hasEnding = dot != std::string::npos && (slash == std::string::npos || dot > slash);
    return Text::Lower(path.substr(0, hasEnding ? dot : path.size())) + ".ab";
}
}

std::vector<std::string> PackageSet::Lists() { return {PathHelper::PERSISTENT_ABPATH, scriptList}; }

std::string PackageSet::Add(const std::string& path, std::string bytes) {
    std::string package = PackageOf(path);
    // A list of packages has one in each line, and a script list cuts its lines at "#".
    if (!Files::IsSafeRelative(package) || package.find_first_of("\r\n\t#?") != std::string::npos)
        throw std::runtime_error(path + ": no package can have that name");
    // Clients let nothing unsigned take the place of a script.
    bool isSigned = Publisher::MustSign(package, path) || (files_.contains(package) && files_[package].isSigned);
    // Once a package is signed it stays so, even if the file that replaces it would not need it.
    files_[package] = {path, std::move(bytes), isSigned};
    return package;
}

// `package` and `version` go into the signature alone, so they don't matter for unsigned files.
// The signature lies beside the file, under its name with ".sig".
std::string PackageSet::Pack(const std::string& package, const File& file, const std::string& version) const {
    std::string name = file.path.substr(file.path.rfind('/') + 1);
    PackageWriter writer;
    writer.Add(name, file.bytes);
    if (file.isSigned)
        writer.Add(name + ".sig", Digest::SignFile(privateKey_, folder_ + "/" + package, version, file.bytes));
    return writer.Write();
}

/// What a template shows is opened with it, as far as this set has it.
std::vector<std::string> PackageSet::Needs(const File& file) const {
    if (!file.path.ends_with(".ui")) return {};
    TemplateNames names;
    names.Read(file.bytes, file.path);
    // The set drops repeats, so a picture shown in several places is needed once.
    std::set<std::string> paths;
    for (const auto& [path, place] : names.assets) paths.insert(path);
    std::vector<std::string> needs;
    for (const std::string& path : paths)
        if (std::string package = Text::Lower(path) + ".ab"; files_.contains(package)) needs.push_back(package);
    return needs;
}

std::map<std::string, std::string> PackageSet::Write(const std::string& newestVersion) const {
    std::map<std::string, std::string> packages;
    PackageManifest manifest;
    std::string run;
    for (const auto& [package, file] : files_) {
        packages[package] = Pack(package, file, newestVersion);
        manifest.Add(package, Needs(file));
        // With "luahotfix/" as the script folder, "luahotfix/fix.ab" gives the line
        // "luahotfix/fix.ab#fix"; the 3 is the length of ".ab". The map's order makes the scripts
        // run by name.
        if (package.starts_with(scripts) && file.path.ends_with(".lua"))
            run += package + "#" + package.substr(scripts.size(), package.size() - scripts.size() - 3) + "\n";
    }
    // A script list that was added as a file is kept instead of a made one.
    if (!run.empty() && !packages.contains(scriptList)) {
        packages[scriptList] = Pack(scriptList, {"luatable.txt", run, false}, newestVersion);
        manifest.Add(scriptList, {});
    }
    // The manifest comes last because it has to know all other packages; it does not list itself.
    packages[PathHelper::PERSISTENT_ABPATH] = Pack("", {"manifest.txt", manifest.Write(), false}, newestVersion);
    return packages;
}
