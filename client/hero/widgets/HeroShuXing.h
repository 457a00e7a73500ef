#pragma once

#include "engine/prelude.h"

class HeroVo;
class StaticEnemyVo;
class StaticHeroVo;

/// The attributes of a hero or an enemy, a row for each.
class TEMPLATE("UI/HeroPanel/HeroShuXing") HeroShuXing : public Component {
public:
    CHILD Ref<Label> txtHp;
    CHILD Ref<Label> txtSpeed;
    CHILD Ref<Label> txtAttack;
    CHILD Ref<Label> txtSkillLevel;  // the skill attack
    CHILD Ref<Label> txtDefence;
    CHILD Ref<Label> txtSkillDefence;
    CHILD Ref<Label> txtLiLiang;
    CHILD Ref<Label> txtMingJie;
    CHILD Ref<Label> txtZhiLi;
    CHILD Ref<Label> txtTiZi;
    CHILD Ref<Label> txtRenXing;
    CHILD Ref<Label> txtCri;
    CHILD Ref<Label> txtKangBao;
    CHILD Ref<Label> txtShiFa;
    CHILD_OR_NONE Ref<Label> txtShiFa2;
    Ref<HeroVo> nowHero;

    void Create(Ref<HeroVo> hero);
    /// An estimate for a hero whom the player does not own.
    void CreateStatic(Ref<StaticHeroVo> row);
    void CreateMoNiStatic(Ref<StaticEnemyVo> enemy);

    /// In percent: of all skills, for the main character of those in the active slots.
    static int CastRate(Ref<HeroVo> hero);

private:
    void ShowRates(int critical, int resistance, int cast, int secondCast);
};
