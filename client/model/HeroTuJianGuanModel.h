#pragma once

#include "engine/prelude.h"

/// One collection hall and the heroes in its seats.
class HeroTuJianVo : public Object {
public:
    KEY("a") int id = 0;
    KEY("b") int caoNum = 3;
    // By hero index; 0 is an empty seat.
    KEY("c") int heroIndex1 = 0;
    KEY("d") int heroIndex2 = 0;
    KEY("e") int heroIndex3 = 0;
    KEY("f") int heroIndex4 = 0;
    KEY("g") int heroIndex5 = 0;
    KEY("h") int heroIndex6 = 0;

    READS_KEYS void Update(Ref<Json> message);
    bool HadHero(int heroIndex);
};

/// The collection halls. Who sits in one is not free for anything else.
class HeroTuJianGuanModel : public Object {
public:
    KEY("tujians", MergeBy(id, "a")) RefList<HeroTuJianVo> cells = NewList();

    /// Message 1073.
    void Update(Ref<Json> message);
    Ref<HeroTuJianVo> GetHeroTuJianVo(int id);
    /// An empty hall of six seats when the server did not name it yet.
    Ref<HeroTuJianVo> GetHeroTuJian(int id);
    bool HadHero(int heroIndex);
};
