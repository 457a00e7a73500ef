#pragma once

#include "engine/prelude.h"

/// The wish event: the player recruits for one of three heroes.
class XinYuanModel : public Object {
public:
    KEY("a") int64_t startTime = 0;
    KEY("b") int64_t endTime = 0;
    KEY("c") int heroId = 0;  // the hero template wished for
    KEY("d") int xinyuanGroupId = 0;
    KEY("e") int xuejingChouQuTime = 0;  // paid with crystals
    KEY("f") bool ifFree = false;
    KEY("g") int chouQuShiBai = 0;       // draws without the wished hero
    Ref<List<int>> heroIds = NewList();  // the three on offer

    /// Message 3005.
    void Update(Ref<Json> message);
    bool IFHeroIdNatural();
    bool IfShowXinYuanHuoDong();
    /// Starts the next gift pack of the event.
    void ChuFaXinYuanLiBao();
};
