#pragma once

#include <map>
#include <string>

/// What the update server of one platform gives out, made from the content:
///
///     patch/version2000000000001/...      the files that came with that version, of the main packages
///     patch/English/version.../...        the same for a language
///     LanguageEnglish/...                 a language's files in the packed app are the first version of its packages
///
/// The tree has a folder for each version of the app; clients ask for what is newer than what they have.
class UpdateTree {
public:
    /// `app` is the folder of the packed app, `key` the publisher's key file.
    UpdateTree(std::string content, std::string app, std::string out, std::string key)
        : content_(std::move(content)), app_(std::move(app)), out_(std::move(out)), key_(std::move(key)) {}

    /// For one version of the app. False when something is broken; it was told, and the rest is written all the same.
    /// Throws `std::runtime_error` before that when the packed app takes scripts from another key.
    bool Write(int packageVersion);

private:
    /// The files of each version, by their paths in the app.
    using Versions = std::map<std::string, std::map<std::string, std::string>>;
    std::string PrivateKey() const;
    Versions Read(const std::string& folder);
    void WriteSet(const std::string& folder, const Versions& versions, const std::string& privateKey);
    void WriteFile(const std::string& path, const std::string& bytes);
    void Broken(const std::string& what);

    std::string content_, app_, out_, key_;
    bool sound_ = true;
    int written_ = 0;
};
