/*
 * Reads and writes fixed-width values at a byte offset inside a string that serves as the buffer.
 * The numeric pairs go through Put and Get, which check the range and then copy the raw bytes;
 * text goes through copyByte, which checks both buffers. Writing replaces bytes in place and never
 * grows the buffer, so the caller must size it first.
 */
#include "client/legacy/ByteCode.h"

#include <bit>
#include <cstring>

// The copies below take memory order as it is, so the lowest byte comes first only on a
// little-endian machine.
static_assert(std::endian::native == std::endian::little);

namespace {
void Check(size_t size, int index, size_t count) {
    // Subtracting after the bound test avoids the overflow that index + count could have: size 10,
    // index 8 and count 4 leave 2, which is below 4, and throw.
    if (index < 0 || static_cast<size_t>(index) > size || size - static_cast<size_t>(index) < count)
        throw std::out_of_range("byte " + std::to_string(index) + " of " + std::to_string(size));
}

template <class T>
void Put(std::string& bytes, T number, int index) {
    Check(bytes.size(), index, sizeof number);
    std::memcpy(bytes.data() + index, &number, sizeof number);
}
template <class T>
T Get(const std::string& bytes, int index) {
    T number;
    Check(bytes.size(), index, sizeof number);
    // A memcpy works at any offset, where reading through a cast pointer would need an aligned
    // one.
    std::memcpy(&number, bytes.data() + index, sizeof number);
    return number;
}
}

void ByteCode::putBoolean(std::string& b, bool val, int off) { Put<char>(b, val, off); }
bool ByteCode::getBoolean(std::string b, int off) { return Get<char>(b, off) != 0; }
// The cast keeps the low 16 bits, so 70000 is stored as 4464.
void ByteCode::putShort(std::string& b, int s, int index) { Put(b, static_cast<int16_t>(s), index); }
int ByteCode::getShort(std::string b, int index) { return Get<int16_t>(b, index); }
void ByteCode::putInt(std::string& bb, int x, int index) { Put(bb, x, index); }
int ByteCode::getInt(std::string bb, int index) { return Get<int>(bb, index); }
void ByteCode::putLong(std::string& bb, int64_t x, int index) { Put(bb, x, index); }
int64_t ByteCode::getLong(std::string bb, int index) { return Get<int64_t>(bb, index); }
void ByteCode::putChar(std::string& bb, int ch, int index) { Put(bb, static_cast<uint16_t>(ch), index); }
int ByteCode::getChar(std::string b, int index) { return Get<uint16_t>(b, index); }
void ByteCode::putFloat(std::string& bb, float x, int index) { Put(bb, x, index); }
float ByteCode::getFloat(std::string b, int index) { return Get<float>(b, index); }
void ByteCode::putDouble(std::string& bb, double x, int index) { Put(bb, x, index); }
double ByteCode::getDouble(std::string b, int index) { return Get<double>(b, index); }

void ByteCode::putString(std::string& bts, std::string s, int index) {
    copyByte(s, 0, bts, index, static_cast<int>(s.size()));
}
std::string ByteCode::getString(std::string bts) { return bts; }

void ByteCode::copyByte(std::string souce, int sIndex, std::string& target, int tIndex, int len) {
    if (len <= 0) return;
    Check(souce.size(), sIndex, static_cast<size_t>(len));
    Check(target.size(), tIndex, static_cast<size_t>(len));
    std::memcpy(target.data() + tIndex, souce.data() + sIndex, static_cast<size_t>(len));
}
