#pragma once

#include "engine/prelude.h"

/// Takes the player to where a task of some kind can be done.
class JumpTool {
public:
    /// The type code of the task's row.
    static void Jump(int type);
};
