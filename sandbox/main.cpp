// The servers of the game for one machine.
// sandbox --content DIR [--storage DIR] [--port N] [--ready FILE] [--as SITUATION]
// FILE gets the address, and in a second line the secret that "/control" asks for.

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/net/Network.h"
#include "engine/storage/Files.h"
#include "engine/storage/Settings.h"
#include "sandbox/Sandbox.h"

#include <chrono>
#include <cstdio>
#include <map>
#include <thread>

int main(int count, char** arguments) {
    std::map<std::string, std::string> given{{"--storage", "build/sandbox"}, {"--port", "8100"}, {"--as", "new"}};
    for (int i = 1; i + 1 < count; i += 2) given[arguments[i]] = arguments[i + 1];
    if (given["--content"].empty()) {
        std::fprintf(stderr,
                     "usage: sandbox --content DIR [--storage DIR] [--port N] [--ready FILE] [--as SITUATION]\n");
        return 2;
    }
    Settings::Load(given["--content"] + "/settings.json");
    try {
        Ref<Sandbox> sandbox =
            New<Sandbox>(Sandbox::Options{given["--content"], given["--storage"], Settings::Text("keySalt"),
                                          Number::ParseInt(given["--port"]), given["--as"]});
        Log::Info("The game's servers answer at " + sandbox->Address());
        if (!given["--ready"].empty())
            Files::Write(given["--ready"], sandbox->Address() + "\n" + sandbox->secret + "\n",
                         Files::Readers::OwnerOnly);
        for (;;) {
            Network::Poll();
            Object::FreeUnused();
            std::this_thread::sleep_for(std::chrono::milliseconds(2));
        }
    } catch (const std::exception& error) {
        std::fprintf(stderr, "sandbox: %s\n", error.what());
        return 2;
    }
}
