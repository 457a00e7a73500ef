#pragma once

#include "engine/prelude.h"

/// "3/10".
std::string OutOf(int64_t part, int64_t whole);
