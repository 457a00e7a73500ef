/*
 * Collects two lists of words from a table and joins a random word of each into a name.
 */
#include "client/config/StaticRandomNamePool.h"

#include "client/prelude.h"

std::string StaticRandomNamePool::GetName() {
    // An empty list has no index to draw, so both need a word.
    if (xingrongci->IsEmpty() || names->IsEmpty()) return "";
    std::string first = xingrongci->At(Random::Int(0, xingrongci->Count()));
    std::string second = names->At(Random::Int(0, names->Count()));
    return first + (GameMain::instance->nowLanguage == LanguageDefine::English ? "_" : "") + second;
}

// The columns fill separate lists, so an empty cell drops only its own word and the lists may
// differ in length.
void StaticRandomNamePool::AddRow(const Cells& cells) {
    for (auto [column, words] : {std::pair(0, xingrongci), {1, names}})
        if (std::string_view word = cells.At(column); !word.empty()) words->Add(std::string(word));
}
