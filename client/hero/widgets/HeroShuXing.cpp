/*
 * Fills the same attribute rows from three sources: an owned hero's record, a hero's table row and
 * an enemy's table row. Records of heroes and enemies already hold final values and are written as
 * they are, while a hero's table row holds base values from which the totals are estimated. All
 * three end in ShowRates for the percentages. Only Create stores its hero, so nowHero does not
 * tell what the other two have drawn.
 */
#include "client/hero/widgets/HeroShuXing.h"

#include "client/collection/skills/SkillRules.h"
#include "client/config/StaticEnemyPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

#include <cmath>

namespace {
void Write(const Ref<Label>& label, int value) { label->SetText(std::to_string(value)); }
// Rounds down before handing over to the whole-number version, so 826.5 is shown as 826. The
// argument's type picks between the two.
void Write(const Ref<Label>& label, float value) { Write(label, Number::ToInt(std::floor(value))); }
void WritePercent(const Ref<Label>& label, int value) { label->SetText(std::to_string(value) + "%"); }
}

// Starts from the hero's own rate and adds that of each skill that counts. Nothing here caps the
// sum.
int HeroShuXing::CastRate(Ref<HeroVo> hero) {
    int rate = hero->shifalv;
    if (hero->isMainRole) {
        // The main character's slots hold skill ids, and a slot with 0 or less has no skill to
        // look up.
        for (int skillId : *hero->zhuDongSkills)
            if (skillId > 0) rate += SkillRules::CastRate(hero->GetSkill(skillId));
    } else {
        for (const Ref<SkillVo>& skill : *hero->skills) rate += SkillRules::CastRate(skill);
    }
    return rate;
}

void HeroShuXing::Create(Ref<HeroVo> hero) {
    nowHero = hero;
    Write(txtLiLiang, hero->liliang);
    Write(txtMingJie, hero->mingjie);
    Write(txtZhiLi, hero->zhili);
    Write(txtTiZi, hero->tizi);
    Write(txtRenXing, hero->renxing);
    Write(txtHp, hero->hp);
    Write(txtAttack, hero->attack);
    Write(txtSkillLevel, hero->skillAttack);
    Write(txtSpeed, hero->speed);
    Write(txtDefence, hero->defence);
    Write(txtSkillDefence, hero->skillDefence);
    int cast = CastRate(hero);
    ShowRates(hero->cri, hero->crikang, cast, cast);
}

void HeroShuXing::CreateStatic(Ref<StaticHeroVo> row) {
    // Each star adds 15 percent to the base, so 3 stars give a factor of 1.45. A strength of 100
    // is then shown as 145, and the attack as 100 * 1.45 * 5.7 = 826.5, cut to 826.
    float stars = 1 + 0.15f * static_cast<float>(row->star);
    float strength = static_cast<float>(row->liliang), agility = static_cast<float>(row->mingjie);
    float wisdom = static_cast<float>(row->zhili), stamina = static_cast<float>(row->tizi);
    // In a hero's row, sudu feeds toughness and defence, while speed is derived from agility. In
    // an enemy's row, sudu is the speed itself.
    float toughness = static_cast<float>(row->sudu);
    Write(txtLiLiang, stars * strength);
    Write(txtMingJie, stars * agility);
    Write(txtZhiLi, stars * wisdom);
    Write(txtTiZi, stars * stamina);
    Write(txtRenXing, stars * toughness);
    Write(txtHp, 24 * row->tizi);
    Write(txtAttack, stars * strength * 5.7f);
    Write(txtSkillLevel, stars * wisdom * 5.7f);
    Write(txtSpeed, stars * agility * 0.3f);
    Write(txtDefence, stars * toughness * 2.86f);
    // Mixes four attributes: with 100 in each, the weights add up to 115, and 3 stars make that
    // 166.75, shown as 166.
    Write(txtSkillDefence, (0.25f * strength + 0.5f * wisdom + 0.2f * toughness + 0.2f * stamina) * stars);
    // The estimate covers no rates, so zeros replace whatever an earlier fill has left there.
    ShowRates(0, 0, 0, 0);
}

void HeroShuXing::CreateMoNiStatic(Ref<StaticEnemyVo> enemy) {
    Write(txtLiLiang, enemy->liliang);
    Write(txtMingJie, enemy->minjie);
    Write(txtZhiLi, enemy->zhili);
    Write(txtTiZi, enemy->tizhi);
    Write(txtRenXing, enemy->renxing);
    Write(txtHp, enemy->shengming);
    Write(txtAttack, enemy->wugong);
    Write(txtSkillLevel, enemy->fagong);
    Write(txtSpeed, enemy->sudu);
    Write(txtDefence, enemy->wufang);
    Write(txtSkillDefence, enemy->fafang);
    // An enemy has no cast rate in its row here, so the first label gets a fixed 100 and the
    // second 0.
    ShowRates(enemy->baoji, enemy->kangbao, 100, 0);
}

void HeroShuXing::ShowRates(int critical, int resistance, int cast, int secondCast) {
    WritePercent(txtCri, critical);
    WritePercent(txtKangBao, resistance);
    WritePercent(txtShiFa, cast);
    // Not every layout has the second label.
    if (txtShiFa2) WritePercent(txtShiFa2, secondCast);
}
