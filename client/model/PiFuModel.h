#pragma once

#include "engine/prelude.h"

/// The skins that the player owns for one hero template.
class PiFuVo : public Object {
public:
    KEY("a") int heroId = 0;
    KEY("b") Ref<List<int>> pifus = NewList();

    READS_KEYS void Update(Ref<Json> message);
};

/// The player's skins.
class PiFuModel : public Object {
public:
    KEY("pifus", MergeBy(heroId, "a")) RefList<PiFuVo> pifus = NewList();

    /// Message 1098.
    READS_KEYS void Update(Ref<Json> message);
    Ref<PiFuVo> GetPiFu(int heroId);
    bool OwnedPiFu(int heroId, int skinId);
};
