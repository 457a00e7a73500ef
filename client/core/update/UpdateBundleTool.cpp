/*
 * Brings one set of packages, the main one or a language's, up to date. StartUpdate lets
 * PackageCopyTool lay down what came with the app, then CheckUpdate compares the server's table
 * with the version the device remembers. StartLoad is the hub: it has the newer version lists read
 * one by one, then the packages they name, and each step returns to it until nothing is left. The
 * position lives in members, so runs on one object must not overlap. The version is remembered
 * only at the end; packages left out are noted for the next start.
 */
#include "client/core/update/UpdateBundleTool.h"

#include "client/core/ScriptCallTool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/core/resources/BundleResManager.h"
#include "client/core/resources/PathHelper.h"
#include "client/core/resources/ResourceManager.h"
#include "client/core/update/PackageCopyTool.h"
#include "client/core/update/Publisher.h"
#include "client/core/update/UrlTool.h"
#include "client/prelude.h"
#include "engine/assets/Package.h"
#include "engine/net/HttpRequest.h"
#include "engine/storage/Files.h"

#include <filesystem>

namespace {
constexpr int MaxRetries = 10;
constexpr int StallsBeforeNotice = 15;
// Counted from the last progress, not from the start of the download.
constexpr double StallSeconds = 3;
constexpr int64_t StallBytes = 50;  // less than this between two frames is no progress
constexpr float SilenceSeconds = 10;

Ref<HttpRequest> GetList(const std::string& address) {
    Ref<HttpRequest> request = HttpRequest::Get(address);
    // Lists are short, so a fixed limit fits them; packages are watched by their progress in
    // LoadOne2 instead.
    request->answerTimeout = request->silenceTimeout = SilenceSeconds;
    return request;
}

// Takes both kinds of line ends: "a.ab\r\nb.ab" gives "a.ab" and "b.ab". Blank lines may remain,
// and the callers skip them.
std::vector<std::string> LinesOf(const std::string& text) { return Text::Split(Text::Replace(text, "\r", ""), "\n"); }

constexpr std::string_view VersionPrefix = "version", VersionEnding = ".txt";

/// Anything else, such as a line of a Wi-Fi sign-in page, could sort after all real versions and so end all updates.
bool IsVersionName(const std::string& name) {
    // "version12" passes; "version" alone and "version12a" do not.
    return name.starts_with(VersionPrefix) && name.size() > VersionPrefix.size() &&
           name.find_first_not_of("0123456789", VersionPrefix.size()) == std::string::npos;
}

/// "version1000000000012" of "version1000000000012.txt"; empty for any other line.
std::string VersionName(const std::string& file) {
    if (!file.ends_with(VersionEnding)) return "";
    std::string name = file.substr(0, file.size() - VersionEnding.size());
    return IsVersionName(name) ? name : "";
}

/// By a second name, such as "./a.ab", an earlier script would get past the signature of the one that the device has.
bool IsPackageName(const std::string& path) {
    // The path must already be in its normal form: "x//a.ab" would become "x/a.ab" and is refused.
    return Files::IsSafeRelative(path) && std::filesystem::path(path).lexically_normal().string() == path;
}

/// The version that a package was signed for; empty when the publisher did not sign it.
std::string SignedVersion(const std::string& place, const Ref<Package>& package) {
    std::string signature = package ? package->Signature() : "";
    if (signature.empty()) return "";
    // The signature covers the text of the package's first file; one that cannot be read is
    // checked as empty text.
    return Publisher::SignedVersion(place, package->Read(package->Names()[0]).value_or(""), signature);
}

// The main set has no tag and needs a name of its own in the stored objects. With another name
// here, devices would find no mark for it and copy the set again.
std::string SetKey(const std::string& tag) { return tag.empty() ? "patch" : tag; }
}

// ---- a run

void UpdateBundleTool::OnCreate() { SetAddresses(); }

// Must follow each change of downloadTag, or the run would fetch one set and store it as another.
void UpdateBundleTool::SetAddresses() {
    ConfigUrl = UrlTool::GetPackageUrl() + UrlTool::GetSetFolder(downloadTag);
    BundleLoadUrl = ConfigUrl + "VersionBundle/";
}

void UpdateBundleTool::StartUpdate(std::string tag) {
    downloadTag = tag;
    // The tag comes from a table and names the folder that the copy empties.
    if (tag.find_first_of("/\\") != std::string::npos) {
        Log::Error("no language is downloaded as \"" + tag + "\"");
        // Ends like any other run, so that whoever waits for UPDATE_FINISH goes on.
        return UpdateFinish();
    }
    SetAddresses();
    // A new tool for each run starts with an empty queue.
    Ref<PackageCopyTool> copy = GetNode()->Add<PackageCopyTool>();
    Callback<void()> next = Bind(this, &UpdateBundleTool::StartUpdateServer);
    // The server's part begins exactly once: below if the set was copied before, otherwise through
    // `next` when the copy is done.
    bool copied =
        tag.empty() ? copy->StartCopy("", "", NeverUpdated, next) : copy->StartCopy1("", "", tag, NeverUpdated, next);
    if (copied) StartUpdateServer();
}

void UpdateBundleTool::StartUpdateServer() {
    // Without asking the server the run still ends in UpdateFinish, so the manifests are loaded
    // and the main set's scripts run.
    if (GameMain::instance->inReview) UpdateFinish();
    else CheckUpdate();
}

Task UpdateBundleTool::CheckUpdate() {
    needLoad->Clear();
    loadedUrl->Clear();
    ResUrl->Clear();
    urlIndex = loadIndex = 0;
    // The time makes each address a new one, so that no cache answers with an old table.
    std::string address = ConfigUrl + "versiontable.txt?a=" + Number::ToText(Clock::UtcMillis());
    Ref<HttpRequest> request = GetList(address);
    co_await request;

    // Read only now, because the copy may have set it back. It is needed even if the request
    // failed, since StartLoad stores it again at the end.
    maxVersion = GetMaxVersion(downloadTag);
    std::string error = request->Failure();
    if (!error.empty()) {
        Log::Error("CheckUpdate error：" + error + "[" + address + "]");
    } else {
        Log::Info(downloadTag + "txt:" + request->Body());
        std::vector<std::string> files = LinesOf(request->Body());
        // Other lines give an empty name, which is never greater, so they drop out here. Names are
        // compared as text, which follows their numbers only while they have equally many digits.
        for (const std::string& file : files)
            if (maxVersion < VersionName(file)) ResUrl->Add(file);
        // Of "version1000000000012.txt" in the last line "1000000000012" remains. It goes into the
        // address of each package.
        version = Text::Replace(VersionName(files.back()), "version", "");
    }

    // What earlier starts left over comes first, even when the table could not be read.
    Ref<Json> leftOver = GetRetryPath();
    for (int i = 0; i < leftOver->Count(); ++i)
        if (Value path = leftOver->Get(i); path.Is<std::string>()) AddNeeded(path.Get<std::string>());
    // Positions below this are leftovers, which LoadOne2 treats differently when they fail or
    // arrive. The version lists add their packages behind them.
    newFileIndex = needLoad->Count();
    StartLoad();
}

void UpdateBundleTool::AddNeeded(const std::string& path) {
    if (!needLoad->Contains(path)) needLoad->Add(path);
}

void UpdateBundleTool::StartLoad() {
    auto post = [](int stage, int index, int count) {
        Events().CallEvent(GameEventTypeDefine::UPDATE_PROGRESS,
                           Number::ToText(stage) + "#" + Number::ToText(index) + "#" + Number::ToText(count));
    };
    // All lists come before the first package, so that a package named by several of them is
    // loaded once. With two of five lists read, listeners get "0#2#5"; packages are reported as
    // stage 1.
    if (urlIndex < ResUrl->Count()) {
        post(0, urlIndex, ResUrl->Count());
        LoadUpdateConfig2();
        return;
    }
    post(1, loadIndex, needLoad->Count());
    if (loadIndex < needLoad->Count()) {
        std::string path = needLoad->At(loadIndex);
        LoadOne2(BundleLoadUrl + path, path);
        return;
    }
    // Each package is now stored, refused by its name or noted for the next start. If the app ends
    // before this, the next run reads the same lists again.
    SetMaxVersion(downloadTag, maxVersion);
    Log::Info("maxVersion:" + maxVersion + "   load complate");
    UpdateFinish();
}

/// The version only counts once its list was read: else its packages would never come.
Task UpdateBundleTool::LoadUpdateConfig2() {
    co_await EndOfFrame();
    std::string file = ResUrl->At(urlIndex), address = ConfigUrl + file;
    Log::Info("start LoadUpdateConfig:" + address);
    Ref<HttpRequest> request = GetList(address);
    co_await request;

    std::string error = request->DataFailure();
    if (!error.empty()) {
        Log::Error("LoadUpdateConfig error: " + error + "[" + address + "]");
        // Repeats read the same file, as urlIndex has not moved.
        if (CountFailure(error) == Next::Again) LoadUpdateConfig2();
        else AskToRetry(Bind(this, &UpdateBundleTool::RetryVersionFile), {});
        co_return;
    }
    ++urlIndex;
    loadIndex = 0;
    // The lists need not be in order: an older one read later does not lower the version.
    maxVersion = std::max(maxVersion, VersionName(file));
    for (const std::string& path : LinesOf(request->Body()))
        if (Text::Length(path) >= 2) AddNeeded(path);
    StartLoad();
}

Task UpdateBundleTool::LoadOne2(std::string address, std::string path) {
    if (loadedUrl->Contains(address) || !IsPackageName(path)) {
        if (loadedUrl->Contains(address)) Log::Info("had been loaded:" + address);
        else Log::Error("the update names \"" + path + "\", which is no package of its folder");
        // Gives the frame back first. Many such lines in a row would otherwise call StartLoad and
        // LoadOne2 ever deeper into each other.
        co_await EndOfFrame();
        GoOn();
        co_return;
    }
    Log::Info("start LoadOne:" + address + "?version=" + version);
    Ref<HttpRequest> request = HttpRequest::Get(address + "?version=" + version);
    // The whole time is no measure here: a big package may take as long as it keeps arriving.
    request->wholeTimeout = 0;
    int64_t received = 0;
    double heard = Clock::RealTime();
    while (!request->Done()) {
        // Compares with the last frame, not with the start: 51 new bytes set the clock back, 50 do
        // not. A trickle therefore counts as a stall after three seconds.
        if (request->ReceivedBytes() > received + StallBytes) heard = Clock::RealTime();
        if (Clock::RealTime() - heard > StallSeconds) {
            request->Abort();
            OnStall(address, path);
            co_return;
        }
        received = request->ReceivedBytes();
        co_await NextFrame();
    }

    std::string error = request->DataFailure();
    if (error.empty()) {
        if (std::string reason = Objection(request->Body(), path); !reason.empty()) {
            Log::Error("\"" + path + "\" is left for the next start: " + reason);
            // Not a matter of the connection, so it is not tried again now, and the next package
            // gets its full number of tries.
            retryTime = 0;
            LeaveForNextStart(path);
            co_return;
        }
        error = Store(request->Body(), path);
    }
    // A failed download and a failed write go the same way, so the package is fetched anew even
    // when only the writing failed.
    if (!error.empty()) {
        if (CountFailure(error) == Next::Again) LoadOne2(address, path);
        // The game has started without it before, and the server may not have it any more.
        else if (loadIndex < newFileIndex) LeaveForNextStart(path);
        else AskToRetry(Bind(this, &UpdateBundleTool::RetryPackage), path);
        co_return;
    }
    retryTime = 0;
    loadedUrl->Add(address);
    // Struck off only after it was stored: if the app ends before this, the next start merely
    // loads it once more.
    if (loadIndex < newFileIndex) RemoveRetryPath(path);
    GoOn();
}

void UpdateBundleTool::GoOn() {
    ++loadIndex;
    StartLoad();
}

void UpdateBundleTool::LeaveForNextStart(const std::string& path) {
    // The note must be made before going on, because after the last package StartLoad raises the
    // version and no list would name this one again.
    AddRetryPath(path);
    GoOn();
}

void UpdateBundleTool::OnStall(const std::string& address, const std::string& path) {
    Log::Error("Timeout and retring: " + address);
    if (retryTime >= MaxRetries) {
        Log::Error("文件下载超时,储存等待下次下载");
        return LeaveForNextStart(path);
    }
    // Called for the count and the log line only; the limit was tested above, so the answer is
    // known.
    CountFailure("");
    // The equals sign shows the notice once, when the count reaches fifteen. Nothing waits for an
    // answer, and the download goes on behind it.
    if (++retryFileNum == StallsBeforeNotice) Confirm(Tr("denglu0142"), nullptr);
    LoadOne2(address, path);
}

std::string UpdateBundleTool::FileOf(const std::string& path) {
    return PackageCopyTool::GetPersistentPathForIO() + "/" + PathHelper::PERSISTENT_ABPATH + downloadTag + "/" + path;
}

/// An earlier script is still validly signed, but whoever offers it now must not bring it back, nor put something else
/// in a script's place.
std::string UpdateBundleTool::Objection(const std::string& package, const std::string& path) {
    Ref<Package> arrived = Package::FromBytes(package, path);
    if (!arrived) return "it is no package";
    if (path == Publisher::ScriptList) return "";
    // The place holds the set's folder as well, so a package signed for one language does not pass
    // for another.
    std::string place = UrlTool::GetSetFolder(downloadTag) + path, version = SignedVersion(place, arrived);
    if (version.empty() && Publisher::MustSign(path, arrived->Names()[0])) return "it has no valid signature";
    std::string held = Files::Exists(FileOf(path)) ? SignedVersion(place, Package::Open(FileOf(path))) : "";
    // An equal version passes, since a run that was cut short loads the same packages again. If
    // the device holds a signed package, an unsigned one has an empty version, sorts before it and
    // is refused.
    return version < held ? "it is not signed for " + held + " or later" : "";
}

std::string UpdateBundleTool::Store(const std::string& package, const std::string& path) {
    std::string target = FileOf(path);
    Log::Info("start write:" + target);
    // Every failed write is taken for a full device; AskToRetry chooses its question by this.
    deviceIsFull = !Files::Write(target, package);
    return deviceIsFull ? "cannot write " + target : "";
}

UpdateBundleTool::Next UpdateBundleTool::CountFailure(const std::string& error) {
    // Failures one to ten raise the count from 0 to 10 and are repeated; the eleventh finds 10 and
    // asks. So there are eleven attempts before the player or the next start has to decide.
    if (retryTime >= MaxRetries) {
        Log::Error(error);
        return Next::Ask;
    }
    Log::Error("DownloadRetry: " + Number::ToText(retryTime) + (error.empty() ? "" : ". Message:" + error));
    ++retryTime;
    return Next::Again;
}

/// A player who answers no stays on the update screen.
void UpdateBundleTool::AskToRetry(Callback<void(Value)> retry, Value param) {
    // Reading the mark also clears it, so a later failure of the connection is not blamed on the
    // device.
    Confirm(std::exchange(deviceIsFull, false) ? Tr("denglu0069") : Tr("denglu0141"), retry, param);
}

void UpdateBundleTool::RetryVersionFile(Value) {
    retryTime = 0;
    LoadUpdateConfig2();
}

void UpdateBundleTool::RetryPackage(Value path) {
    // The player's yes grants another ten repeats; loadIndex still points at this package.
    retryTime = 0;
    LoadOne2(BundleLoadUrl + path.Get<std::string>(), path.Get<std::string>());
}

void UpdateBundleTool::UpdateFinish() {
    std::string tag = downloadTag;  // a listener may begin the next run
    Events().CallEvent(GameEventTypeDefine::UPDATE_FINISH, {});
    Ref<ResourceManager> resources = ResourceManager::instance;
    // The run may have replaced the files that say which package needs which. They are read again
    // before scripts ask for packages.
    resources->bundle->LoadManifest("");
    if (resources->bundleLanguage) resources->bundleLanguage->LoadManifest(NameOf(GameMain::instance->nowLanguage));
    if (tag.empty()) RunScripts();
}

void UpdateBundleTool::RunScripts() {
    Value list = ScriptCallTool::GetText("luaHotFix/luatable.ab", "luatable");
    if (list.IsNone()) return;
    for (const std::string& line : LinesOf(list.Get<std::string>())) {
        if (line.size() < 2) continue;
        // The part before the first # names the package: "a.ab#main" runs the script of "a.ab".
        // Scripts run in the order of the list, and a line without # does not stop the others.
        size_t separator = line.find('#');
        if (separator == std::string::npos)
            Log::Error("the list of scripts names no package and asset in \"" + line + "\"");
        else ScriptCallTool::RunScript(ScriptCallTool::GetScript(line.substr(0, separator)), line.substr(0, separator));
    }
}

// ---- what the device remembers

std::string UpdateBundleTool::GetMaxVersion(std::string tag) {
    // Anything stored that is no version name counts as never updated; as text it might sort after
    // all real versions.
    Value stored = localStorage::getObject("maxVersionJson")->Get(SetKey(tag));
    return stored.Is<std::string>() && IsVersionName(stored.Get<std::string>()) ? stored.Get<std::string>()
                                                                                : NeverUpdated;
}

void UpdateBundleTool::SetMaxVersion(std::string tag, std::string version) {
    // One item holds the versions of all sets, so it is read, changed in one place and written
    // back whole.
    Ref<Json> versions = localStorage::getObject("maxVersionJson");
    versions->Set(SetKey(tag), version);
    localStorage::setItem("maxVersionJson", versions->ToText());
}

void UpdateBundleTool::ClearMaxVersion() { localStorage::setItem("maxVersionJson", ""); }

int UpdateBundleTool::GetVersionCopyed(std::string tag) {
    Value stored = localStorage::getObject("versionCopyed")->Get(SetKey(tag));
    // 0 makes PackageCopyTool copy the set, and so does a missing or unreadable mark.
    return stored.Is<int>() ? stored.Get<int>() : 0;
}

void UpdateBundleTool::SetVersionCopyed(std::string tag, int copied) {
    Ref<Json> marks = localStorage::getObject("versionCopyed");
    marks->Set(SetKey(tag), copied);
    localStorage::setItem("versionCopyed", marks->ToText());
}

void UpdateBundleTool::ClearVersionCopyed() { localStorage::setItem("versionCopyed", ""); }

std::string UpdateBundleTool::RetryKey() {
    // In package version 12 the main set's key is "RetryPath[12]". A new version of the app starts
    // with an empty list, so old leftovers are not loaded over its packages.
    return "RetryPath[" + Number::ToText(GameMain::instance->packageVersion) + "]" + downloadTag;
}

Ref<Json> UpdateBundleTool::GetRetryPath() { return localStorage::getArray(RetryKey()); }

void UpdateBundleTool::AddRetryPath(std::string path) {
    Ref<Json> paths = GetRetryPath();
    // A package can fail at start after start, but stands in the list once.
    for (int i = 0; i < paths->Count(); ++i)
        if (paths->Get(i) == Value(path)) return;
    paths->Add(path);
    localStorage::setItem(RetryKey(), paths->ToText());
}

void UpdateBundleTool::RemoveRetryPath(std::string path) {
    Ref<Json> paths = GetRetryPath(), rest = Json::MakeArray();
    bool removed = false;
    for (int i = 0; i < paths->Count(); ++i) {
        // Removing the first match is enough, as AddRetryPath adds no path twice.
        if (!removed && paths->Get(i) == Value(path)) removed = true;
        else rest->Add(paths->Get(i));
    }
    localStorage::setItem(RetryKey(), rest->ToText());
}
