#pragma once

#include "engine/assets/Asset.h"

#include <functional>

/// Turns files into assets, and finds what ships inside the app.
///
/// A logical path has no file extension: "UI/EmailPanel/EmailPanel" is that template and "PicRes/heroIcon/hero1"
/// that picture, whatever the letter case. The file's extension picks the decoder.
class Resources {
public:
    using Decoder = std::function<Ref<Asset>(const std::string& bytes, const std::string& path)>;

    /// The folder of what ships inside the app. Forgets everything that was loaded from the one before.
    static void SetFolder(const std::string& folder);
    static const std::string& Folder();

    /// ".png" and so on. Each part of the engine brings its own kinds.
    static void AddKind(const std::string& ending, Decoder decoder);
    /// What to try when no file has the path: templates derived from classes.
    static void SetFallback(std::function<Ref<Asset>(const std::string& path)> fallback);

    /// The asset, loaded synchronously and cached while anybody holds it; none when there is no such file.
    static Ref<Asset> Load(const std::string& path);
    /// Turns the bytes of a file with that name into an asset; none, with a log line, when they are broken.
    static Ref<Asset> Decode(const std::string& name, const std::string& bytes);

    /// The loader behind `Find`, through which templates get their assets. The game's tries its packages first.
    static void SetLoader(std::function<Ref<Asset>(const std::string& path)> loader);
    static Ref<Asset> Find(const std::string& path);

    /// Evicts the cached built-in assets that nobody uses.
    static void ReleaseUnused();

    /// Makes the kinds of text files known; called once at the start of the program.
    static void Start();
};
