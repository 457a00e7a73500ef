#pragma once

#include "harness/Album.h"
#include "harness/HeadlessGame.h"
#include "harness/ScreenCheck.h"

#include <optional>

/// One file of "content/tours", played on a `HeadlessGame`; "content/tours/shared/helpers.lua" tells how one is
/// written. It fails at its first failed check, and for every warning or error in the log that it does not expect.
class Tour {
public:
    struct Options {
        LanguageDefine language = LanguageDefine::English;
        std::optional<PlatDefine> platform;  // else the tour's own choice
        int width = 720;
        int height = 1280;
        std::string pictures;       // the folder that has a folder for each tour; none draws nothing
        bool onlyFailures = false;  // the other pictures are drawn, but not kept
        bool verbose = false;       // the whole log on the console
    };

    /// The paths of "NAME.lua" and "NAME-*.lua"; of that file alone for a name with its ending; of all for an empty
    /// one.
    static std::vector<std::string> FilesOf(const std::string& name);
    /// "shop" for "content/tours/shop-refresh.lua".
    static std::string NameOf(const std::string& file);

    Tour(std::string file, Options options);

    /// Starts the engine, plays and ends it. Gives what went wrong, each with the tour's line; nothing when all is
    /// well.
    std::vector<std::string> Play();
    /// "shop.lua:12", while it plays.
    std::string Place() const;

private:
    void DefineFunctions();
    void Launch(std::optional<PlatDefine> platform, const std::string& situation);
    void Note(const std::string& line);
    void Fail(const std::string& error);
    void PictureFailure();
    std::string Folder() const { return options_.pictures + "/" + NameOf(file_); }
    std::string Prefix() const;

    std::string file_, chunk_;
    Options options_;
    std::optional<HeadlessGame> game_;
    std::optional<Album> album_;
    ScreenCheck screen_;
    bool launched_ = false;
    std::vector<std::string> expected_;  // pieces of log lines
    std::vector<std::string> failures_;
};
