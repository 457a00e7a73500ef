#include "client/hero/awakening/JueXingListPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/hero/widgets/HeroClassBar.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int Columns = 5;
constexpr float CenterGroupX = 307;
}

void JueXingListPanel::OnStart() {
    if (topPoint && btmPoint) FitGrid();
    listening.Add(Opcodes::RESPONSE_JUEXING, Bind(this, &JueXingListPanel::Show));
    listening.Add(Opcodes::RESPONSE_JUEXING, Bind(this, &JueXingListPanel::ShowHero));
    Show(Value());
    ShowPosBar();
}

void JueXingListPanel::Remove() {
    if (UIManager::instance) Panels().Destroy(PANEL_ID::JueXingPanel);
}

void JueXingListPanel::FitGrid() {
    huobanScroller->ReachBetween(topPoint, btmPoint);
    centerGroup->Position({CenterGroupX, huobanScroller->GetNode()->Position().y});
}

void JueXingListPanel::Show(Value) {
    ListTool::Refill(scroller, "UI/JueXingPanel/JueXingListBar", Tables().staticJueXingPool->datapool);
}

void JueXingListPanel::ShowPosBar() {
    HeroClassBar::FillClasses(tabScrollView, "UI/ShenQiPanel/ShenQiHeroPosBar");
    SpringOnFinished(FilterBar::All);
    tabScrollView->panel->AddClipMove(Bind(this, &JueXingListPanel::OnClicpMove));
}

void JueXingListPanel::OnClicpMove(Ref<ClipPanel>) {
    if (int pos = FilterBar::Arrived(tabScrollView, tsSelect, nowSortPos)) SpringOnFinished(pos);
}

void JueXingListPanel::SpringOnFinished(int pos) {
    nowSortPos = pos;
    FilterBar::Mark(tabScrollView, pos);
    UpdateHero();
}

void JueXingListPanel::ShowHero(Value) {
    moveToTop = false;
    UpdateHero();
}

void JueXingListPanel::UpdateHero() {
    RefList<StaticJueXingVo> kept = NewList();
    for (const Ref<StaticJueXingVo>& row : *Tables().staticJueXingPool->datapool) {
        Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(row->heroId);
        if (HeroClassBar::Passes(nowSortPos, hero)) kept->Add(row);
    }
    ListTool::Refill(huobanScroller, moveToTop ? Scroll::ToStart : Scroll::KeepPosition,
                     [&] { GridRows::Add(huobanScroller, "UI/JueXingPanel/JueXingHeroBar", kept, Columns, 0); });
}
