/*
 * Keeps texts in two parallel lists, keys and rows, which loading fills and lookups read through
 * one index. Rows stay as written in the table; escapes are resolved in the copy that a lookup
 * returns.
 */
#include "client/config/StaticStringPool.h"

std::string StaticStringPool::GetStaticDataVo(std::string id) {
    int place = keys.IndexOf(datapool->key, id);
    if (place < 0) return "";
    std::string text = datapool->value->At(place)->str;
    // Each written form below starts with a backslash, so a text without one needs no replacing.
    if (text.find('\\') == std::string::npos) return text;
    for (auto [written, meant] : {std::pair("\\n", "\n"), {"\\，", ","}, {"\\”", "\""}, {"\\“", "\""}})
        text = Text::Replace(text, written, meant);
    return text;
}

void StaticStringPool::AddRow(const Cells& cells) {
    Ref<StaticStringVo> row = ReadRow<StaticStringVo>(cells);
    // A repeated key replaces the row in its old place, so places already indexed stay valid.
    if (int place = keys.IndexOf(datapool->key, row->id); place >= 0) {
        datapool->value->At(place) = row;
    } else {
        // Both lists must grow together, because a key's place is also its row's place.
        datapool->key->Add(row->id);
        datapool->value->Add(row);
    }
}
