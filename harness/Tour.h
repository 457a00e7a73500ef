#pragma once

#include "harness/Album.h"
#include "harness/HeadlessGame.h"
#include "harness/RandomPlayer.h"
#include "harness/ScreenCheck.h"

#include <optional>

/// One file of "content/tours", played on a `HeadlessGame`; "content/tours/shared/helpers.lua" tells how one is
/// written. It fails at its first failed check, and for every warning or error in the log that it does not expect.
class Tour {
public:
    enum class Mishap {
        None,
        Relinks,         // at each new panel, and the tour goes on
        DamagedMessages  // at one panel, then a logout in place of the rest of the tour
    };

    struct Options {
        LanguageDefine language = LanguageDefine::English;
        std::optional<PlatDefine> platform;  // else the tour's own choice
        int width = 720;
        int height = 1280;
        int notch = 0;              // pixels
        std::string pictures;       // the folder that has a folder for each tour; none draws nothing
        bool onlyFailures = false;  // the other pictures are drawn, but not kept
        bool verbose = false;       // the whole log on the console
        int actions = 600;          // of each random play
        int seed = 1;
        Mishap mishap = Mishap::None;
        int mishapAt = 0;  // the first or only one of the pictures that show another panel in front than all before
        std::string seen;  // a file that gets a line with the ids of all panels that were on the screen
    };

    /// The paths of "NAME.lua" and "NAME-*.lua"; of that file alone for a name with its ending; of all for an empty
    /// one.
    static std::vector<std::string> FilesOf(const std::string& name);
    /// "shop" for "content/tours/shop-refresh.lua".
    static std::string NameOf(const std::string& file);

    /// The panels, "55 UI/EmailPanel/EmailPanel", that no line of such a file names. Stand-ins don't count.
    static std::vector<std::string> Unseen(const std::string& seen);

    Tour(std::string file, Options options);

    /// Starts the engine, plays and ends it. Gives what went wrong, each with the tour's line; nothing when all is
    /// well.
    std::vector<std::string> Play();
    /// "shop.lua:12", while it plays.
    std::string Place() const;
    /// Whether the script got to its end.
    bool Finished() const { return finished_; }
    /// How many places for a mishap were passed.
    int PanelsPictured() const { return static_cast<int>(pictured_.size()); }

private:
    void DefineFunctions();
    void Launch(std::optional<PlatDefine> platform, const std::string& situation);
    void PlayAtRandom(const std::string& situation);
    void Look(const Value& picture);
    void NotePanels();
    void SufferMishap();
    void Note(const std::string& line);
    void Fail(const std::string& error);
    void PictureFailure();
    std::string Folder() const { return options_.pictures + "/" + NameOf(file_); }
    std::string Prefix() const;

    std::string file_, chunk_;
    Options options_;
    std::optional<HeadlessGame> game_;
    std::optional<Album> album_;
    std::optional<RandomPlayer> player_;
    std::set<int> pictured_;  // ids of panels
    std::set<int> seen_;
    ScreenCheck screen_;
    bool launched_ = false;
    bool finished_ = false;
    std::vector<std::string> expected_;  // pieces of log lines
    std::vector<std::string> failures_;
};
