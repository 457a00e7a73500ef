#pragma once

#include <rapidjson/document.h>

/// Reads a text into a document without copying it: the document's texts point into `text`, which ends with a zero.
/// An array or object more than `maxDepth` deep ends it with `kParseErrorTermination`.
rapidjson::ParseResult ParseInPlace(char* text, rapidjson::Document& to, int maxDepth);
