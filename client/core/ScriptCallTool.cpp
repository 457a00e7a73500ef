/*
 * Keeps one script environment for the whole game and runs texts in it. The environment comes into
 * being on first use, together with a set of second names for classes and functions, and each run
 * goes through that step. A packaged script is verified before it runs, while the remaining calls
 * fetch texts and pictures through the resource manager.
 */
#include "client/core/ScriptCallTool.h"

#include "client/core/resources/ResourceManager.h"
#include "client/core/update/Publisher.h"
#include "engine/base/Guard.h"
#include "engine/script/Scripts.h"

// Empty until the first getLuaEnv, so code that needs the table goes through that method.
Ref<ScriptTable> ScriptCallTool::luaenv;

namespace {
/// Scripts may know these under another name.
constexpr const char* OtherNames = R"(
    LuaScriptTool = ScriptCallTool
    AnalyticsHooks = AnalyticsManager
    HeroFigureView = SpineHeroView
    TestSpineEffectPanel = TestSkeletonEffectPanel
    rawset(Tools, "CreateFromTemplate", Tools.CreateGameObject)
    rawset(Tools, "CreateUIObject", Tools.CreateGameObject)
    rawset(Tools, "ClearChildren", Tools.ClearTransFormChild)
)";
}

Ref<ScriptTable> ScriptCallTool::getLuaEnv() {
    if (!luaenv) {
        luaenv = ScriptTable::Globals();
        Scripts::Run(OtherNames, "names");
    }
    return luaenv;
}

void ScriptCallTool::DoLuaScript(std::string text) {
    // Called for its effect alone: the second names must be in the global table before the text
    // uses one of them.
    getLuaEnv();
    Scripts::Run(text, "chunk");
}

void ScriptCallTool::Verify(Ref<TextAsset> script) {
    // An empty package marks a text that came with the app, which carries no signature to check.
    if (script->package.empty()) return;
    if (Publisher::SignedVersion(script->package, script->text, script->signature).empty())
        throw ScriptError("it has no valid signature");
}

bool ScriptCallTool::RunScript(Ref<TextAsset> script, std::string name) {
    return Guarded(
        [&] {
            // Stands before the run and inside the guard: its throw keeps the text from running
            // and ends as a logged failure.
            Verify(script);
            DoLuaScript(script->text);
        },
        [&] { return "script " + name; });
}

Ref<TextAsset> ScriptCallTool::GetScript(std::string packageName) {
    return Cast<TextAsset>(ResourceManager::instance->StartLoadResource(packageName));
}

Value ScriptCallTool::GetText(std::string packageName, std::string) {
    Ref<TextAsset> asset = GetScript(packageName);
    return asset ? Value(asset->text) : Value();
}

void ScriptCallTool::ChangeSprite(Ref<Sprite> sprite, std::string packageName, std::string, std::string spriteName) {
    if (!packageName.empty() && packageName != "null")
        sprite->SetAtlas(Cast<Atlas>(ResourceManager::instance->StartLoadResource(packageName)));
    sprite->SpriteName(spriteName);
}

void ScriptCallTool::ChangeTexture(Ref<Image> image, std::string packageName, std::string, int width, int height) {
    image->SetPicture(Cast<Picture>(ResourceManager::instance->StartLoadResource(packageName)));
    if (width != 0) image->Size(width, height);
}
