#include "engine/reflect/Cells.h"

#include <bit>
#include <cstring>

/// Cells are short, so the separators are looked for in eight bytes at a time.
void Cells::Cut(std::string_view line, char separator) {
    static_assert(std::endian::native == std::endian::little);
    constexpr uint64_t ones = 0x0101010101010101, low = 0x7f * ones;
    const uint64_t wanted = ones * static_cast<unsigned char>(separator);
    const char *cell = line.data(), *at = cell, *end = at + line.size();
    if (cells_.size() <= line.size()) cells_.resize(line.size() + 1);  // there are never more
    std::string_view* next = cells_.data();
    auto endCell = [&](const char* stop) {
        *next++ = std::string_view(cell, static_cast<size_t>(stop - cell));
        cell = stop + 1;
    };
    for (; end - at >= 8; at += 8) {
        uint64_t bytes;
        std::memcpy(&bytes, at, 8);
        bytes ^= wanted;
        // The high bit of each byte that is zero now.
        uint64_t found = ~(((bytes & low) + low) | bytes | low);
        for (; found; found &= found - 1) endCell(at + std::countr_zero(found) / 8);
    }
    for (; at < end; ++at)
        if (*at == separator) endCell(at);
    endCell(end);
    count_ = static_cast<size_t>(next - cells_.data());
}

void Cells::Add(std::string_view cell) {
    cells_.resize(++count_);
    cells_.back() = cell;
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
    throw std::runtime_error("no column " + std::to_string(column) + " in a line of " + std::to_string(count_));
}
