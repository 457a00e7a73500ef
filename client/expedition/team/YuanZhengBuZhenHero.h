#pragma once

#include "client/battle/formation/FormationPlace.h"
#include "client/battle/formation/FormationPlate.h"

class HeroVo;
class StaticHeroVo;

/// A place of the expedition's formation; a tap frees it.
class TEMPLATE("UI/YuanZhengPanel/YuanZhengBuZhenPanel/YuanZhengBuZhenHero") YuanZhengBuZhenHero
    : public FormationPlace {
public:
    int lastHeroId = -1;

    void Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row);

    void OnClick() override;
};

/// The plate below a place: who stands there, and how much life he has left.
class TEMPLATE("UI/YuanZhengPanel/YuanZhengBuZhenPanel/YuanZhengBuZhenHeroInfo") YuanZhengBuZhenHeroInfo
    : public FormationPlate {
public:
    CHILD Ref<Sprite> imgHp;

    void Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row);
    /// The hearts of a hero's assists, and his life `gap` below them; without assists the bar stands at `plainY`.
    static void ShowAssistsAndLife(Ref<HeroVo> hero, Ref<Node> group, RefList<Sprite> hearts, Ref<Sprite> life,
                                   float gap, float plainY);
};
