#include "client/hero/awakening/JueXingListPanel.h"

#include "client/bag/artifacts/ShenQiHeroPosBar.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/hero/HeroDefine.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int Spacer = 0;
constexpr int StripEntries[] = {
    Spacer, JueXingListPanel::AllTypes, HeroDefine::TypeAttack, HeroDefine::TypeSupport, HeroDefine::TypeDefence,
    Spacer};
constexpr int Columns = 5;
constexpr int GroundMargin = 90;
constexpr float CenterGroupX = 307;
constexpr float GlideSeconds = 0.2f;

Vector2 OffsetOf(const Ref<EndlessScrollView>& list) { return list->GetNode()->Get<ClipPanel>()->ClipOffset(); }
}

void JueXingListPanel::OnStart() {
    if (topPoint && btmPoint) FitGrid();
    listening.Add(Opcodes::RESPONSE_JUEXING, Bind(this, &JueXingListPanel::Show));
    listening.Add(Opcodes::RESPONSE_JUEXING, Bind(this, &JueXingListPanel::ShowHero));
    listening.Add(GameEventTypeDefine::SCROLL_BAR_CLICK, Bind(this, &JueXingListPanel::OnRowClick));
    Show(Value());
    ShowPosBar();
}

void JueXingListPanel::Remove() {
    listening.RemoveAll();
    if (UIManager::instance) Panels().Destroy(PANEL_ID::JueXingPanel);
}

void JueXingListPanel::FitGrid() {
    bgSprite->Height(ListTool::Stretch(huobanScroller, topPoint, btmPoint) + GroundMargin);
    centerGroup->Position({CenterGroupX, huobanScroller->GetNode()->Position().y});
}

void JueXingListPanel::Show(Value) {
    Vector2 offset = OffsetOf(scroller);
    scroller->Remove();
    for (const Ref<StaticJueXingVo>& row : *Tables().staticJueXingPool->datapool)
        scroller->AddChild("UI/JueXingPanel/JueXingListBar", row);
    scroller->MoveToOffset(offset);
}

void JueXingListPanel::ShowPosBar() {
    for (int entry : StripEntries)
        tabScrollView->AddChild(
            entry == Spacer ? "UI/ShenQiPanel/ShenQiHeroPosBarEmpty" : "UI/ShenQiPanel/ShenQiHeroPosBar", entry);
    tabScrollView->MoveToIndex(0);
    SpringOnFinished(AllTypes);
    tabScrollView->panel->AddClipMove(Bind(this, &JueXingListPanel::OnClicpMove));
}

void JueXingListPanel::OnClicpMove(Ref<ClipPanel>) {
    Ref<EndlessScrollerBar> nearest;
    float least = 0;
    for (const Ref<EndlessScrollerBar>& entry : *tabScrollView->bars) {
        float distance = (entry->GetNode()->WorldPosition() - tsSelect->WorldPosition()).Length();
        if (nearest && (distance > least || (distance == least && entry->index > nearest->index))) continue;
        nearest = entry;
        least = distance;
    }
    int pos = nearest ? Cast<ShenQiHeroPosBar>(nearest)->pos : Spacer;
    if (pos != Spacer && pos != nowSortPos) SpringOnFinished(pos);
}

/// A tapped class glides to the middle, which chooses it.
void JueXingListPanel::OnRowClick(Value row) {
    Ref<Node> node = row.As<Node>();
    Ref<ShenQiHeroPosBar> entry = node ? node->Get<ShenQiHeroPosBar>() : nullptr;
    if (entry && entry->pos != Spacer && tabScrollView->bars->Contains(entry))
        tabScrollView->SpringToIndex(entry->index - 1, GlideSeconds);
}

void JueXingListPanel::SpringOnFinished(int pos) {
    nowSortPos = pos;
    for (const Ref<EndlessScrollerBar>& entry : *tabScrollView->bars) Cast<ShenQiHeroPosBar>(entry)->SetSelect(pos);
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
        if (nowSortPos == AllTypes || (hero && hero->type == nowSortPos)) kept->Add(row);
    }
    Vector2 offset = OffsetOf(huobanScroller);
    huobanScroller->Remove();
    GridRows::Add(huobanScroller, "UI/JueXingPanel/JueXingHeroBar", kept, Columns, 0);
    if (moveToTop) huobanScroller->Init();
    else huobanScroller->MoveToOffset(offset);
}
