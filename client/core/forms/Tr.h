#pragma once

#include "engine/base/Value.h"

#include <initializer_list>
#include <string>

/// The text of a key in the player's language; empty for a key that the string table lacks.
std::string Tr(const std::string& key);

/// Puts numbers and texts in place of the marks "^1", "^2" ... of a text; a bare "^" stands for the first. It is one
/// pass, so a mark inside a value stays as it is.
std::string FillMarks(std::string_view text, std::initializer_list<Value> values);

/// The text of a key with values in place of its marks: `Tr("dishipi0389", count, Literal(team->name))`.
template <class... A>
std::string Tr(const std::string& key, const A&... values) {
    return FillMarks(Tr(key), {Value(values)...});
}

/// What a player typed, for a label that reads marks: colour and style marks in it are shown, not obeyed.
std::string Literal(std::string_view typed);
