/*
 * Copies the set of packages inside the app to the device through a queue. CopySADirToPD empties
 * the target folder and queues the list of files; once that has arrived, CopyListed queues each
 * file it names. LoadOne works through the queue one job at a time and calls allComplate when it
 * has run dry. The mark that a set was copied, kept by UpdateBundleTool, decides at the next start
 * whether this happens again.
 */
#include "client/core/update/PackageCopyTool.h"

#include "client/core/resources/PathHelper.h"
#include "client/core/update/UpdateBundleTool.h"
#include "engine/Engine.h"
#include "engine/assets/Resources.h"
#include "engine/native/Device.h"
#include "engine/net/HttpRequest.h"
#include "engine/storage/Files.h"

bool PackageCopyTool::StartCopy(std::string packagedPath, std::string persistentPath, std::string streamVersion,
                                Callback<void()> complate) {
    return StartCopy1(packagedPath, persistentPath, "", streamVersion, complate);
}

bool PackageCopyTool::StartCopy1(std::string packagedPath, std::string persistentPath, std::string tag, std::string,
                                 Callback<void()> complate) {
    Log::Info("StartCopy: " + (tag.empty() ? "Main " : tag));
    allComplate = complate;
    // Set before the test, but only the end of the queue calls it: a caller that gets true must go
    // on by itself.
    if (UpdateBundleTool::GetVersionCopyed(tag) != 0) return true;
    CopySADirToPD(packagedPath, persistentPath, tag);
    return false;
}

/// Earlier downloads of the set go with its folder, so no version counts as downloaded any more.
void PackageCopyTool::CopySADirToPD(std::string, std::string, std::string tag) {
    copiedTag = tag;
    targetFolder = GetPersistentPathForIO() + "/" + PathHelper::PERSISTENT_ABPATH + tag;
    Files::RemoveTree(targetFolder);
    Files::MakeFolders(targetFolder);
    UpdateBundleTool::SetMaxVersion(tag, UpdateBundleTool::NeverUpdated);
    // The list must be on the device before anything else can be queued, because CopyListed reads
    // it from there.
    Load(PackagedFile(PathHelper::FILELISTNAME), targetFolder + "/" + PathHelper::FILELISTNAME,
         Bind(this, &PackageCopyTool::CopyListed));
}

void PackageCopyTool::CopyListed() {
    std::optional<std::string> list = Files::Read(targetFolder + "/" + PathHelper::FILELISTNAME);
    if (!list) return;
    for (const std::string& file : Text::Lines(*list)) {
        // A name that would lead out of the folder is logged and passed over; the other files are
        // still copied.
        if (Files::IsSafeRelative(file)) Load(PackagedFile(file), targetFolder + "/" + file, nullptr);
        else Log::Error("the list of packages names \"" + file + "\", which is no file of theirs");
    }
}

// Leaves targetFolder alone, so copying a single file with a fresh tool does not mark a set as
// copied.
void PackageCopyTool::CopySAFileToPD(std::string packagedName, std::string persistentName) {
    Load(GetPackagedPathForRequest() + "/" + packagedName, GetPersistentPathForIO() + "/" + persistentName, nullptr);
}

// ---- the queue

Task PackageCopyTool::Load(std::string source, std::string target, Callback<void()> complate) {
    // The three lists must grow together, since one index serves them all.
    pathInSAs->Add(source);
    pathInPDs->Add(target);
    acts->Add(complate);
    co_await EndOfFrame();
    LoadOne();
}

Task PackageCopyTool::LoadOne() {
    // Each Load ends in a call to this, so many arrive while a job runs. They return here, and the
    // running job fetches the next one itself.
    if (loading || nowIndex >= pathInSAs->Count()) co_return;
    loading = true;
    int job = nowIndex++;
    std::string target = pathInPDs->At(job);
    Ref<HttpRequest> request = HttpRequest::Get(pathInSAs->At(job));
    Log::Info("copy stream data:" + target);
    co_await request;
    if (!request->Error().empty()) Log::Warning(request->Error());
    else if (!Files::Write(target, request->Body())) incomplete = true;
    else acts->At(job)();
    loading = false;
    if (nowIndex < pathInSAs->Count()) {
        LoadOne();
        co_return;
    }
    // Only now: a copy that was cut short, or that the device had no room for, begins anew at the next start.
    if (!targetFolder.empty() && !incomplete) UpdateBundleTool::SetVersionCopyed(copiedTag, 1);
    allComplate();
}

// ---- places

std::string PackageCopyTool::PackagedFile(const std::string& file) {
    return GetPackagedPathForRequest() + "/" + PathHelper::PACKAGED_ABPATH + "/" + file;
}

std::string PackageCopyTool::GetPackagedPathForFile() { return Resources::Folder(); }
std::string PackageCopyTool::GetPackagedPathForRequest() { return "file://" + GetPackagedPathForFile(); }
std::string PackageCopyTool::GetPersistentPathForIO() { return Engine::GetOptions().storage; }
std::string PackageCopyTool::GetPersistentPathForRequest() {
    // A file address has three slashes before the path's first name. A path such as "/data" brings
    // the third itself, one such as "C:/data" does not.
    return (Device::GetSystem() == Device::System::Other ? "file:///" : "file://") + GetPersistentPathForIO();
}
