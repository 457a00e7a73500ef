#include "harness/Folders.h"

#include <unistd.h>
#include <filesystem>

std::string Folders::Source() { return SOURCE_FOLDER; }
std::string Folders::Content() { return CONTENT_FOLDER; }

/// In memory where the system has such a place: the game waits for the disk at every file that it writes.
std::string Folders::Scratch() {
    std::filesystem::path folder = access("/dev/shm", W_OK) == 0 ? "/dev/shm" : std::filesystem::temp_directory_path();
    return folder / ("game-" + std::to_string(getpid()));
}
