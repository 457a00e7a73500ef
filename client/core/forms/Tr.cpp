/*
 * Looks up texts by key in the string table and fills their marks with values in one pass from
 * left to right.
 */
#include "client/core/forms/Tr.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticStringPool.h"
#include "client/prelude.h"

std::string Tr(const std::string& key) {
    Ref<StaticStringPool> texts = Tables().staticStringPool;
    std::string text = texts->GetStaticDataVo(key);
    // An empty text may also belong to a key that exists, so the table itself is asked. The list
    // of missing keys keeps the warning to one for each key.
    if (text.empty() && !key.empty() && !texts->datapool->Has(key) && !texts->missing->Contains(key)) {
        Log::Warning("there is no text " + key);
        texts->missing->Add(key);
    }
    return text;
}

std::string FillMarks(std::string_view text, std::initializer_list<Value> values) {
    std::string filled;
    for (size_t at = 0; at < text.size(); ++at) {
        bool numbered = at + 1 < text.size() && text[at + 1] >= '1' && text[at + 1] <= '9';
        size_t index = numbered ? static_cast<size_t>(text[at + 1] - '1') : 0;
        // A mark without a value stays: with two values, "^3" is copied as it stands.
        if (text[at] != '^' || index >= values.size()) {
            filled += text[at];
            continue;
        }
        filled += values.begin()[index].ToText();
        // Skips the digit of a numbered mark. Just one digit counts, so "^12" gives the first
        // value and then "2".
        at += numbered;
    }
    return filled;
}

/// A mark without effect behind each bracket keeps the bracket from opening one.
std::string Literal(std::string_view typed) { return Text::Replace(typed, "[", "[[/s]"); }
