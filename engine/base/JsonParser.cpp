/*
 * Parses a text in place with one recursive pass that calls a RapidJSON document's handler methods
 * itself. `ReadValue` chooses by the first character; the methods below it move `at_` past what
 * they read, or record an error through `Fail` and return false, which unwinds every level. What
 * the quick paths do not take goes from the same position to the library's reader in `ReadOther`,
 * one value at a time. Since objects and arrays are walked only here, `room_` counts all nesting.
 */
#include "engine/base/JsonParser.h"

#include <cstring>
#include <string_view>

namespace {
/// Messages are short keys, small numbers and brackets, which this reads in half the time of the library's reader. That
/// one takes over for each value that is anything else: decimals, large numbers, texts with escapes, and errors.
class Parser {
public:
    Parser(char* text, rapidjson::Document& to, int maxDepth) : start_(text), at_(text), to_(to), room_(maxDepth) {}

    rapidjson::ParseResult Parse() {
        SkipSpaces();
        if (!*at_) Fail(rapidjson::kParseErrorDocumentEmpty);
        else if (ReadValue() && (SkipSpaces(), *at_)) Fail(rapidjson::kParseErrorDocumentRootNotSingular);
        return result_;
    }

private:
    bool Fail(rapidjson::ParseErrorCode why) {
        result_.Set(why, static_cast<size_t>(at_ - start_));
        return false;
    }

    void SkipSpaces() {
        while (*at_ == ' ' || *at_ == '\n' || *at_ == '\r' || *at_ == '\t') ++at_;
    }
    bool Skip(char wanted) {
        SkipSpaces();
        if (*at_ != wanted) return false;
        ++at_;
        return true;
    }
    bool Skip(std::string_view word) {
        if (std::strncmp(at_, word.data(), word.size()) != 0) return false;
        at_ += word.size();
        return true;
    }

    bool ReadValue() {
        switch (*at_) {
            case '{': return ReadObject();
            case '[': return ReadArray();
            case '"': return ReadText();
            case 't': return Skip("true") ? to_.Bool(true) : ReadOther();
            case 'f': return Skip("false") ? to_.Bool(false) : ReadOther();
            // Also takes null and stray characters: finding no digits, `ReadNumber` passes them on
            // to the library.
            default: return ReadNumber();
        }
    }

    bool ReadObject() {
        // With a `maxDepth` of 2 the third nested level finds 0 here. Leaving a level gives its
        // place back, so only depth counts.
        if (room_-- == 0) return Fail(rapidjson::kParseErrorTermination);
        ++at_;
        to_.StartObject();
        rapidjson::SizeType count = 0;
        if (!Skip('}')) {
            do {
                SkipSpaces();
                if (*at_ != '"') return Fail(rapidjson::kParseErrorObjectMissName);
                // The document takes a key as just another text; `EndObject` pairs keys and values
                // by `count`.
                if (!ReadText()) return false;
                if (!Skip(':')) return Fail(rapidjson::kParseErrorObjectMissColon);
                SkipSpaces();
                if (!ReadValue()) return false;
                ++count;
            } while (Skip(','));
            if (!Skip('}')) return Fail(rapidjson::kParseErrorObjectMissCommaOrCurlyBracket);
        }
        ++room_;
        return to_.EndObject(count);
    }

    bool ReadArray() {
        if (room_-- == 0) return Fail(rapidjson::kParseErrorTermination);
        ++at_;
        to_.StartArray();
        rapidjson::SizeType count = 0;
        if (!Skip(']')) {
            do {
                SkipSpaces();
                if (!ReadValue()) return false;
                ++count;
            } while (Skip(','));
            if (!Skip(']')) return Fail(rapidjson::kParseErrorArrayMissCommaOrSquareBracket);
        }
        ++room_;
        return to_.EndArray(count);
    }

    /// A key or a value.
    bool ReadText() {
        // Control characters end the search too, among them the closing zero. The cast keeps UTF-8
        // bytes from 0x80 up from looking negative and thus below the space.
        char* end = at_ + 1;
        while (*end != '"' && *end != '\\' && static_cast<unsigned char>(*end) >= ' ') ++end;
        if (*end != '"') return ReadOther();
        *end = '\0';
        to_.String(at_ + 1, static_cast<rapidjson::SizeType>(end - at_ - 1), false);
        at_ = end + 1;
        return true;
    }

    bool ReadNumber() {
        // Nine digits fit an int, as 999999999 < 2147483647. A tenth would be the character at
        // `end`, which makes the number not plain.
        constexpr int MostDigits = 9;
        const bool negative = *at_ == '-';
        char *first = at_ + negative, *end = first;
        int number = 0;
        while (*end >= '0' && *end <= '9' && end - first < MostDigits) number = number * 10 + (*end++ - '0');
        // 007, 1.5 and 12 before a space all go to the library.
        const bool plain =
            end != first && (*first != '0' || end - first == 1) && (*end == ',' || *end == '}' || *end == ']');
        if (!plain || (negative && number == 0)) return ReadOther();
        at_ = end;
        return to_.Int(negative ? -number : number);
    }

    bool ReadOther() {
        // The library would report the empty rest as an empty document.
        if (!*at_) return Fail(rapidjson::kParseErrorValueInvalid);
        rapidjson::InsituStringStream stream(at_);
        // Without stopping after one value, the reader would take the comma or bracket that
        // follows for an error.
        constexpr unsigned OneValue = rapidjson::kParseInsituFlag | rapidjson::kParseStopWhenDoneFlag;
        rapidjson::ParseResult read = rapidjson::Reader().Parse<OneValue>(stream, to_);
        if (read.IsError()) {
            // The reader counts from `at_`, while `Fail` counts from the start of the text.
            at_ += read.Offset();
            return Fail(read.Code());
        }
        at_ += stream.Tell();
        return true;
    }

    char *start_, *at_;
    rapidjson::Document& to_;
    int room_;  // for deeper arrays and objects
    rapidjson::ParseResult result_;
};
}

// Belongs inside a `Document::Populate` callback, which moves the finished value off the
// document's stack. The text may be altered even when parsing fails.
rapidjson::ParseResult ParseInPlace(char* text, rapidjson::Document& to, int maxDepth) {
    return Parser(text, to, maxDepth).Parse();
}
