/*
 * Stores texts by key and reads them back plain or as JSON, while the file methods pass straight
 * on to Tools.
 */
#include "client/core/localStorage.h"

#include "client/prelude.h"
#include "engine/storage/KeyValueStore.h"

namespace {
Ref<Json> Parse(const std::string& key) {
    std::string text = KeyValueStore::Get(key);
    // A missing key and a stored empty text look alike here; neither is worth a warning.
    if (text.empty()) return nullptr;
    try {
        return Json::Parse(text);
    } catch (const BadJson& error) {
        Log::Warning("the stored " + key + " counts as empty: " + error.what());
        return nullptr;
    }
}
}

std::string localStorage::getItem(std::string key) { return KeyValueStore::Get(key); }
void localStorage::setItem(std::string key, std::string value) { KeyValueStore::Set(key, value); }

Ref<Json> localStorage::getObject(std::string key) {
    Ref<Json> json = Parse(key);
    // JSON of another kind, such as "[1]", also gives a new empty object, so the caller need not
    // test for null. That object is not stored: changes to it last only when they are written with
    // setItem.
    return json && json->IsObject() ? json : Json::MakeObject();
}
Ref<Json> localStorage::getArray(std::string key) {
    Ref<Json> json = Parse(key);
    return json && json->IsArray() ? json : Json::MakeArray();
}

void localStorage::CreateFile(std::string folder, std::string name, std::string text) {
    Tools::CreateFile(folder, name, text);
}
void localStorage::DeleteFile(std::string folder, std::string name) { Tools::DeleteFile(folder, name); }
Ref<List<std::string>> localStorage::LoadFile(std::string folder, std::string name) {
    return Tools::LoadFile(folder, name);
}
