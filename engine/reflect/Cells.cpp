/*
 * Splits a table line into views without copying text.
 */
#include "engine/reflect/Cells.h"

void Cells::Cut(std::string_view line, char separator) {
    cells_.clear();
    for (size_t end; (end = line.find(separator)) != line.npos; line.remove_prefix(end + 1))
        cells_.push_back(line.substr(0, end));
    // The rest counts even when empty: "a,," gives three cells, an empty line one.
    cells_.push_back(line);
}

void Cells::ThrowMissing(int column) const {
    throw std::runtime_error("no column " + std::to_string(column) + " in a line of " + std::to_string(Count()));
}
