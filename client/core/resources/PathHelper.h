#pragma once

/// The names under which resource packages lie on the device and inside the app. The packing tool uses them too.
class PathHelper {
public:
    /// What the packages are made from.
    static constexpr const char* ABSOURCEPATH = "BuildBundle";
    /// The folder of a package set, and the file in it that says which package needs which.
    static constexpr const char* PACKAGED_ABPATH = "bundle";
    static constexpr const char* PERSISTENT_ABPATH = "bundle";
    /// The list of all files of the set inside the app.
    static constexpr const char* FILELISTNAME = "filelist.txt";
};
