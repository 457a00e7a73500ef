#include "engine/reflect/Cells.h"

void Cells::Cut(std::string_view line, char separator) {
    cells_.clear();
    for (size_t from = 0;;) {
        size_t end = line.find(separator, from);
        cells_.push_back(line.substr(from, end - from));
        if (end == std::string_view::npos) return;
        from = end + 1;
    }
}

void Cells::Parse(std::string_view cell, int32_t& field) {
    // Nearly all cells are plain digits.
    uint32_t number = 0;
    if (!cell.empty() && cell.size() < 10) {
        for (char c : cell) {
            if (c < '0' || c > '9') {
                field = Number::ParseInt(cell);
                return;
            }
            number = number * 10 + static_cast<uint32_t>(c - '0');
        }
        field = static_cast<int32_t>(number);
    } else {
        field = Number::ParseInt(cell);
    }
}

void Cells::ThrowMissing(int column) const {
    throw std::runtime_error("no column " + std::to_string(column) + " in a line of " + std::to_string(cells_.size()));
}
