#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// Files and folders of this device. Contents are bytes, held in a `std::string`. Doubled separators in a
/// path ("folder//name") count as one. Failures are logged here, with the path.
namespace Files {

/// The whole content, or nothing when the file is missing (not logged) or cannot be read (logged).
std::optional<std::string> Read(const std::string& path);

enum class Readers { Everybody, OwnerOnly };
/// Replaces the file atomically and makes missing folders. Readers see the old bytes or the new ones, never
/// a part, whenever the program or the power ends; on success the new bytes are durable; on failure the file is
/// unchanged.
bool Write(const std::string& path, std::string_view bytes, Readers readers = Readers::Everybody);

/// True when no such file is there afterwards.
bool Remove(const std::string& path);
/// The same for a folder with everything in it. Links are removed, not followed.
bool RemoveTree(const std::string& folder);
/// Renames a damaged file to "<path>.damaged", with a number when that name is taken, and returns the new
/// path; empty when it could not be renamed.
std::string MoveAside(const std::string& path);

/// Whether a file or folder is there.
bool Exists(const std::string& path);
/// In bytes; -1 when there is no such file.
int64_t Size(const std::string& path);

enum class Depth { OneFolder, WholeTree };
/// The files of a folder by their paths inside it, sorted by their bytes; none for a missing folder.
std::vector<std::string> List(const std::string& folder, Depth depth);
/// True when the folder is there afterwards.
bool MakeFolders(const std::string& folder);

/// False for what must never be joined to a folder when it comes from outside: an absolute path, a drive
/// letter, a ".." between "/" or "\\", a NUL, nothing at all.
bool IsSafeRelative(std::string_view path);

/// The real path of a file below `root`, whatever the letter case (A to Z) of the asked one; nothing when there
/// is none or the path is unsafe. An exact match wins. The names of a folder are read once: a file that
/// comes later is found by its exact name, and in any case after `ForgetNames`.
std::optional<std::string> FindIgnoringCase(const std::string& root, const std::string& relativePath);
/// Whether those names hold the path, in any letter case. Much faster than asking the file system.
bool IsListed(const std::string& root, const std::string& relativePath);
void ForgetNames();

}
