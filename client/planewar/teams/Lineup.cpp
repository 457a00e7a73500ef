/*
 * Turns the server's parallel number lists into hero records and draws them. The factories differ
 * only in the fields they read, and each calls AddTeam three times in order, because a team's
 * number is its place in the list. Show and ShowAwakened then read the records through Hero, which
 * answers with null where no hero stands, so callers need no length checks for slots.
 */
#include "client/planewar/teams/Lineup.h"

#include "client/arena/wars/WarLook.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/HeroVo.h"
#include "client/model/WeiMianZhanBiWuVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/prelude.h"

Ref<Lineup> Lineup::OfBest(Ref<WeiMianZhanRoleVo> role) {
    Ref<Lineup> lineup = New<Lineup>();
    lineup->AddTeam(role->dw1ZuiJia, role->dwx1ZuiJia, role->dwj1ZuiJia);
    lineup->AddTeam(role->dw2ZuiJia, role->dwx2ZuiJia, role->dwj2ZuiJia);
    lineup->AddTeam(role->dw3ZuiJia, role->dwx3ZuiJia, role->dwj3ZuiJia);
    return lineup;
}

Ref<Lineup> Lineup::OfFirstSide(Ref<WeiMianZhanBiWuVo> match) {
    Ref<Lineup> lineup = New<Lineup>();
    lineup->AddTeam(match->dw11, match->dwx11, match->dwj11);
    lineup->AddTeam(match->dw12, match->dwx12, match->dwj12);
    lineup->AddTeam(match->dw13, match->dwx13, match->dwj13);
    return lineup;
}

Ref<Lineup> Lineup::OfSecondSide(Ref<WeiMianZhanBiWuVo> match) {
    Ref<Lineup> lineup = New<Lineup>();
    lineup->AddTeam(match->dw21, match->dwx21, match->dwj21);
    lineup->AddTeam(match->dw22, match->dwx22, match->dwj22);
    lineup->AddTeam(match->dw23, match->dwx23, match->dwj23);
    return lineup;
}

void Lineup::AddTeam(Ref<List<int>> templates, Ref<List<int>> stars, Ref<List<int>> grades) {
    RefList<HeroVo> team = NewList();
    // The template list sets the team's length, and missing stars or grades count as 0. With five
    // templates and three stars, slots 3 and 4 get star 0.
    for (int slot = 0; slot < templates->Count(); ++slot) {
        Ref<HeroVo> hero = New<HeroVo>();
        hero->templateId = templates->At(slot);
        hero->star = slot < stars->Count() ? stars->At(slot) : 0;
        hero->pinjie = slot < grades->Count() ? grades->At(slot) : 0;
        hero->level = WarLook::EqualLevel;
        // An empty slot is stored as null and not skipped, so the heroes behind it keep their
        // positions.
        team->Add(hero->templateId != 0 ? hero : nullptr);
    }
    teams->Add(team);
}

// Teams count from 1 and the list from 0. The team must be one that was added, as only the slot is
// checked in Hero.
int Lineup::Slots(int team) { return teams->At(team - 1)->Count(); }

Ref<HeroVo> Lineup::Hero(int team, int slot) { return slot < Slots(team) ? teams->At(team - 1)->At(slot) : nullptr; }

void Lineup::Show(RefList<HeroIcon> first, RefList<HeroIcon> second, RefList<HeroIcon> third) {
    int team = 0;
    for (const RefList<HeroIcon>& icons : {first, second, third}) {
        ++team;
        // Runs over the icons and not the heroes, so icons beyond the team's end receive null as
        // well.
        for (int slot = 0; slot < icons->Count(); ++slot) icons->At(slot)->CreateHeroVo(Hero(team, slot));
    }
}

void Lineup::ShowAwakened(RefList<HeroIcon> first, RefList<HeroIcon> second, RefList<HeroIcon> third) {
    Show(first, second, third);
    // Comes after Show, since the template is read back from each icon's heroVo.
    for (const RefList<HeroIcon>& icons : {first, second, third})
        for (const Ref<HeroIcon>& icon : *icons)
            if (icon->heroVo) WarLook::ShowAwakened(icon->icon, icon->heroVo->templateId);
}

void Lineup::ShowFigure(Ref<Node> place, int templateId, int depth) {
    Tools::ClearTransFormChild(place);
    // The place is already empty here, so an unknown template removes the old figure and adds
    // none.
    if (!Tables().staticHeroPool->GetStaticDataVo(templateId)) return;
    Ref<StaticJueXingVo> awakening = Tables().staticJueXingPool->GetStaticDataVo(templateId);
    // A hero without an awakening row gets skin 0.
    HeroLook::MakeFigure(place, templateId, awakening ? awakening->skinId : 0, depth);
}
