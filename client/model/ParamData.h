#pragma once

#include "engine/prelude.h"

/// Numbers that a panel leaves for the hero picker which it opens, to find its place again when the hero comes.
class ParamData : public Object {
public:
    int param1 = 0;
    int param2 = 0;
    int param3 = 0;
    int param4 = 0;
};
