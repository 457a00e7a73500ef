#pragma once

#include "client/model/UnlockTask.h"

class HeroVo;

/// Fills the slots from the first on; the rest keep theirs. There are never more than four.
void ReadAssistSlots(JsonReader& in, std::string_view key, Ref<List<int>>& slots);

/// The assists of one hero template: up to four heroes, who are then missing among the player's heroes.
class ZhuZhanVo : public Object {
public:
    KEY("a") int heroTemplateId = 0;
    KEY("b") int taskProgress = 0;  // slots that are open beyond the first
    KEY("c", ReadAssistSlots) Ref<List<int>> posHeroIndexs = New<List<int>>(std::initializer_list<int>{0, 0, 0, 0});
    KEY("d", Refill) RefList<HeroVo> heros = NewList();

    READS_KEYS void Update(Ref<Json> message);
    /// Slots count from 1.
    Ref<HeroVo> GetHeroVoByPos(int pos);
};

/// All assists, and the one task in the account that opens another slot.
class ZhuZhanModel : public Object {
public:
    ZhuZhanModel();

    KEY("task", ReadUnlockTask) Ref<Active7Vo> task;  // the same record for good
    KEY("id") int id = -1;                            // the hero template whose slot it opens; below 1 none
    KEY("zuzhanHeros", MergeBy(heroTemplateId, "a"))
    RefList<ZhuZhanVo> zuzhanHeros = NewList();

    /// Message 1113.
    READS_KEYS void Update(Ref<Json> message);
    Ref<ZhuZhanVo> GetZuZhan(int heroTemplateId);
    Ref<HeroVo> GetHeroVo(int index);
    RefList<HeroVo> GetHerosVo(int templateId);
};
