/*
 * Lists the heroes' artifacts twice: as a strip of cards and as a grid filtered by hero class.
 * Both are filled from `shenqiList`, which is built once in `OnCreate` and sorted again on each
 * server response. Tapping a grid cell calls `MoveList`, which brings the matching card into view
 * in the strip.
 */
#include "client/bag/artifacts/ShenQiListPanel.h"

#include "client/bag/artifacts/Artifacts.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/hero/widgets/HeroClassBar.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/ShenQiModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

namespace {
// The distance from one card to the next, and how far the wanted card stands from the start of the
// view.
constexpr float StripPitch = 192, StripLead = 288;
}

void ShenQiListPanel::OnCreate() {
    BasePanel::OnCreate();
    // Leaves out the main character's forms, ids 1 to 3.
    for (const Ref<StaticShenQiVo>& row : *Tables().staticShenQiPool->datapool)
        if (row->templateId > Artifacts::MainForms) shenqiList->Add(row);
    SortList();
}

void ShenQiListPanel::OnStart() {
    for (int message : {Opcodes::RESPONSE_SHENQI, Opcodes::RESPONSE_SHENQITASK, Opcodes::RESPONSE_MAIN_SHENQI})
        listening.Add(message, Bind(this, &ShenQiListPanel::OnUpdateView));
    Show(Value());
    HeroClassList::OnStart();
    // The strip has been filled by now, so an artifact asked for earlier can be scrolled to; 0
    // means that none was.
    if (shownFirst != 0) MoveList(shownFirst);
}

void ShenQiListPanel::Remove() {
    // The panels can only be reached while the UI manager exists.
    if (!UIManager::instance) return;
    for (PANEL_ID view :
         {PANEL_ID::ShenQiMainPanel, PANEL_ID::ShenQiPanel, PANEL_ID::ShenQiTaskMainPanel, PANEL_ID::ShenQiTaskPanel})
        Panels().Destroy(view);
}

void ShenQiListPanel::OpenShenQi(int templateId) {
    // Kept for `OnStart` as well, because the strip may not be filled yet when this is called.
    shownFirst = templateId;
    MoveList(templateId);
    Artifacts::Open(templateId);
}

void ShenQiListPanel::SortList() {
    shenqiList->Sort([this](const Ref<StaticShenQiVo>& a, const Ref<StaticShenQiVo>& b) { return SortShenQi(a, b); });
}

int ShenQiListPanel::SortShenQi(Ref<StaticShenQiVo> a, Ref<StaticShenQiVo> b) {
    // False sorts before true, so each test is negated. With 12 being worked on, 9 and 15 owned
    // and 7 not owned, the order is 12, 9, 15, 7.
    auto rank = [](int id) { return std::tuple(id != Data().shenQiModel->id, !Data().heroModel->HaveHero(id), id); };
    if (a->templateId == b->templateId) return 0;
    return rank(a->templateId) < rank(b->templateId) ? -1 : 1;
}

void ShenQiListPanel::OnUpdateView(Value data) {
    // Sorting comes first because both views are filled from this list, and a response can change
    // the ranks.
    SortList();
    Show(data);
    ShowHero(data);
}

void ShenQiListPanel::Show(Value) { ListTool::Refill(scroller, "UI/ShenQiPanel/ShenQiListBar", shenqiList); }

void ShenQiListPanel::MoveList(Value templateId) {
    int index = 0;
    while (index < shenqiList->Count() && shenqiList->At(index)->templateId != templateId.Convert<int>()) ++index;
    // The card at index 4 gives 4 * 192 - 288 = 480, which leaves 288 units in front of it.
    scroller->MoveToOffset({static_cast<float>(index) * StripPitch - StripLead, 0});
}

void ShenQiListPanel::UpdateHero(Value) {
    // Filters into a new list, so `shenqiList` stays complete for the strip and for the next
    // filter.
    RefList<StaticShenQiVo> kept = NewList();
    for (const Ref<StaticShenQiVo>& row : *shenqiList) {
        Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(row->templateId);
        if (HeroClassBar::Passes(nowSortPos, hero)) kept->Add(row);
    }
    ListTool::Refill(huobanScroller, moveToTop ? Scroll::ToStart : Scroll::KeepPosition, [&] {
        GridRows::Add(huobanScroller, "UI/ShenQiPanel/ShenQiHeroBar", kept, Columns, 0,
                      Bind(this, &ShenQiListPanel::MoveList));
    });
}
