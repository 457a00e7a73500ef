/*
 * Holds the achievements with their progress and claims; GetActive goes through the list by id and
 * gives none for an id that is not there.
 */
#pragma once

#include "engine/prelude.h"

/// One achievement's progress.
class ChengJiuVo : public Object {
public:
    KEY("id") int id = 0;
    KEY("num") int num = 0;
    KEY("param") int param = 0;
    KEY("hadGetReward") bool hadGetReward = false;

    void Update(Ref<Json> message);
};

/// The player's achievements.
class ChengJiuModel : public Object {
public:
    KEY("als") RefList<ChengJiuVo> cells = NewList();

    /// Message 1085.
    READS_KEYS void Update(Ref<Json> message);
    Ref<ChengJiuVo> GetActive(int id);
};
