#pragma once

#include "engine/prelude.h"

/// What all replays of battles share.
// TODO: replay a battle log: fighters, rounds, skills and the end.
class BattlePanel : public Component {
public:
    /// The speed of every replay. What is set is the level that the player chose; one is added to it.
    PROPERTY static float timeScale();
    static void timeScale(float level);

private:
    static float speed;
};
