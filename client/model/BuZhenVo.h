#pragma once

#include "engine/prelude.h"

class AttributeVo;
class HeroVo;

/// A formation beside the main one.
class BuZhenSubVo : public Object {
public:
    KEY("id") int id = 0;
    KEY("poses") Ref<List<int>> poses = NewList();

    READS_KEYS void Update(Ref<Json> message);
};

/// The player's formations: who stands in which slot, by hero index, 0 for nobody.
class BuZhenVo : public Object {
public:
    static constexpr int ALL = -1;  // instead of a formation's id: everybody who stands in any

    Ref<List<int>> poses = New<List<int>>(std::initializer_list<int>{0, 0, 0, 0, 0, 0});  // the main one
    RefList<BuZhenSubVo> buzhens = NewList();
    Ref<List<int>> allIndex = NewList();
    int zhanli = 0;  // of the main formation

    /// Message 1047.
    void Update(Ref<Json> message);
    /// The model's own list. An unknown formation counts as the main one.
    Ref<List<int>> GetZhenRong(int id);
    /// -1 when the hero does not stand there.
    int GetHeroPos(int heroIndex, int sysId);
    int GetHeroNum();
    bool HadTemplateHero(int heroTemplateId, int sysId);
    int GetZhanLi();
    /// Adds the main formation's power up anew and shows the player what it gained.
    void UpDateZhanLi();

private:
    static RefList<AttributeVo> GainsOf(Ref<HeroVo> hero);
    static void ShowGain(int gain, int gainHero, RefList<AttributeVo> gains);
};
