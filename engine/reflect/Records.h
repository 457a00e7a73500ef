#pragma once

#include "engine/base/Json.h"
#include "engine/reflect/Cells.h"
#include "engine/reflect/Marks.h"

/// Records are read by what their headers say; see `Marks.h`. Each works on the class that is named at
/// the call, without its bases: a derived record calls its base's `Update` first.

/// Reads the keys of a message into the record, in order. The first bad one throws, and what was read
/// before it stays.
template <class T>
void ReadKeys(T* record, const Ref<Json>& json, int message = 0) {
    JsonReader reader(json);
    TypeOf<T>().Table()->readKeys(*record, reader, message);
}

namespace detail {
using ReadMore = void (*)(Object& row, const Cells& cells);
Ref<Object> ReadRow(const Type& type, const Cells& cells, ReadMore readMore);
/// The constructor from cells as scripts call it; without a list every field keeps its default.
Ref<Object> ReadRow(const Type& type, const Ref<List<std::string>>& texts);
}

/// Constructs a row from the cells of one line: the columns that its header tells, what its method `AfterRead()`
/// makes of them, and what `readMore` adds. A script that extends the constructor runs after all that. Throws for a
/// line that lacks a column or holds a bad number.
template <class Row>
Ref<Row> ReadRow(const Cells& cells, detail::ReadMore readMore = nullptr) {
    return Ref<Row>::Known(detail::ReadRow(TypeOf<Row>(), cells, readMore).Raw());
}

/// Writes the fields of a request's classes as its keys, the base's first.
void WriteKeys(const Object& request, const Ref<Json>& json);
