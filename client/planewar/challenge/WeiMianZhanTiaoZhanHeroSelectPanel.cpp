/*
 * Lists the heroes of the working teams, sorted by HeroOrder, in rows of a scrolling grid. The
 * list is sorted before the rows are built from it.
 */
#include "client/planewar/challenge/WeiMianZhanTiaoZhanHeroSelectPanel.h"

#include "client/arena/formation/WeiMianZhanTiaoZhanCell.h"
#include "client/hero/HeroOrder.h"
#include "client/model/HeroVo.h"
#include "client/planewar/teams/WorkingTeams.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

void WeiMianZhanTiaoZhanHeroSelectPanel::OnStart() { ShowView({}); }

int WeiMianZhanTiaoZhanHeroSelectPanel::SortHero(Ref<HeroVo> h1, Ref<HeroVo> h2) {
    return HeroOrder::BestFirst(h1, h2);
}

void WeiMianZhanTiaoZhanHeroSelectPanel::ShowView(Value) {
    RefList<HeroVo> heroes = WorkingTeams::Heroes();
    heroes->Sort(SortHero);
    // The callback holds the local `heroes` by reference, so it relies on running before ShowView
    // returns.
    ListTool::Refill(scroller, [&] {
        GridRows::Add(scroller, "UI/WeiMianZhanPanel/WeiMianZhanTiaoZhanPanel/WeiMianZhanTiaoZhanHeroBar", heroes,
                      WeiMianZhanTiaoZhanHeroBar::Columns, WorkingTeams::PickerRows);
    });
}
