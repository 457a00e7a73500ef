#pragma once

#include "engine/prelude.h"

/// Lines up the shown signs of buffs from right to left, with an end piece at the last.
class BattleBuffFit : public Component {
public:
    RefList<Widget> widgets = NewList();
    Ref<Node> rope;

    void Fit();
};
