#pragma once

#include "engine/prelude.h"

/// Shows a number with a picture for each digit.
class NumberEffect : public Component {
public:
    Ref<List<Ref<Sprite>>> nums = New<List<Ref<Sprite>>>();  // the first digit first; those below, without a list
    std::string spName = "cri_";                             // what the pictures' names begin with

    void Create(int value);
};
