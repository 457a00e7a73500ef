#pragma once

#include "engine/prelude.h"

class BattleModel;

/// What all replays of battles share.
// TODO: replay a battle log: fighters, rounds, skills and the end.
class TEMPLATE("UI/BattlePanel/BattlePanel") BattlePanel : public Component {
public:
    void SetRanderQ(Ref<Node> parentTs);
    void SetBattleModel(Ref<BattleModel> battle);

    /// The speed of every replay. What is set is the level that the player chose; one is added to it.
    PROPERTY static float timeScale();
    static void timeScale(float level);

private:
    static float speed;
};
