/*
 * Turns the text of table cells into flags, numbers, lists and records. A cell is usually cut
 * twice, at '#' into entries and at '|' into fields, by way of Cell::ForPieces and Cell::PieceOf.
 * The list forms build a new list and assign it to the field last or start from a fresh one, so
 * rows do not share lists. They differ in how they treat empty cells and the "0|0" placeholder, so
 * one cannot simply replace another.
 */
#include "client/config/CellForms.h"

#include "client/config/SkillAttributeVo.h"
#include "client/config/SkillEffectVo.h"
#include "client/config/StaticAttributeListVo.h"
#include "client/config/StaticEnemyConfigVo.h"
#include "client/model/AttributeVo.h"

namespace {
/// Makes a record from the texts of its fields.
template <class T>
Ref<T> RecordOf(std::string_view entry) {
    // Empty fields are kept, since the record gets its values by position.
    Ref<List<std::string>> fields = NewList();
    Cell::ForPieces(entry, '|', [&](std::string_view field) { fields->Add(std::string(field)); });
    return New<T>(fields);
}

template <class T>
RefList<T> Records(std::string_view cell) {
    // A leading "0|0" entry discards the whole cell, so "0|0#5|1" gives an empty list too.
    if (cell == "0|0" || cell.starts_with("0|0#")) return New<List<Ref<T>>>();
    RefList<T> records = Cell::ListFor<Ref<T>>(cell, '#');
    Cell::ForPieces(cell, '#', [&](std::string_view entry) {
        if (!entry.empty()) records->Add(RecordOf<T>(entry));
    });
    return records;
}

/// Takes plain digits and the separator behind them from the front of a text; false for any other number.
bool TakeDigits(std::string_view& text, int& number) {
    // Nine digits reach 999999999 at most, which fits a 32-bit int; a tenth could overflow. Longer
    // numbers are refused here and left to the general parser.
    constexpr size_t mostDigits = 9;
    size_t length = 0;
    int value = 0;
    for (; length < text.size() && text[length] >= '0' && text[length] <= '9'; ++length) {
        if (length == mostDigits) return false;
        value = value * 10 + (text[length] - '0');
    }
    // Signs, decimals and blanks end up here, as does an empty text. Neither argument has been
    // changed at this point.
    if (length == 0 || (length < text.size() && text[length] != '|')) return false;
    // The separator is dropped along with the digits, except at the end of the text, where there
    // is none. "12|30" gives 12 and leaves "30"; the next call gives 30 and leaves nothing.
    text.remove_prefix(std::min(length + 1, text.size()));
    number = value;
    return true;
}

/// The enemy of one cell, or none. Tables hold them by the ten thousand.
Ref<StaticEnemyConfigVo> EnemyAt(const Cells& in, int column, int pos) {
    std::string_view cell = in.At(column);
    if (cell == "0|0" || cell == "0|0|0") return nullptr;
    Ref<StaticEnemyConfigVo> enemy = New<StaticEnemyConfigVo>();
    StaticEnemyConfigVo& fields = *enemy;
    fields.pos = pos;
    std::string_view rest = cell;
    // The quick path for plain numbers. If either one fails, the parser below reads both again
    // from the untouched cell, overwriting what the first call may have stored. A cell of just
    // "12" fails on the second number, and PieceOf then throws for the missing piece.
    if (TakeDigits(rest, fields.enemyHeroId) && TakeDigits(rest, fields.enemyLevel)) return enemy;
    Cells::Parse(Cell::PieceOf(cell, 0), fields.enemyHeroId);
    Cells::Parse(Cell::PieceOf(cell, 1), fields.enemyLevel);
    return enemy;
}
}

namespace Cell {

void IsOne(const Cells& in, int column, bool& field) {
    int number = 0;
    in.Read(column, number);
    field = number == 1;
}

void UnlessEmpty(const Cells& in, int column, int& field) {
    if (!in.At(column).empty()) in.Read(column, field);
}

void Cut(const Cells& in, int column, int& field) { field = Number::ToInt(Number::ParseFloat(in.At(column))); }

void Cut(const Cells& in, int column, int64_t& field) { field = Number::ToLong(Number::ParseFloat(in.At(column))); }

// Skips one separator for each index step and returns what stands before the next, or the rest of
// the text. For "5|20|3", index 1 gives "20". Index 0 does not throw, even for an empty text. The
// result is a view into the caller's text and must not outlive it.
std::string_view PieceOf(std::string_view text, int index, char separator) {
    std::string_view rest = text;
    for (int i = 0; i < index; ++i) {
        size_t end = rest.find(separator);
        if (end == std::string_view::npos)
            throw std::runtime_error("no part " + std::to_string(index) + " in \"" + std::string(text) + "\"");
        rest.remove_prefix(end + 1);
    }
    return rest.substr(0, rest.find(separator));
}

std::string Unescape(std::string_view text, std::string_view marks) {
    struct Escape {
        char mark;
        std::string_view written, meant;
    };
    static constexpr Escape escapes[] = {
        {',', "\\，", ","}, {'"', "\\“", "\""}, {'"', "\\”", "\""},
        {'n', "\\n", "\n"}, {'.', "\\.", "."},  {'$', "$", "\n"},
    };
    // Every escape begins with one of these two characters, so a text without them is copied as it
    // is.
    if (text.find_first_of("\\$") == std::string_view::npos) return std::string(text);
    std::string plain;
    plain.reserve(text.size());
    for (;;) {
        size_t at = text.find_first_of("\\$");
        plain += text.substr(0, at);
        if (at == std::string_view::npos) return plain;
        text.remove_prefix(at);
        // The default is to copy the single character unchanged. That keeps a backslash or "$"
        // which is not listed in marks, and it makes each round consume at least one byte, so the
        // loop ends.
        std::string_view written = text.substr(0, 1), meant = written;
        for (const Escape& escape : escapes) {
            if (marks.find(escape.mark) == std::string_view::npos || !text.starts_with(escape.written)) continue;
            written = escape.written;
            meant = escape.meant;
        }
        plain += meant;
        // Lengths are in bytes: the full-width characters in the table take several, and all of
        // them must go.
        text.remove_prefix(written.size());
    }
}

void EscapedItems::operator()(const Cells& in, int column, Ref<List<std::string>>& field) const {
    field = New<List<std::string>>();
    std::string_view cell = in.At(column);
    // An empty cell needs its own case, because ForPieces would hand over one empty piece and add
    // an item regardless of emptyIsItem.
    if (!cell.empty()) ForPieces(cell, separator, [&](std::string_view text) { field->Add(Unescape(text, marks)); });
    else if (emptyIsItem) field->Add("");
}

void Attributes(const Cells& in, int column, RefList<AttributeVo>& field) {
    RefList<AttributeVo> attributes = ListFor<Ref<AttributeVo>>(in.At(column), '#');
    std::string_view cell = in.At(column);
    // The whole cell is compared, not just its first entry: "0|0#5|1" gives two attributes here,
    // unlike in Records. An empty cell is passed on as one empty entry, for which PieceOf throws.
    if (cell != "0|0" && cell != "0#0")
        ForPieces(cell, '#',
                  [&](std::string_view entry) { attributes->Add(AttributeOf(PieceOf(entry, 0), PieceOf(entry, 1))); });
    field = attributes;
}

void AllAttributes(const Cells& in, int column, RefList<AttributeVo>& field) {
    RefList<AttributeVo> attributes = ListFor<Ref<AttributeVo>>(in.At(column), '#');
    ForPieces(in.At(column), '#', [&](std::string_view entry) {
        // This check makes an empty cell an empty list and tolerates a trailing '#'. A "0|0" entry
        // becomes an attribute like the others.
        if (!entry.empty()) attributes->Add(AttributeOf(PieceOf(entry, 0), PieceOf(entry, 1)));
    });
    field = attributes;
}

void Attribute(const Cells& in, int column, Ref<AttributeVo>& field) {
    field = AttributeOf(PieceOf(in.At(column), 0), PieceOf(in.At(column), 1));
}

Ref<AttributeVo> AttributeOf(std::string_view kind, std::string_view amount) {
    Ref<AttributeVo> attribute = New<AttributeVo>();
    attribute->ParseValue(Number::ParseInt(kind), Number::ParseFloat(amount));
    return attribute;
}

void SkillAttributes(const Cells& in, int column, RefList<SkillAttributeVo>& field) {
    field = Records<SkillAttributeVo>(in.At(column));
}

void SkillAttribute(const Cells& in, int column, Ref<SkillAttributeVo>& field) {
    // No placeholder rule applies to a single record: "0|0" is handed to it as two fields.
    field = RecordOf<SkillAttributeVo>(in.At(column));
}

void SkillEffects(const Cells& in, int column, RefList<SkillEffectVo>& field) {
    field = Records<SkillEffectVo>(in.At(column));
}

void AttributeList(const Cells& in, int column, Ref<StaticAttributeListVo>& field) {
    field = New<StaticAttributeListVo>(std::string(in.At(column)));
}

void EnemySlots(const Cells& in, int column, RefList<StaticEnemyConfigVo>& field) {
    RefList<StaticEnemyConfigVo> slots = NewList();
    slots->Reserve(6);
    // Empty places are added as null, so the list has six entries and the index equals the place.
    // Users must check each entry.
    for (int pos = 0; pos < 6; ++pos) slots->Add(EnemyAt(in, column + pos, pos));
    field = slots;
}

void Enemies(const Cells& in, int column, RefList<StaticEnemyConfigVo>& field) {
    RefList<StaticEnemyConfigVo> enemies = NewList();
    for (int pos = 0; pos < 6; ++pos)
        if (Ref<StaticEnemyConfigVo> enemy = EnemyAt(in, column + pos, pos)) enemies->Add(enemy);
    field = enemies;
}

}
