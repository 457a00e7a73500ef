/*
 * Opens zip archives held in memory, and reads and writes the text that says which packages need
 * which others. Opening leads from a file through its bytes to a library handle and a list of
 * entry names. A name's position in that list is the entry's index in the archive, and reading
 * unpacks by that index. The manifest stands apart from the archives: a sorted map from a package
 * to its needs, filled from text or by hand under one rule for names, and walked depth first to
 * get the order in which dependencies are opened.
 */
#include "engine/assets/Package.h"

#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/storage/Files.h"

#include <zip.h>

#include <algorithm>
#include <set>
#include <stdexcept>

namespace {
constexpr std::string_view ManifestStart = "packages 1";

struct Closing {
    void operator()(zip_file_t* entry) const { zip_fclose(entry); }
};

// A tab or a line break inside a name would be taken for a separator when the manifest is read
// back, so a path that is fine for the file system can still be refused here.
bool IsPackageName(const std::string& name) {
    return Files::IsSafeRelative(name) && name.find_first_of("\t\r\n") == std::string::npos;
}
}

// Owns both the bytes and the handle that reads from them. A copy would discard the same handle a
// second time, so copying is ruled out.
struct Package::Archive {
    Archive(std::string bytes, const std::string& name) : bytes(std::move(bytes)), name(name) {}
    Archive(const Archive&) = delete;
    ~Archive() {
        // Closes without writing anything back, and frees the source that the handle took over.
        if (zip) zip_discard(zip);
    }

    /// False, and logged, when the bytes are no archive.
    bool Open() {
        zip_error_t error;
        zip_error_init(&error);
        // The 0 leaves the buffer in our ownership: the library does not free it, and `bytes` must
        // neither change nor move from here on.
        zip_source_t* source = zip_source_buffer_create(bytes.data(), bytes.size(), 0, &error);
        if (source) zip = zip_open_from_source(source, ZIP_RDONLY, &error);
        // The handle takes over the source only when opening succeeds; after a failure it is still
        // ours to free.
        if (source && !zip) zip_source_free(source);
        if (!zip) Log::Error(name + " is no package: " + zip_error_strerror(&error));
        zip_error_fini(&error);
        return zip != nullptr;
    }

    std::string bytes;  // the library reads from here for as long as the archive is open
    std::string name;
    zip_t* zip = nullptr;
};

Package::Package(std::unique_ptr<Archive> archive, std::vector<std::string> names)
    : archive_(std::move(archive)), names_(std::move(names)) {}
Package::~Package() = default;

Ref<Package> Package::Open(const std::string& file) {
    std::optional<std::string> bytes = Files::Read(file);
    if (bytes) return FromBytes(std::move(*bytes), file);
    Log::Error("no package " + file);
    return nullptr;
}

Ref<Package> Package::FromBytes(std::string bytes, const std::string& name) {
    auto archive = std::make_unique<Archive>(std::move(bytes), name);
    if (!archive->Open()) return nullptr;
    std::vector<std::string> names;
    for (zip_int64_t i = 0, count = zip_get_num_entries(archive->zip, 0); i < count; ++i) {
        const char* entry = zip_get_name(archive->zip, static_cast<zip_uint64_t>(i), 0);
        // An entry without a readable name still takes its place in the list. Skipping it would
        // shift the later positions away from the archive's indexes, on which `Read` relies.
        names.emplace_back(entry ? entry : "");
    }
    if (names.empty()) {
        Log::Error(name + " is no package: it is empty");
        return nullptr;
    }
    return New<Package>(std::move(archive), std::move(names));
}

std::optional<std::string> Package::Read(std::string_view name) const {
    auto found = std::find(names_.begin(), names_.end(), name);
    if (found == names_.end()) return std::nullopt;
    auto index = static_cast<zip_uint64_t>(found - names_.begin());

    auto fail = [&](const std::string& why) {
        Log::Error(archive_->name + ": cannot read " + *found + ": " + why);
        return std::nullopt;
    };
    zip_stat_t status;
    if (zip_stat_index(archive_->zip, index, 0, &status) != 0) return fail(zip_strerror(archive_->zip));
    // Compared before the buffer is made, so a huge stated size costs no memory. Exactly 268435456
    // bytes still pass.
    if (status.size > MaxEntrySize) return fail("it is too large, " + std::to_string(status.size) + " bytes");
    std::unique_ptr<zip_file_t, Closing> entry(zip_fopen_index(archive_->zip, index, 0));
    if (!entry) return fail(zip_strerror(archive_->zip));

    // One byte more than there should be: damage shows only in the read behind the last byte.
    std::string bytes(status.size + 1, '\0');
    size_t size = 0;
    zip_int64_t count;
    // For a stated size of 5 the buffer has 6 bytes: the first read may bring 5, the next asks for
    // one more and gets 0 at a proper end or -1 for damage. A longer entry fills the sixth byte
    // and fails the comparison of sizes.
    while ((count = zip_fread(entry.get(), bytes.data() + size, bytes.size() - size)) > 0)
        size += static_cast<size_t>(count);
    if (count < 0) return fail(zip_file_strerror(entry.get()));
    if (size != status.size) return fail("it has another size than the archive says");
    bytes.resize(size);
    return bytes;
}

Ref<PackageManifest> PackageManifest::Read(std::string_view text, const std::string& name) {
    std::vector<std::string> lines = Text::Lines(text);
    if (lines.empty() || lines[0] != ManifestStart) {
        Log::Error(name + " is no manifest of packages");
        return nullptr;
    }
    Ref<PackageManifest> manifest = New<PackageManifest>();
    for (size_t i = 1; i < lines.size(); ++i) {
        if (lines[i].empty()) continue;
        std::vector<std::string> names = Text::Split(lines[i], "\t");
        // One bad name drops the whole line, as a package with half of its needs would be
        // misleading. When a package has two lines, the later one replaces the needs of the
        // earlier.
        if (std::all_of(names.begin(), names.end(), IsPackageName))
            manifest->needs_[names[0]].assign(names.begin() + 1, names.end());
        else Log::Error(name + ": line " + std::to_string(i + 1) + " names no package: " + lines[i]);
    }
    return manifest;
}

std::string PackageManifest::Write() const {
    std::string text(ManifestStart);
    text += '\n';
    for (const auto& [package, needs] : needs_) {
        text += package;
        for (const std::string& needed : needs) text += '\t' + needed;
        text += '\n';
    }
    return text;
}

void PackageManifest::Add(const std::string& package, const std::vector<std::string>& needs) {
    // The names are checked before the map is touched, so a throw leaves the manifest as it was.
    for (const std::string& name : needs)
        if (!IsPackageName(name)) throw std::invalid_argument("no name for a package: " + name);
    if (!IsPackageName(package)) throw std::invalid_argument("no name for a package: " + package);
    needs_[package] = needs;
}

std::vector<std::string> PackageManifest::Packages() const {
    std::vector<std::string> packages;
    for (const auto& entry : needs_) packages.push_back(entry.first);
    return packages;
}

std::vector<std::string> PackageManifest::Dependencies(const std::string& package) const {
    // Walks down with a stack of its own: how deep a manifest goes is not ours to say.
    struct Step {
        const std::string* package;
        size_t next;
    };
    static const std::vector<std::string> none;
    std::vector<std::string> ordered;
    // Names are marked when they are first met, not when they are done, which is what ends a
    // cycle. The package itself is marked from the start and so cannot come back as its own
    // dependency.
    std::set<std::string_view> seen{package};
    std::vector<Step> path{{&package, 0}};
    while (!path.empty()) {
        Step& step = path.back();
        auto entry = needs_.find(*step.package);
        const std::vector<std::string>& needs = entry == needs_.end() ? none : entry->second;
        if (step.next < needs.size()) {
            const std::string& needed = needs[step.next++];
            // This may move the steps in memory, so `step` must not be used after it. `needed`
            // lives in the map and stays valid.
            if (seen.insert(needed).second) path.push_back({&needed, 0});
        } else {
            // A package is listed once its own needs are done. If a needs b and c, and b needs c,
            // the result is c, b. The bottom step is the package that was asked for and is left
            // out.
            if (path.size() > 1) ordered.push_back(*step.package);
            path.pop_back();
        }
    }
    return ordered;
}
