// Packs the content of the game: for the app, and for the server that updates it.

#include "engine/base/Number.h"
#include "engine/storage/Settings.h"
#include "tools/pack/AppContent.h"
#include "tools/pack/SigningKey.h"
#include "tools/pack/UpdateTree.h"

#include <iostream>

namespace {
constexpr const char* Usage =
    "pack app CONTENT OUT [--key FILE]     what ships inside the app: the content with its tables, pictures and "
    "sounds\n"
    "pack update CONTENT APP OUT --key FILE [--package N]\n"
    "                                      what the update server of one platform gives out to version N of the app\n"
    "pack key OUT --key FILE               the half of the key that the app checks scripts with\n"
    "\n"
    "APP is what \"pack app\" wrote. Pictures and sounds are cached in $PACK_CACHE, or in ~/.cache/game-pack.\n"
    "FILE holds the keys that sign scripts; it is made on the first use. Keep it, and keep it secret: apps take "
    "scripts\n"
    "from no other key than the one that they were packed with.\n";
}

int main(int count, char** arguments) {
    std::map<std::string, std::string> options;
    std::vector<std::string> words;
    for (int i = 1; i < count; ++i) {
        std::string word = arguments[i];
        // An option takes the next word as its value, whatever that is. One at the very end has no
        // value and counts as a plain word, which usually leads to the usage text.
        if (word.starts_with("--") && i + 1 < count) options[word] = arguments[++i];
        else words.push_back(word);
    }
    // An option that was not given reads as empty, which the commands below take as missing.
    std::string key = options["--key"];
    try {
        // Packing for the app works without a key; the other two commands fall through to the
        // usage text when it is missing. The exit code is 0 when all went well, 1 when the work
        // failed and 2 when the command was not understood.
        if (words.size() == 3 && words[0] == "app") {
            std::string scriptKey = key.empty() ? "" : SigningKey::Load(key).publicKey;
            return AppContent(words[1], words[2], scriptKey, ArtCache::UsualFolder()).Pack() ? 0 : 1;
        }
        if (words.size() == 2 && words[0] == "key" && !key.empty())
            return SigningKey::WritePublic(key, words[1]) ? 0 : 1;
        if (words.size() == 4 && words[0] == "update" && !key.empty()) {
            // Has to be loaded before packageVersion is asked for. A number given with --package
            // takes precedence over the one in the settings, and without either it is 1.
            Settings::Load(words[1] + "/settings.json");
            std::string package = options["--package"];
            int version = package.empty() ? Settings::Int("packageVersion", 1) : Number::ParseInt(package);
            return UpdateTree(words[1], words[2], words[3], key).Write(version) ? 0 : 1;
        }
    } catch (const std::exception& error) {
        std::cerr << "error: " << error.what() << std::endl;
        return 1;
    }
    std::cerr << Usage;
    return 2;
}
