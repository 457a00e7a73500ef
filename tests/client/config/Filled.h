#pragma once

#include "client/config/StaticPool.h"

/// A table with these lines below its header.
template <class Pool>
Ref<Pool> Filled(std::initializer_list<std::string> rows) {
    Ref<List<std::string>> lines = New<List<std::string>>(rows);
    lines->Insert(0, "header");
    Ref<Pool> pool = New<Pool>();
    pool->AddData(lines);
    return pool;
}

/// A line of so many columns: these ones, and "0" in all others.
inline std::string Line(int columns, const std::map<int, std::string>& cells) {
    std::string line;
    for (int i = 0; i < columns; ++i) line += (i ? "," : "") + (cells.count(i) ? cells.at(i) : "0");
    return line;
}
