#pragma once

#include "engine/assets/Asset.h"
#include "engine/prelude.h"

class ScriptTable;

/// The one script environment of the game, and the few calls that scripts and their loader need.
class ScriptCallTool {
public:
    static Ref<ScriptTable> luaenv;

    static Ref<ScriptTable> getLuaEnv();
    /// Runs a text in the global table. Throws when it fails.
    static void DoLuaScript(std::string text);

    /// Throws unless the text came with the app or is signed by the publisher.
    static void Verify(Ref<TextAsset> script);
    /// Verifies a script and runs it. A failure is logged with the name; false then.
    static bool RunScript(Ref<TextAsset> script, std::string name);
    /// The text of a package, or of a path inside the app, with its signature; none when there is none.
    static Ref<TextAsset> GetScript(std::string packageName);

    /// The text of a package's one asset, or nothing.
    static Value GetText(std::string packageName, std::string assetName);
    /// No package name, or "null", leaves the atlas as it is.
    static void ChangeSprite(Ref<Sprite> sprite, std::string packageName, std::string atlasName,
                             std::string spriteName);
    /// Width 0 leaves the size as it is.
    static void ChangeTexture(Ref<Image> image, std::string packageName, std::string pictureName, int width,
                              int height);
};
