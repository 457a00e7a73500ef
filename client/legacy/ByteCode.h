/*
 * Declares static readers and writers for values inside a byte buffer. Writers take the buffer by
 * reference and change it; readers work on a copy. Offsets count bytes, and the caller advances
 * them by the width written: 1 for a boolean, 2 for a short or char, 4 for an int or float, 8 for
 * a long or double.
 */
#pragma once

#include "engine/prelude.h"

/// Numbers as bytes, the lowest first. Byte arrays are texts; what lies outside of one throws.
class ByteCode : public Object {
public:
    static void putBoolean(std::string& b, bool val, int off);
    static bool getBoolean(std::string b, int off);
    static void putShort(std::string& b, int s, int index);
    static int getShort(std::string b, int index);
    static void putInt(std::string& bb, int x, int index);
    static int getInt(std::string bb, int index);
    static void putLong(std::string& bb, int64_t x, int index);
    static int64_t getLong(std::string bb, int index);
    /// One UTF-16 unit.
    static void putChar(std::string& bb, int ch, int index);
    // Comes back unsigned, 0 to 65535, unlike getShort.
    static int getChar(std::string b, int index);
    static void putFloat(std::string& bb, float x, int index);
    static float getFloat(std::string b, int index);
    static void putDouble(std::string& bb, double x, int index);
    static double getDouble(std::string b, int index);
    static void putString(std::string& bts, std::string s, int index);
    static std::string getString(std::string bts);
    static void copyByte(std::string souce, int sIndex, std::string& target, int tIndex, int len);
};
