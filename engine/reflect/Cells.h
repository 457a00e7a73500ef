#pragma once

#include "engine/base/Number.h"

#include <string>
#include <string_view>
#include <vector>

/// One line of a config table, split at its commas. The cells point into the line.
class Cells {
public:
    /// Splits another line, reusing the buffer.
    void Cut(std::string_view line, char separator = ',');

    /// Takes one more cell as it is; its text must outlive the reading.
    void Add(std::string_view cell) { cells_.push_back(cell); }

    int Count() const { return static_cast<int>(cells_.size()); }
    bool Has(int column) const { return column < Count(); }
    /// Throws for a column that the line does not have.
    std::string_view At(int column) const {
        if (column >= Count()) ThrowMissing(column);
        return cells_[column];
    }

    template <class T>
    void Read(int column, T& field) const {
        Parse(At(column), field);
    }

    /// A cell, or a piece of one, as the field's type; throws for a text that is no number.
    static void Parse(std::string_view text, int32_t& field) { field = Number::ParseInt(text); }
    static void Parse(std::string_view text, int64_t& field) { field = Number::ParseLong(text); }
    static void Parse(std::string_view text, float& field) { field = Number::ParseFloat(text); }
    static void Parse(std::string_view text, double& field) { field = Number::ParseDouble(text); }
    static void Parse(std::string_view text, std::string& field) {
        field = std::string(text);  // assigning would round the capacity up
    }

private:
    [[noreturn]] void ThrowMissing(int column) const;
    std::vector<std::string_view> cells_;
};
