/*
 * Holds one flat table from key to text, which Load fills from the top level of a JSON object and
 * the lookups turn into numbers or flags when asked. Load empties the table first, so Set has to
 * come after it to override anything.
 */
#include "engine/storage/Settings.h"

#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/storage/Files.h"

#include <map>

namespace {
// Made on the first call and not freed, so destructors of other statics can still look things up
// at exit.
std::map<std::string, std::string>& Values() {
    static auto* values = new std::map<std::string, std::string>;
    return *values;
}
}

void Settings::Load(const std::string& file) {
    Values().clear();
    auto text = Files::Read(file);
    if (!text) return Log::Warning("no settings in " + file);
    try {
        Ref<Json> json = Json::Parse(*text);
        for (int i = 0; i < json->Count(); ++i) {
            std::string key = json->KeyAt(i);
            Values()[key] = json->Get(key).ToText();
        }
    } catch (const std::exception& error) {
        Log::Error("settings in " + file + ": " + error.what());
    }
}

void Settings::Set(const std::string& key, const std::string& value) { Values()[key] = value; }

std::string Settings::Text(const std::string& key, const std::string& missing) {
    auto found = Values().find(key);
    return found == Values().end() ? missing : found->second;
}

int Settings::Int(const std::string& key, int missing) {
    std::string text = Text(key);
    int32_t number = missing;
    if (!text.empty() && !::Number::TryInt(text, number)) Log::Warning("setting " + key + " is no number: " + text);
    return number;
}

bool Settings::Bool(const std::string& key, bool missing) {
    std::string text = Text(key);
    // An empty text counts as missing, as in Int and Number; any other text, "yes" or "True" too,
    // gives false and not the default.
    return text.empty() ? missing : text == "true" || text == "1";
}

double Settings::Number(const std::string& key, double missing) {
    double number = missing;
    std::string text = Text(key);
    if (!text.empty() && !::Number::TryDouble(text, number)) Log::Warning("setting " + key + " is no number: " + text);
    return number;
}
