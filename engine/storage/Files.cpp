#include "engine/storage/Files.h"

#include "engine/base/Log.h"
#include "engine/base/Text.h"

#include <algorithm>
#include <cerrno>
#include <cstring>
#include <filesystem>
#include <map>
#include <memory>
#include <mutex>
#include <unordered_map>

#include <dirent.h>
#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {
class Descriptor {
public:
    explicit Descriptor(int number) : number_(number) {}
    Descriptor(const Descriptor&) = delete;
    ~Descriptor() {
        if (number_ >= 0) close(number_);
    }
    explicit operator bool() const { return number_ >= 0; }
    int operator*() const { return number_; }

private:
    int number_;
};

void LogError(const char* what, const std::string& path, const std::string& why) {
    Log::Error("cannot " + std::string(what) + " " + path + ": " + why);
}

// New bytes are written to ".<name>.new" beside the file, which then takes its name. What a killed writer
// leaves there is written over by the next one.
constexpr std::string_view UnfinishedEnd = ".new";

std::string UnfinishedPath(const fs::path& path) {
    return path.parent_path() / ("." + path.filename().string() + std::string(UnfinishedEnd));
}
bool IsUnfinished(std::string_view name) { return name.starts_with('.') && name.ends_with(UnfinishedEnd); }

/// Waits while another writer of the same file is at work.
int OpenUnfinished(const std::string& path, mode_t rights) {
    while (true) {
        int file = open(path.c_str(), O_WRONLY | O_CREAT | O_CLOEXEC | O_NOFOLLOW, rights);
        if (file < 0) return file;
        flock(file, LOCK_EX);
        struct stat held, named;
        if (fstat(file, &held) == 0 && lstat(path.c_str(), &named) == 0 && held.st_ino == named.st_ino) return file;
        close(file);  // the other writer's file has its final name by now
    }
}

bool WriteAll(int file, std::string_view bytes) {
    while (!bytes.empty()) {
        ssize_t written = write(file, bytes.data(), bytes.size());
        if (written < 0 && errno == EINTR) continue;
        if (written < 0) return false;
        bytes.remove_prefix(static_cast<size_t>(written));
    }
    return true;
}

/// A new name lasts only once its folder is written too.
void SaveNames(const std::string& folder) {
    Descriptor opened(open(folder.empty() ? "." : folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
    if (opened) fsync(*opened);
}

void AddFiles(const fs::path& folder, const std::string& inside, Files::Depth depth, std::vector<std::string>& files) {
    std::error_code error;
    for (fs::directory_iterator entry(folder, error), end; !error && entry != end; entry.increment(error)) {
        std::error_code ignored;
        std::string name = entry->path().filename().string();
        if (entry->is_regular_file(ignored)) {
            if (!IsUnfinished(name)) files.push_back(inside + name);
        } else if (depth == Files::Depth::WholeTree && entry->is_directory(ignored) && !entry->is_symlink(ignored)) {
            AddFiles(entry->path(), inside + name + "/", depth, files);
        }
    }
}

/// The entries of one folder by their lower-case names. Those of folders end in a slash.
using Names = std::multimap<std::string, std::string, std::less<>>;
std::mutex namesMutex;
std::unordered_map<std::string, Names>& NamesByFolder() {
    static auto* names = new std::unordered_map<std::string, Names>;
    return *names;
}

/// With `readdir`, as `directory_iterator` makes a path object for each of thousands of files.
const Names& NamesIn(const std::string& folder) {
    auto [known, isNew] = NamesByFolder().try_emplace(folder);
    std::unique_ptr<DIR, decltype(&closedir)> opened(isNew ? opendir(folder.c_str()) : nullptr, &closedir);
    if (!opened) return known->second;
    std::vector<std::string> names;
    while (const dirent* entry = readdir(opened.get())) {
        std::string name = entry->d_name;
        if (name == "." || name == ".." || IsUnfinished(name)) continue;
        bool isFolder = entry->d_type == DT_DIR, isFile = entry->d_type == DT_REG;
        if (!isFolder && !isFile) {  // a link, or a file system that does not tell
            std::error_code ignored;
            fs::path path = folder + name;
            isFile = fs::is_regular_file(path, ignored);
            isFolder = fs::is_directory(path, ignored) && !fs::is_symlink(path, ignored);
        }
        if (isFile) names.push_back(name);
        else if (isFolder) names.push_back(name + "/");
    }
    std::ranges::sort(names);
    for (std::string& name : names) known->second.emplace(Text::Lower(name), std::move(name));
    return known->second;
}

/// Lists only the folders on the way: the app has thousands of files. `folder` ends in a slash.
std::optional<std::string> FindBelow(const std::string& folder, std::string_view lowerPath) {
    size_t slash = lowerPath.find('/');
    bool isFile = slash == std::string_view::npos;
    auto [entry, end] = NamesIn(folder).equal_range(isFile ? lowerPath : lowerPath.substr(0, slash + 1));
    for (; entry != end; ++entry) {
        if (isFile) return folder + entry->second;
        if (auto found = FindBelow(folder + entry->second, lowerPath.substr(slash + 1))) return found;
    }
    return std::nullopt;
}

std::optional<std::string> FindListed(const std::string& root, const std::string& relativePath) {
    std::lock_guard lock(namesMutex);
    bool isNormal = relativePath.find("//") == std::string::npos && relativePath.find("/.") == std::string::npos &&
                    !relativePath.starts_with('.');
    return FindBelow(root + "/",
                     Text::Lower(isNormal ? relativePath : fs::path(relativePath).lexically_normal().string()));
}
}

std::optional<std::string> Files::Read(const std::string& path) {
    Descriptor file(open(path.c_str(), O_RDONLY | O_CLOEXEC));
    if (!file && (errno == ENOENT || errno == ENOTDIR)) return std::nullopt;
    std::string bytes;
    if (struct stat about; file && fstat(*file, &about) == 0 && S_ISREG(about.st_mode))
        bytes.reserve(static_cast<size_t>(about.st_size));
    char part[65536];
    ssize_t count = file ? 1 : -1;
    while (count > 0 && (count = read(*file, part, sizeof(part))) > 0) bytes.append(part, static_cast<size_t>(count));
    if (count < 0) {
        LogError("read", path, std::strerror(errno));
        return std::nullopt;
    }
    return bytes;
}

bool Files::Write(const std::string& path, std::string_view bytes, Readers readers) {
    std::string folder = fs::path(path).parent_path();
    if (!folder.empty() && !MakeFolders(folder)) return false;

    std::string unfinished = UnfinishedPath(path);
    mode_t rights = readers == Readers::OwnerOnly ? 0600 : 0666;
    Descriptor file(OpenUnfinished(unfinished, rights));
    bool done = file && (readers == Readers::Everybody || fchmod(*file, rights) == 0) && ftruncate(*file, 0) == 0 &&
                WriteAll(*file, bytes) && fsync(*file) == 0 && rename(unfinished.c_str(), path.c_str()) == 0;
    if (!done) {
        LogError("write", path, std::strerror(errno));
        if (file) unlink(unfinished.c_str());
        return false;
    }
    SaveNames(folder);
    return true;
}

bool Files::Remove(const std::string& path) {
    if (unlink(path.c_str()) == 0 || errno == ENOENT || errno == ENOTDIR) return true;
    LogError("remove", path, std::strerror(errno));
    return false;
}

bool Files::RemoveTree(const std::string& folder) {
    std::error_code error;
    if (fs::path(folder).lexically_normal().relative_path().empty()) {
        LogError("remove", "\"" + folder + "\"", "this is no folder of the game");
        return false;
    }
    fs::remove_all(folder, error);
    if (error) LogError("remove", folder, error.message());
    return !error;
}

std::string Files::MoveAside(const std::string& path) {
    std::string aside = path + ".damaged";
    for (int i = 2; Exists(aside); ++i) aside = path + ".damaged" + std::to_string(i);
    if (rename(path.c_str(), aside.c_str()) == 0) return aside;
    LogError("move aside", path, std::strerror(errno));
    return "";
}

bool Files::Exists(const std::string& path) {
    std::error_code ignored;
    return fs::exists(path, ignored);
}

int64_t Files::Size(const std::string& path) {
    std::error_code error;
    uintmax_t size = fs::file_size(path, error);
    return error ? -1 : static_cast<int64_t>(size);
}

std::vector<std::string> Files::List(const std::string& folder, Depth depth) {
    std::vector<std::string> files;
    AddFiles(folder, "", depth, files);
    std::sort(files.begin(), files.end());
    return files;
}

bool Files::MakeFolders(const std::string& folder) {
    std::error_code error, ignored;
    fs::create_directories(folder, error);
    if (fs::is_directory(folder, ignored)) return true;
    LogError("make the folder", folder, error ? error.message() : "a file has this name");
    return false;
}

bool Files::IsSafeRelative(std::string_view path) {
    if (path.empty() || path.find('\0') != std::string_view::npos) return false;
    if (path[0] == '/' || path[0] == '\\') return false;
    if (path.size() > 1 && path[1] == ':') return false;
    while (true) {
        size_t end = path.find_first_of("/\\");
        if (path.substr(0, end) == "..") return false;
        if (end == std::string_view::npos) return true;
        path.remove_prefix(end + 1);
    }
}

std::optional<std::string> Files::FindIgnoringCase(const std::string& root, const std::string& relativePath) {
    if (!IsSafeRelative(relativePath)) return std::nullopt;
    std::string exact = root + "/" + relativePath;
    if (Size(exact) >= 0) return exact;
    return FindListed(root, relativePath);
}

bool Files::IsListed(const std::string& root, const std::string& relativePath) {
    return IsSafeRelative(relativePath) && FindListed(root, relativePath);
}

void Files::ForgetNames() {
    std::lock_guard lock(namesMutex);
    NamesByFolder().clear();
}
