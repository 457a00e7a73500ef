/*
 * Builds the hero picker for the plane war teams. On start it takes the heroes in Others(), drops
 * those that MayFight refuses, sorts the rest and refills the scroller in rows.
 */
#include "client/planewar/teams/WeiMianZhanHeroSelectPanel.h"

#include "client/arena/formation/WarTeams.h"
#include "client/arena/formation/WeiMianZhanBuZhenCell.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/HeroOrder.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/planewar/teams/WorkingTeams.h"
#include "client/prelude.h"
#include "client/ui/lists/ListTool.h"

void WeiMianZhanHeroSelectPanel::OnStart() { ShowView({}); }

bool WeiMianZhanHeroSelectPanel::MayFight(Ref<HeroVo> hero) {
    // The comparison is strict, so a hero of exactly ColorS is refused.
    return hero->templateId != HeroDefine::MainRole && HeroLook::ColorOf(hero) > HeroDefine::ColorS &&
           Data().heroModel->IsFree(hero, HeroUse::Fight);
}

int WeiMianZhanHeroSelectPanel::SortHero(Ref<HeroVo> h1, Ref<HeroVo> h2) { return HeroOrder::BestFirst(h1, h2); }

void WeiMianZhanHeroSelectPanel::ShowView(Value) {
    RefList<HeroVo> heroes = NewList();
    for (const Ref<HeroVo>& hero : *WarTeams::PlaneWar()->Others())
        if (MayFight(hero)) heroes->Add(hero);
    heroes->Sort(SortHero);
    objEmpty->Active(heroes->IsEmpty());
    // PickerRows asks for at least ten rows, so a short or empty hero list still gives the picker
    // its rows.
    ListTool::RefillRows(scroller, "UI/WeiMianZhanPanel/WeiMianZhanBuZhenPanel/WeiMianZhanBuZhenHeroBar",
                         InRows(heroes, WeiMianZhanBuZhenHeroBar::Columns, WorkingTeams::PickerRows));
}
