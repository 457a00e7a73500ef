/*
 * Fills two lists from the same awakening table: bars with figures for all rows, and rows of cells
 * for the heroes that pass the class filter. Both are refilled when an awakening reply arrives, so
 * the state marks follow it.
 */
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

void JueXingListPanel::OnStart() {
    HeroClassList::OnStart();
    listening.Add(Opcodes::RESPONSE_JUEXING, Bind(this, &JueXingListPanel::Show));
    listening.Add(Opcodes::RESPONSE_JUEXING, Bind(this, &JueXingListPanel::ShowHero));
    // Fills the bars at once, without waiting for a reply.
    Show(Value());
}

void JueXingListPanel::Remove() {
    // Takes the awakening panel down with the list, unless the UI manager is already gone.
    if (UIManager::instance) Panels().Destroy(PANEL_ID::JueXingPanel);
}

void JueXingListPanel::Show(Value) {
    ListTool::Refill(scroller, "UI/JueXingPanel/JueXingListBar", Tables().staticJueXingPool->datapool);
}

void JueXingListPanel::UpdateHero(Value) {
    RefList<StaticJueXingVo> kept = NewList();
    for (const Ref<StaticJueXingVo>& row : *Tables().staticJueXingPool->datapool) {
        Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(row->heroId);
        if (HeroClassBar::Passes(nowSortPos, hero)) kept->Add(row);
    }
    // Returns to the start when moveToTop is set; otherwise a refresh leaves the player where he
    // was.
    ListTool::Refill(huobanScroller, moveToTop ? Scroll::ToStart : Scroll::KeepPosition,
                     [&] { GridRows::Add(huobanScroller, "UI/JueXingPanel/JueXingHeroBar", kept, Columns, 0); });
}
