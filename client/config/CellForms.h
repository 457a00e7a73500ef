#pragma once

#include "engine/prelude.h"
#include "engine/reflect/Cells.h"

class AttributeVo;
class SkillAttributeVo;
class SkillEffectVo;
class StaticAttributeListVo;
class StaticEnemyConfigVo;

/// How a cell of a config table holds more than one plain number or text: forms for the COLUMN marks of rows.
/// A piece that is missing or no number throws, and the line gives no row.
namespace Cell {

/// A flag, set by exactly this text: `COLUMN(12, Cell::Is{"TRUE"}) bool skipSend = false;`
struct Is {
    std::string_view text;
    void operator()(const Cells& in, int column, bool& field) const { field = in.At(column) == text; }
};
/// A flag, set by every text but this one.
struct IsNot {
    std::string_view text;
    void operator()(const Cells& in, int column, bool& field) const { field = in.At(column) != text; }
};
/// A flag, set by the number 1 in any spelling.
void IsOne(const Cells& in, int column, bool& field);

/// A whole number that the file writes as a decimal one; it is cut toward zero.
void Cut(const Cells& in, int column, int& field);
void Cut(const Cells& in, int column, int64_t& field);

/// One of the pieces between the separators; throws when there are fewer.
std::string_view PieceOf(std::string_view text, int index, char separator = '|');

/// One field of a cell that holds several: `COLUMN(2, Cell::Part{0}) int param1; COLUMN(2, Cell::Part{1}) int num;`
struct Part {
    int index;
    char separator = '|';
    template <class T>
    void operator()(const Cells& in, int column, T& field) const {
        Cells::Parse(PieceOf(in.At(column), index, separator), field);
    }
};

/// The same for a part that a cell may leave out; the field then keeps its value.
struct PartOrNone {
    int index;
    char separator = '|';
    template <class T>
    void operator()(const Cells& in, int column, T& field) const {
        std::string_view cell = in.At(column);
        if (std::count(cell.begin(), cell.end(), separator) >= index)
            Cells::Parse(PieceOf(cell, index, separator), field);
    }
};

/// A number that the cell may leave out; the field then keeps its value.
void UnlessEmpty(const Cells& in, int column, int& field);

/// Calls `take(piece)` for each piece between the separators, the empty ones too.
template <class F>
void ForPieces(std::string_view text, char separator, F take) {
    for (size_t from = 0;;) {
        size_t end = text.find(separator, from);
        take(text.substr(from, end - from));
        if (end == std::string_view::npos) return;
        from = end + 1;
    }
}

/// A list with room for the pieces of a text and no more: tables hold thousands of them.
template <class T>
Ref<List<T>> ListFor(std::string_view text, char separator) {
    Ref<List<T>> list = NewList();
    list->Reserve(1 + static_cast<int>(std::count(text.begin(), text.end(), separator)));
    return list;
}

enum class Empty { Keep, Skip };

/// A list of numbers or texts: `COLUMN(3, Cell::Items{'#'}) Ref<List<int>> taskIds;`, with `Cell::Empty::Skip`
/// behind the separator where empty pieces don't count. It is always a list, maybe an empty one.
struct Items {
    char separator;
    Empty empty = Empty::Keep;
    template <class T>
    void operator()(const Cells& in, int column, Ref<List<T>>& field) const {
        Ref<List<T>> list = ListFor<T>(in.At(column), separator);
        ForPieces(in.At(column), separator, [&](std::string_view piece) {
            if (piece.empty() && empty == Empty::Skip) return;
            T item{};
            Cells::Parse(piece, item);
            list->Add(std::move(item));
        });
        field = list;
    }
};

/// Puts the characters back that a table cannot hold. `marks` lists what the text may contain: "," (written as a
/// backslash and "，"), "\"" (a backslash and “ or ”), "n" (a line break, written as a backslash and n), "." (a
/// backslash and a dot) and "$" (a line break, written as just that).
std::string Unescape(std::string_view text, std::string_view marks);

/// A text with such marks: `COLUMN(13, Cell::Escaped{",\""}) std::string desc;`
struct Escaped {
    std::string_view marks;
    void operator()(const Cells& in, int column, std::string& field) const { field = Unescape(in.At(column), marks); }
};

/// A list of such texts: `COLUMN(1, Cell::EscapedItems{'#', ",\""}) Ref<List<std::string>> dialog;`. An empty cell
/// has none, or with `emptyIsItem` one empty text.
struct EscapedItems {
    char separator;
    std::string_view marks;
    bool emptyIsItem = false;
    void operator()(const Cells& in, int column, Ref<List<std::string>>& field) const;
};

/// Attributes as "kind|amount#kind|amount"; none for "0|0" and "0#0". Always a list.
void Attributes(const Cells& in, int column, RefList<AttributeVo>& field);
/// The same without that rule; empty entries don't count.
void AllAttributes(const Cells& in, int column, RefList<AttributeVo>& field);
/// A single "kind|amount".
void Attribute(const Cells& in, int column, Ref<AttributeVo>& field);
/// One attribute from the texts of its kind and its amount.
Ref<AttributeVo> AttributeOf(std::string_view kind, std::string_view amount);

/// "kind|start|growth#..."; none when the first entry is "0|0". Always a list.
void SkillAttributes(const Cells& in, int column, RefList<SkillAttributeVo>& field);
/// A single "kind|start|growth".
void SkillAttribute(const Cells& in, int column, Ref<SkillAttributeVo>& field);
/// "kind|value|value#..."; none when the first entry is "0|0". Always a list.
void SkillEffects(const Cells& in, int column, RefList<SkillEffectVo>& field);

/// "kind|value#kind|value" as the record of such lists.
void AttributeList(const Cells& in, int column, Ref<StaticAttributeListVo>& field);

/// Six cells from this column on, one for each place of an enemy formation. An empty place leaves a gap.
void EnemySlots(const Cells& in, int column, RefList<StaticEnemyConfigVo>& field);
/// The same six cells without the gaps.
void Enemies(const Cells& in, int column, RefList<StaticEnemyConfigVo>& field);

}
