#pragma once

#include "engine/prelude.h"

/// Small helpers that scripts use.
class PublicTool {
public:
    /// Whether any character lies outside of ASCII.
    static bool IsChina(std::string CString);
    /// 2 for each such character, 1 for the others.
    static int StringByteLength(std::string CString);
    /// "1.2万", "2.3亿"; digits are cut, not rounded.
    static std::string NumToString(int num);
};
