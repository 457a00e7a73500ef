/*
 * Shows a hero's five elixir bars and pages through the normal formation. Create() is the way in
 * for the first hero and for each one the arrows reach, so the formation is read again on every
 * step.
 */
#include "client/hero/elixirs/HeroDanYaoPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/hero/HeroPaging.h"
#include "client/hero/elixirs/HeroDanYaoBar.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/hero/widgets/NowHeroInfo.h"
#include "client/model/HeroVo.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"

void HeroDanYaoPanel::SuperAwake() { OnClick(Bind(this, &HeroDanYaoPanel::BtnClick), btnUp, btnDown); }

void HeroDanYaoPanel::Create(Ref<HeroVo> hero) {
    nowHero = hero;
    buzhenHero = HeroPaging::Formation(BuZhenPacket::ID_NORMAL);
    // A hero outside the formation leaves nowPos at its earlier value.
    if (buzhenHero->Contains(hero)) nowPos = buzhenHero->IndexOf(hero);
    ShowView();
}

void HeroDanYaoPanel::ShowView() {
    if (!nowHero) return;
    if (Ref<StaticHeroVo> row = nowHero->GetTemplate()) bgTexture->SetPicture(HeroLook::Background(row));
    nowHeroInfo->Create(nowHero);
    cell1->Create(nowHero, HeroDanYaoBar::Strength);
    cell2->Create(nowHero, HeroDanYaoBar::Wisdom);
    cell3->Create(nowHero, HeroDanYaoBar::Agility);
    cell4->Create(nowHero, HeroDanYaoBar::Stamina);
    cell5->Create(nowHero, HeroDanYaoBar::Toughness);
}

void HeroDanYaoPanel::BtnClick(Ref<Node> clicked) {
    // Beside() may give no hero, and then the panel stays as it is.
    if (Ref<HeroVo> next = HeroPaging::Beside(buzhenHero, nowPos, clicked == btnUp ? -1 : 1)) Create(next);
}
