/*
 * Judges names by their weight, their characters and the blocked words in them, and recognises
 * guest accounts by their pattern. Accept joins the weight and the blocked words into one answer
 * and tells the player the first problem it finds. It does not ask HasOnlyAllowed, so a caller who
 * needs that rule must ask for it separately.
 */
#include "client/login/NameRules.h"

#include "client/config/StaticDataPool.h"
#include "client/core/forms/Chinese.h"
#include "client/prelude.h"

#include <algorithm>

namespace {
/// Characters beyond U+FFFF count as the two units that the servers see.
int Units(char32_t character) { return character > 0xFFFF ? 2 : 1; }
}

/// The sum is made in the name's order: a float's last digits depend on it, and the limit lies on them.
float NameRules::Weight(const std::string& name) {
    // Two Chinese characters and three letters weigh about 2 + 3 * 0.4 = 3.2.
    float weight = 0;
    for (char32_t character : Text::Characters(name))
        for (int i = 0; i < Units(character); ++i) weight += Chinese::Is(character) ? 1.0f : 0.4f;
    return weight;
}

bool NameRules::HasOnlyAllowed(const std::string& name) {
    std::u32string characters = Text::Characters(name);
    // all_of is true for an empty range, so the empty name needs its own test.
    return !characters.empty() && std::all_of(characters.begin(), characters.end(), [](char32_t c) {
        return (c >= 0x4E00 && c <= 0x9FA5) || c == '_' || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') ||
               (c >= '0' && c <= '9');
    });
}

std::string NameRules::BlockedWord(const std::string& name, bool longest) {
    List<std::string>& blocked = *Tables().pbzList;
    std::string found;
    int place = 0x7fffffff;
    for (const std::string& word : blocked) {
        if (word.empty()) continue;
        int at = Text::IndexOf(name, word);
        // The earliest place wins, and at the same place the length decides. With "ab" and "abc"
        // blocked, "xabc" holds both at 1: the longest is "abc", the shortest "ab", in whatever
        // order the list has them.
        if (at < 0 || at > place) continue;
        if (at == place && (word.size() > found.size()) != longest) continue;
        place = at;
        found = word;
    }
    return found;
}

bool NameRules::Accept(const std::string& name) {
    float weight = Weight(name);
    std::string word = BlockedWord(name);
    std::string problem = weight == 0         ? Tr("diqipi0076")
                          : weight > Heaviest ? Tr("diqipi0077")
                          : word.empty()      ? ""
                                              : Tr("diqipi0080") + word;
    if (!problem.empty()) Tip(problem);
    return problem.empty();
}

bool NameRules::IsGuest(const std::string& account) {
    return Text::Length(account) == 12 && account.starts_with("qal") && account.ends_with("zu");
}
