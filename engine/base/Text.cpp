#include "engine/base/Text.h"

#include <algorithm>
#include <cstdint>

namespace {
bool IsPlain(std::string_view text) {
    return std::all_of(text.begin(), text.end(), [](char c) { return static_cast<signed char>(c) >= 0; });
}

int Units(char32_t character) { return character > 0xFFFF ? 2 : 1; }

/// The byte where the wanted unit begins; the end of the text when it has fewer.
size_t ByteAt(std::string_view text, int unit) {
    size_t at = 0;
    while (unit > 0 && at < text.size()) unit -= Units(Text::Next(text, at));
    return at;
}
}

char32_t Text::Next(std::string_view text, size_t& at) {
    auto byte = [&](size_t i) { return static_cast<uint8_t>(text[i]); };
    uint8_t first = byte(at++);
    if (first < 0x80) return first;
    int more = first >= 0xF0 && first < 0xF5 ? 3 : first >= 0xE0 ? 2 : first >= 0xC2 ? 1 : 0;
    if (first >= 0xF5 || more == 0 || at + more > text.size()) return 0xFFFD;
    char32_t character = first & (0x3F >> more);
    for (int i = 0; i < more; ++i) {
        if ((byte(at + i) & 0xC0) != 0x80) return 0xFFFD;
        character = character << 6 | (byte(at + i) & 0x3F);
    }
    at += more;
    return character;
}

void Text::Append(std::string& text, char32_t character) {
    if (character < 0x80) {
        text += static_cast<char>(character);
    } else if (character < 0x800) {
        text += static_cast<char>(0xC0 | character >> 6);
        text += static_cast<char>(0x80 | (character & 0x3F));
    } else if (character < 0x10000) {
        text += static_cast<char>(0xE0 | character >> 12);
        text += static_cast<char>(0x80 | (character >> 6 & 0x3F));
        text += static_cast<char>(0x80 | (character & 0x3F));
    } else {
        text += static_cast<char>(0xF0 | character >> 18);
        text += static_cast<char>(0x80 | (character >> 12 & 0x3F));
        text += static_cast<char>(0x80 | (character >> 6 & 0x3F));
        text += static_cast<char>(0x80 | (character & 0x3F));
    }
}

std::u32string Text::Characters(std::string_view text) {
    std::u32string characters;
    characters.reserve(text.size());
    for (size_t at = 0; at < text.size();) characters += Next(text, at);
    return characters;
}

std::string Text::FromCharacters(std::u32string_view characters) {
    std::string text;
    for (char32_t character : characters) Append(text, character);
    return text;
}

int Text::Length(std::string_view text) {
    if (IsPlain(text)) return static_cast<int>(text.size());
    int length = 0;
    for (size_t at = 0; at < text.size();) length += Units(Next(text, at));
    return length;
}

std::string Text::Sub(std::string_view text, int start, int count) {
    start = std::max(start, 0);
    if (count <= 0) return "";
    if (IsPlain(text)) return start < static_cast<int>(text.size()) ? std::string(text.substr(start, count)) : "";
    size_t from = ByteAt(text, start);
    return std::string(text.substr(from, ByteAt(text.substr(from), count)));
}

int Text::IndexOf(std::string_view text, std::string_view piece, int start) {
    size_t found = text.find(piece, ByteAt(text, start));
    return found == std::string_view::npos ? -1 : Length(text.substr(0, found));
}

std::vector<std::string_view> Text::SplitViews(std::string_view text, std::string_view separator) {
    std::vector<std::string_view> pieces;
    if (separator.empty()) return {text};
    for (size_t from = 0;;) {
        size_t found = text.find(separator, from);
        pieces.push_back(text.substr(from, found - from));
        if (found == std::string_view::npos) return pieces;
        from = found + separator.size();
    }
}

std::vector<std::string> Text::Split(std::string_view text, std::string_view separator) {
    std::vector<std::string_view> pieces = SplitViews(text, separator);
    return {pieces.begin(), pieces.end()};
}

std::vector<std::string> Text::Lines(std::string_view text) {
    std::vector<std::string> lines;
    while (!text.empty()) {
        size_t end = text.find_first_of("\r\n");
        lines.emplace_back(text.substr(0, end));
        if (end == std::string_view::npos) break;
        text.remove_prefix(end + (text.substr(end, 2) == "\r\n" ? 2 : 1));
    }
    return lines;
}

std::string Text::Join(const std::vector<std::string>& pieces, std::string_view separator) {
    std::string joined;
    for (size_t i = 0; i < pieces.size(); ++i) {
        if (i > 0) joined += separator;
        joined += pieces[i];
    }
    return joined;
}

std::string Text::Replace(std::string_view text, std::string_view what, std::string_view with) {
    if (what.empty()) return std::string(text);
    std::string result;
    for (size_t from = 0;;) {
        size_t found = text.find(what, from);
        result += text.substr(from, found - from);
        if (found == std::string_view::npos) return result;
        result += with;
        from = found + what.size();
    }
}

std::string_view Text::Trim(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\n\v\f";
    size_t from = text.find_first_not_of(blanks);
    if (from == std::string_view::npos) return {};
    return text.substr(from, text.find_last_not_of(blanks) - from + 1);
}

std::string Text::Lower(std::string_view text) {
    std::string result(text);
    for (char& c : result)
        if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
    return result;
}

std::string Text::Upper(std::string_view text) {
    std::string result(text);
    for (char& c : result)
        if (c >= 'a' && c <= 'z') c -= 'a' - 'A';
    return result;
}
