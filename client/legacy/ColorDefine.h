#pragma once

#include "engine/prelude.h"

/// Colours that many screens share, as 24-bit numbers with red in the high byte.
class ColorDefine {
public:
    static constexpr int RED = 0xFF3030;
    static constexpr int WHITE = 0xFFFFFF;
    static constexpr int BLACK = 0;
    static constexpr int GREY = 0x939393;

    /// By quality, 0 to 7.
    static Ref<List<Color>> colors;
};
