#pragma once

#include <string>
#include <string_view>
#include <vector>

/// Texts are UTF-8. Where the game counts or cuts them, it counts UTF-16 units: one for nearly every
/// character, two beyond U+FFFF. These helpers do that; bytes are never counted.
namespace Text {

int Length(std::string_view text);
/// `count` units from `start`; less when the text ends earlier, and nothing outside of it.
std::string Sub(std::string_view text, int start, int count = 0x7fffffff);
/// Where `piece` begins, from `start` on; -1 when it is missing.
int IndexOf(std::string_view text, std::string_view piece, int start = 0);

/// The pieces between the separators, empty ones too.
std::vector<std::string> Split(std::string_view text, std::string_view separator);
std::vector<std::string_view> SplitViews(std::string_view text, std::string_view separator);
/// The lines of a file, cut at CR LF, LF or CR, without an empty last one.
std::vector<std::string> Lines(std::string_view text);
std::string Join(const std::vector<std::string>& pieces, std::string_view separator);

std::string Replace(std::string_view text, std::string_view what, std::string_view with);
std::string_view Trim(std::string_view text);
std::string Lower(std::string_view text);
std::string Upper(std::string_view text);

std::u32string Characters(std::string_view text);
std::string FromCharacters(std::u32string_view characters);
void Append(std::string& text, char32_t character);
/// Decodes the code point at byte `at` and advances `at` past it. An invalid byte reads as U+FFFD.
char32_t Next(std::string_view text, size_t& at);

}
