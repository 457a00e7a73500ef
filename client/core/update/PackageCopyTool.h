#pragma once

#include "engine/prelude.h"

/// Copies the packages that came with the app to the device's own folder, where updates go too: once after
/// every installation of a new package version. One file at a time.
class PackageCopyTool : public Component {
public:
    // The queue, side by side; a job stays after it has run.
    Ref<List<std::string>> pathInSAs = NewList();
    Ref<List<std::string>> pathInPDs = NewList();
    Ref<List<Callback<void()>>> acts = NewList();
    int nowIndex = 0;
    bool loading = false;
    Callback<void()> allComplate;

    /// True when the set was copied before; `complate` is then not called.
    bool StartCopy(std::string packagedPath, std::string persistentPath, std::string streamVersion,
                   Callback<void()> complate);
    /// The same for the set of a language.
    bool StartCopy1(std::string packagedPath, std::string persistentPath, std::string tag, std::string streamVersion,
                    Callback<void()> complate);
    void CopySADirToPD(std::string packagedPath, std::string persistentPath, std::string tag);
    void CopySAFileToPD(std::string packagedName, std::string persistentName);
    Task Load(std::string source, std::string target, Callback<void()> complate);
    Task LoadOne();

    /// The folder of what came with the app, as an address and as a path.
    static std::string GetPackagedPathForRequest();
    static std::string GetPackagedPathForFile();
    /// The folder of what the app keeps on the device.
    static std::string GetPersistentPathForRequest();
    static std::string GetPersistentPathForIO();

private:
    void CopyListed();
    static std::string PackagedFile(const std::string& file);

    std::string copiedTag;
    std::string targetFolder;
    bool incomplete = false;
};
