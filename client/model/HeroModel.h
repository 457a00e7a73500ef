#pragma once

#include "engine/prelude.h"

class HeroVo;

/// The player's heroes.
class HeroModel : public Object {
public:
    Ref<List<Ref<HeroVo>>> cells = New<List<Ref<HeroVo>>>();

    // Those that stand in no formation and sit in no collection hall; the second without the locked ones.
    Ref<List<Ref<HeroVo>>> noShangZhenHero = New<List<Ref<HeroVo>>>();
    Ref<List<Ref<HeroVo>>> noShangZhenHeroNoLock = New<List<Ref<HeroVo>>>();
    bool updateNoShangZhen = true;  // the two are out of date

    bool bl = false;  // who comes from now on is marked as new

    /// Message 1025: changes and adds heroes, never removes one.
    void UpdateHero(Ref<Json> message);
    /// Message 1053: removes heroes.
    void LianHuaHero(Ref<Json> message);

    Ref<HeroVo> GetHero(int index);
    Ref<List<Ref<HeroVo>>> GetHeroByTemplateId(int templateId);
    bool HaveHero(int templateId);
    Ref<HeroVo> GetMainRole();
    Ref<HeroVo> GetEquipSaveHero(int pageIndex);
    void SetAllOld();
    /// Heroes that are free for a formation, or for anything when `sysId` is -1, in a new list. Those in the
    /// collection hall never are, whatever `notujianGuan` says.
    Ref<List<Ref<HeroVo>>> GetNoShangZhenHero(bool notujianGuan, bool ifCheckLock, int sysId);

private:
    void TellLevelUp(Ref<List<Ref<HeroVo>>> risen);
    bool IsFree(Ref<HeroVo> hero, int sysId);
};
