#pragma once

#include "engine/prelude.h"

class HeroVo;

/// What a hero is wanted for.
enum class HeroUse : int {
    Fight,  // in a war or on an expedition
    Explore,
    SitInHall,
    Assist,
    RaiseLevel,  // of another, who is fed with him
    GiveUp,      // for another's stars or grade, or for bond points
};

/// The player's heroes.
class HeroModel : public Object {
public:
    RefList<HeroVo> cells = NewList();

    // Those that stand in no formation and sit in no collection hall; the second without the locked ones.
    RefList<HeroVo> noShangZhenHero = NewList();
    RefList<HeroVo> noShangZhenHeroNoLock = NewList();
    bool updateNoShangZhen = true;  // the two are out of date

    bool bl = false;  // who comes from now on is marked as new

    /// Message 1025: changes and adds heroes, never removes one.
    void UpdateHero(Ref<Json> message);
    /// Message 1053: removes heroes.
    void LianHuaHero(Ref<Json> message);

    Ref<HeroVo> GetHero(int index);
    RefList<HeroVo> GetHeroByTemplateId(int templateId);
    bool HaveHero(int templateId);
    Ref<HeroVo> GetMainRole();
    Ref<HeroVo> GetEquipSaveHero(int pageIndex);
    void SetAllOld();
    /// Heroes that are free for a formation, or for anything when `sysId` is -1, in a new list. Those in the
    /// collection hall never are, whatever `notujianGuan` says.
    RefList<HeroVo> GetNoShangZhenHero(bool notujianGuan, bool ifCheckLock, int sysId);

    /// What lists offer and red dots point at.
    bool IsFree(Ref<HeroVo> hero, HeroUse use);
    /// In a new list.
    RefList<HeroVo> GetFreeHeroes(HeroUse use);

private:
    void TellLevelUp(RefList<HeroVo> risen);
};
