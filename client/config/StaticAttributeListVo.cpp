/*
 * Parses attribute text into objects by cutting the list into entries and each entry into a kind
 * and a value.
 */
#include "client/config/StaticAttributeListVo.h"

#include "client/config/CellForms.h"

StaticAttributeVo::StaticAttributeVo(std::string text)
    : type(Number::ParseInt(Cell::PieceOf(text, 0))), value(Number::ParseInt(Cell::PieceOf(text, 1))) {}

StaticAttributeListVo::StaticAttributeListVo(std::string text) {
    // "1|50#2|30" gives two entries, kind 1 with value 50 and kind 2 with value 30.
    Cell::ForPieces(text, '#', [&](std::string_view entry) { list->Add(New<StaticAttributeVo>(std::string(entry))); });
}
