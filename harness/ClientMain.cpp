/*
 * Runs the client from the command line, either in the engine's own loop or driven by a Lua
 * script. Arguments are read over their defaults, and what cannot be understood prints the usage
 * and returns 2 before the engine starts. The exit code of the run is kept until the shutdown is
 * through.
 */
#include "client/core/constants/SceneName.h"
#include "client/prelude.h"
#include "engine/Engine.h"
#include "engine/assets/Scenes.h"
#include "engine/assets/Template.h"
#include "engine/base/Guard.h"
#include "harness/ScriptDriver.h"

#include <cstdio>
#include <cstring>

namespace {
struct Arguments {
    Engine::Options options{.content = "content", .storage = "device", .window = true};
    std::string script;
    std::string size = "720x1280";

    /// False for what makes no sense.
    bool Read(int count, char** words) {
        // Options that take a value, each with the string it fills; a new one needs only a row
        // here.
        const std::pair<const char*, std::string*> texts[] = {{"--content", &options.content},
                                                              {"--data", &options.storage},
                                                              {"--settings", &options.settings},
                                                              {"--script", &script},
                                                              {"--size", &size}};
        for (int i = 1; i < count; ++i) {
            if (std::strcmp(words[i], "--headless") == 0) {
                options.window = false;
                options.silent = true;
                continue;
            }
            auto text = std::find_if(std::begin(texts), std::end(texts),
                                     [&](const auto& known) { return std::strcmp(known.first, words[i]) == 0; });
            // `++i` moves on to the value, so an option at the very end without one is refused
            // like an unknown word.
            if (text == std::end(texts) || ++i == count) return false;
            *text->second = words[i];
        }
        // Has to wait for the loop, as `--content` may come anywhere among the words.
        if (options.settings.empty()) options.settings = options.content + "/settings.json";
        // "720x1280" gives two positive sides; "720" or "0x1280" is refused.
        std::vector<std::string> sides = Text::Split(size, "x");
        return sides.size() == 2 && Number::TryInt(sides[0], options.width) &&
               Number::TryInt(sides[1], options.height) && options.width > 0 && options.height > 0;
    }
};
}

int main(int count, char** words) {
    Arguments arguments;
    if (!arguments.Read(count, words)) {
        std::fputs(
            "client [--headless] [--content DIR] [--data DIR] [--settings FILE] [--script FILE.lua] "
            "[--size 720x1280]\n",
            stderr);
        return 2;
    }
    Engine::Start(arguments.options);
    Template::SetTextComponent("LanguageTool", "id");
    Scenes::Load(SceneName::StartScene);
    int code = arguments.script.empty() ? Engine::Run() : ScriptDriver::Run(arguments.script);
    // Guarded, so that a failure while quitting does not keep the engine from being ended.
    if (GameMain::instance)
        Guarded([] { GameMain::instance->OnApplicationQuit(); }, [] { return std::string("quitting"); });
    Engine::End();
    Type::ResetStatics();
    Object::FreeUnused();
    return code;
}
