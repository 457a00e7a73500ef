#pragma once

#include "tools/pack/ArtCache.h"
#include "tools/pack/ArtList.h"
#include "tools/pack/ColorNames.h"
#include "tools/pack/SoundList.h"
#include "tools/pack/TableSet.h"

#include <functional>
#include <map>
#include <string>

/// What ships inside the app: the files of the content folder, its tables in all languages, and the pictures and
/// sounds of its lists, made here. Only what changed since the last time is written again.
class AppContent {
public:
    /// `scriptKey` is what the app checks downloaded scripts with; it goes into the packed settings. `cache` is the
    /// folder of an `ArtCache`.
    AppContent(std::string content, std::string out, std::string scriptKey = "", std::string cache = "")
        : content_(std::move(content)),
          out_(std::move(out)),
          scriptKey_(std::move(scriptKey)),
          cache_(std::move(cache)) {}

    /// False when a file of the content is broken; it was told, and the rest is packed all the same.
    bool Pack();

private:
    void FindBlocks();
    void Copy();
    void AddSettings();
    void AddPackages();
    void AddTables(const TableSet& tables);
    void ReadLists(TableSet& tables);
    void CheckNames(const TableSet& tables);
    void DrawAll();
    /// For a line of an art list that is a figure or a template; false for a picture.
    bool AddFiles(const std::string& path, const Recipe& recipe);
    void PlayAll();
    void Remember(const std::string& file, const std::string& state, std::function<std::string()> make);
    void WriteChanged();
    void WriteMemory(const std::map<std::string, std::string>& states) const;
    void Broken(const std::string& what);

    std::string content_, out_, scriptKey_;
    ArtCache cache_;
    std::vector<std::string> files_;             // of the content
    std::map<std::string, std::string> blocks_;  // the file of each, by its name
    ColorNames colors_;
    TraditionalChinese traditional_;
    ArtList art_;
    SoundList music_;
    bool sound_ = true;
    std::map<std::string, std::string> before_, now_;  // what each file was made from
    struct Job {
        std::string file;
        std::function<std::string()> make;
    };
    std::vector<Job> jobs_;
};
