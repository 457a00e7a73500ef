#pragma once

#include "engine/base/Number.h"

#include <string>
#include <string_view>
#include <vector>

/// One line of a config table, cut at its commas. The cells point into the line.
class Cells {
public:
    /// Cuts another line; the memory is used again.
    void Cut(std::string_view line, char separator = ',');

    int Count() const { return static_cast<int>(cells_.size()); }
    bool Has(int column) const { return column < Count(); }
    /// Throws for a column that the line does not have.
    std::string_view At(int column) const {
        if (column >= Count()) [[unlikely]] ThrowMissing(column);
        return cells_[column];
    }

    void Read(int column, int32_t& field) const;
    void Read(int column, int64_t& field) const { field = Number::ParseLong(At(column)); }
    void Read(int column, float& field) const { field = Number::ParseFloat(At(column)); }
    void Read(int column, double& field) const { field = Number::ParseDouble(At(column)); }
    void Read(int column, std::string& field) const { field = At(column); }

private:
    [[noreturn]] void ThrowMissing(int column) const;
    std::vector<std::string_view> cells_;
};
