/*
 * Keeps the plate of one formation place up to date and decides whether its red dot shows. Each
 * message handler recomputes the flags it is responsible for, and UpdateRedPoint joins all flags
 * into the dot. A new hero runs through the same handlers with an empty value, which they ignore.
 * For the main role several flags are copied from the shared dot state instead of being computed
 * from the hero.
 */
#include "client/battle/formation/BuZhenInfoCell.h"

#include "client/battle/formation/FormationLook.h"
#include "client/config/StaticHeroPool.h"
#include "client/hero/HeroGates.h"
#include "client/mainhub/RedPointManager.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

namespace {
constexpr int LastStageWithoutDot = 21;
}

void BuZhenInfoCell::OnStart() {
    listening.Add(Opcodes::RESPONSE_ROLE_INFO, Bind(this, &BuZhenInfoCell::OnRoleInfo));
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &BuZhenInfoCell::OnRoleHeroInfo));
    listening.Add(Opcodes::RESPONSE_ZUZHAN, Bind(this, &BuZhenInfoCell::OnZhuZhan));
    listening.Add(Opcodes::RESPONSE_PACKAGE, Bind(this, &BuZhenInfoCell::OnPackage));
    listening.Add(Opcodes::RESPONSE_EQUIP, Bind(this, &BuZhenInfoCell::OnEquip));
}

void BuZhenInfoCell::Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row) {
    // A hero without a row counts as nobody, so the plate is hidden.
    if (!row) hero = nullptr;
    container->Active(static_cast<bool>(hero));
    // The exchange stores the new hero, even none, and yields the old one. The same hero again
    // needs no rebuild, as the messages keep him current; after an empty place he is drawn anew.
    if (std::exchange(nowHero, hero) == hero || !hero) return;
    staticHeroVo = row;
    ShowView();
}

void BuZhenInfoCell::ShowView() {
    ShowWho();
    OnRoleHeroInfo({});
    OnZhuZhan({});
    OnShenQi({});
}

void BuZhenInfoCell::OnRoleHeroInfo(Value) {
    if (!nowHero) return;
    ShowGrowth();
    bool main = nowHero->isMainRole;
    // Up to this stage blSkill is left untouched.
    if (Data().fubenModel->guajiLevel > HeroGates::SkillStage)
        blSkill = main ? Dots().blMainRoleSkill : RedPointTool::SkillLevelUp(nowHero);
    // The main role gets no list, which makes both flags false.
    Ref<List<bool>> growth = main ? nullptr : RedPointTool::ShengXingShengJie(nowHero);
    blShengXing = growth && growth->At(0);
    blShengJie = growth && growth->At(1);
    blShengJi = !main && RedPointTool::LevelUp(nowHero);
    // OnPackage does not redraw the dot itself, so it has to run before the two calls that do.
    OnPackage({});
    OnEquip({});
    OnRoleInfo({});
}

void BuZhenInfoCell::OnRoleInfo(Value) {
    if (!nowHero) return;
    blJiBan = !nowHero->isMainRole && RedPointTool::JiBan(staticHeroVo, nowHero);
    UpdateRedPoint();
}

void BuZhenInfoCell::OnZhuZhan(Value) {
    if (!nowHero) return;
    // Refreshes the hearts along with the flag, since both depend on who assists.
    FormationLook::ShowAssists(groupZhuZhan, imgZhuZhan, nowHero->templateId);
    blZhuZhan = RedPointTool::ZhuZhanCell(nowHero->templateId);
    UpdateRedPoint();
}

void BuZhenInfoCell::OnPackage(Value) {
    if (nowHero) blDanYao = nowHero->isMainRole ? Dots().blMainDanYao : RedPointTool::DanYao(nowHero);
}

void BuZhenInfoCell::OnEquip(Value) {
    if (!nowHero) return;
    bool main = nowHero->isMainRole;
    blZhuangBeiUp = main ? Dots().blMainZhuangBeiUp : RedPointTool::ZhuangBeiUp(nowHero);
    blZhuangBeiStrength = main ? Dots().blMainZhuangBeiStrength : RedPointTool::ZhuangBeiStrength(nowHero);
    UpdateRedPoint();
}

void BuZhenInfoCell::OnShenQi(Value) {
    if (!nowHero) return;
    blShenQi = RedPointTool::ShenQi(nowHero->templateId);
    UpdateRedPoint();
}

void BuZhenInfoCell::UpdateRedPoint() {
    bool improvable = blSkill || blZhuangBeiStrength || blZhuangBeiUp || blJiBan || blShengJi || blDanYao ||
                      blShengXing || blShengJie || blShenQi || blZhuZhan;
    // One reason is enough, but the dot first appears at stage 22.
    redPoint->Active(improvable && Data().fubenModel->guajiLevel > LastStageWithoutDot);
}
