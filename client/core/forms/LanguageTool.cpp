/*
 * Finds texts of the string table by key, for labels and for names chosen by number. Numbers
 * become keys through a padded suffix or a place in a list. Server messages carry their key in
 * front and their arguments behind it, which fill numbered places in the text.
 */
#include "client/core/forms/LanguageTool.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticStringPool.h"
#include "client/prelude.h"

namespace {
std::string NumberedKey(const char* name, int number) {
    std::string digits = std::to_string(number);
    // The number may have four digits at most, or the count of zeros would wrap round.
    return name + std::string(4 - digits.size(), '0') + digits;
}

/// The text of the key at that place, counted from 1; empty beyond.
template <size_t count>
std::string TextAt(const char* const (&keys)[count], int place) {
    return place >= 1 && place <= static_cast<int>(count) ? Tr(keys[place - 1]) : "";
}
}

void LanguageTool::Show() { GetNode()->Get<Label>()->SetText(Tr(id)); }

/// The start screen has labels before the update; they begin with the texts that came with the game.
void LanguageTool::OnCreate() {
    if (!Tables().staticStringPool) Tables().LoadLanguage();
    Show();
}

std::string LanguageTool::GetMapName(int charpterId) {
    if (charpterId >= 1 && charpterId <= 17) return Tr(NumberedKey("mapname", charpterId));
    // 18 to 25 become diwupi0040 to diwupi0047.
    if (charpterId >= 18 && charpterId <= 25) return Tr(NumberedKey("diwupi", charpterId + 22));
    return Tr("diwupi0048");
}

std::string LanguageTool::GetFuBenName(int fuBenType) {
    return TextAt({"fuben0003", "fuben0004", "fuben0005", "fuben0002", "fuben0012", "fuben0013"}, fuBenType);
}

std::string LanguageTool::GetTeShuFuBenName(int fuBenType) {
    return TextAt({"emochaoxue0001", "emochaoxue0003", "emochaoxue0005"}, fuBenType);
}

std::string LanguageTool::GetEmailLocalContext(std::string origin, bool& ifGetString) {
    ifGetString = true;
    std::vector<std::string> parts = Text::Split(origin, "^");
    std::string text = Tables().staticStringPool->GetStaticDataVo(parts[0]);  // it need not be a key
    if (text.empty()) {
        // An unknown key returns the origin unchanged, and the flag is still true if a "^" split
        // it.
        ifGetString = parts.size() > 1;
        return origin;
    }
    // A text without a first placeholder ignores the arguments.
    if (text.find("^1") == std::string::npos) return text;
    for (size_t i = 1; i < parts.size(); ++i) text = Text::Replace(text, "^" + std::to_string(i), Literal(parts[i]));
    return text;
}

std::string LanguageTool::GetEmailLocalContext(std::string origin) {
    bool known;
    return GetEmailLocalContext(origin, known);
}
