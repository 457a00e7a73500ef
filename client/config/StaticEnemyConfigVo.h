#pragma once

#include "engine/prelude.h"

/// One enemy of a stage, a dungeon level or a tower floor.
class StaticEnemyConfigVo : public Object {
public:
    int enemyHeroId = 0;
    int enemyLevel = 0;
    int pos = 0;  // the place in the formation, 0 to 5
};
