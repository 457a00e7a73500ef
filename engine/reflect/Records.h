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

/// Reads the columns of a table's line into the row; a row class may read none.
template <class T>
void ReadColumns(T* row, const Cells& cells) {
    if (auto read = TypeOf<T>().Table()->readColumns) read(*row, cells);
}

/// Writes the fields of a request's classes as its keys, the base's first.
void WriteKeys(const Object& request, const Ref<Json>& json);
