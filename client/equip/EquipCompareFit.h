#pragma once

#include "engine/prelude.h"

/// Lets two cards of equipment stand side by side in frames of one height, their upper edges level.
class EquipCompareFit : public Component {
public:
    Ref<Widget> parentWidget1;  // a frame
    Ref<Widget> childWidget1;   // its card
    Ref<Widget> parentWidget2;
    Ref<Widget> childWidget2;

    void Fit();
};
