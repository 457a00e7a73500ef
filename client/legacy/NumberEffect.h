#pragma once

#include "engine/prelude.h"

/// Shows a number with a picture for each digit.
class NumberEffect : public Component {
public:
    RefList<Sprite> nums = NewList();  // the first digit first
    std::string spName = "cri_";       // what the pictures' names begin with

    void Create(int value);
};
