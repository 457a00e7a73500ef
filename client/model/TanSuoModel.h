#pragma once

#include "engine/prelude.h"

/// One slot of the exploration.
class TanSuoVo : public Object {
public:
    KEY("a") int id = 0;             // 1 to 3
    KEY("b") int64_t startTime = 0;  // 0 while nobody explores
    KEY("c") int zhanli = 0;
    KEY("d") Ref<List<int>> heroIndexs = NewList();

    READS_KEYS void Update(Ref<Json> message);
    /// Passing this stage unlocks the slot.
    static int Gate(int slot);
    /// For the red dot. After a rebirth the stage has to be reached again.
    bool ifOpen();
};

/// Heroes who are away exploring.
class TanSuoModel : public Object {
public:
    // Of the exploration that was just claimed.
    KEY("reward") std::string reward;  // the result panel empties it
    KEY("exp") int exp = 0;            // for each hero
    KEY("als", MergeBy(id, "a")) RefList<TanSuoVo> cells = NewList();
    KEY("heroIndexs") Ref<List<int>> heroIndexs = NewList();
    int64_t lastTanSuoTime = 0;  // when the exploration that the player claimed last began

    READS_KEYS void Update(Ref<Json> message);
    Ref<TanSuoVo> GetVo(int id);
    bool HaveHero(int index);
};
