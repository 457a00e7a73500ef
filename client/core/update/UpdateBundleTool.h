#pragma once

#include "engine/prelude.h"

class HttpRequest;

/// Brings one set of resource packages up to date: the main set, or that of a language. The end of a run is
/// posted as `UPDATE_FINISH`, also when it found nothing or could not reach the server; downloaded scripts run
/// right after a run of the main set. One run at a time.
class UpdateBundleTool : public Component {
public:
    std::string downloadTag;  // "" for the main set
    std::string ConfigUrl;
    std::string BundleLoadUrl;
    Ref<List<std::string>> ResUrl = NewList();  // the version files of this run
    int urlIndex = 0;
    Ref<List<std::string>> needLoad = NewList();  // packages, those left over from earlier runs first
    int loadIndex = 0;
    int newFileIndex = 0;  // how many were left over
    Ref<List<std::string>> loadedUrl = NewList();
    std::string maxVersion;
    std::string version;
    int retryTime = 0;
    int retryFileNum = 0;

    void OnCreate() override;

    /// Begins a run. Its first step, the copy of what came with the app, may already end within the call.
    void StartUpdate(std::string tag);
    void StartUpdateServer();
    Task CheckUpdate();
    void StartLoad();
    Task LoadUpdateConfig2();
    Task LoadOne2(std::string address, std::string path);
    void UpdateFinish();

    // What the device remembers of each set.
    static constexpr const char* NeverUpdated = "version1000000000000";
    static std::string GetMaxVersion(std::string tag);
    static void SetMaxVersion(std::string tag, std::string version);
    static void ClearMaxVersion();
    /// 1 once the set was copied out of the app.
    static int GetVersionCopyed(std::string tag);
    static void SetVersionCopyed(std::string tag, int copied);
    static void ClearVersionCopyed();

    // Packages of this run's set that are still to come.
    Ref<Json> GetRetryPath();
    void AddRetryPath(std::string path);
    void RemoveRetryPath(std::string path);

private:
    /// What a failed download does next.
    enum class Next { Again, Ask };
    Next CountFailure(const std::string& error);
    void SetAddresses();
    std::string RetryKey();
    void AddNeeded(const std::string& path);
    /// To the next package.
    void GoOn();
    /// A download that stands still is begun anew, and after too many of them left for the next start of the game.
    void OnStall(const std::string& address, const std::string& path);
    void LeaveForNextStart(const std::string& path);
    /// Where a package lies on the device.
    std::string FileOf(const std::string& path);
    /// Why what arrived must not take the place of what the device has; empty when it may.
    std::string Objection(const std::string& package, const std::string& path);
    /// Gives what went wrong, or nothing.
    std::string Store(const std::string& package, const std::string& path);
    void AskToRetry(Callback<void(Value)> retry, Value param);
    void RetryVersionFile(Value);
    void RetryPackage(Value path);
    void RunScripts();

    bool deviceIsFull = false;  // so it seemed when the last package was written
};
