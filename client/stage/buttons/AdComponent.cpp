/*
 * Runs a carousel over the active banners. Show collects them and refills the pages, OnFrame
 * starts a turn when the waiting time is over, and SpringOnFinished settles which page is in view.
 * The flags isHand and isAuto hold the timer back during a drag or a turn, and currIndex carries
 * the page from one turn to the next.
 */
#include "client/stage/buttons/AdComponent.h"

#include "client/prelude.h"
#include "client/stage/buttons/AdCell.h"
#include "client/ui/UITool.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/lists/TweenScrollView.h"
#include "engine/ui/ScrollView.h"

void AdComponent::OnStart() {
    objContainer->Active(false);
    scroller->panel->AddClipMove(Bind(this, &AdComponent::OnClipMove));
    scroller->SetSpringOnFinished(Bind(this, &AdComponent::SpringOnFinished));
    uiScrollView = scroller->scrollView;
    Show();
}

int AdComponent::Show() {
    // Show may run before OnStart has set the view. A stopped turn may not reach SpringOnFinished,
    // so scrolling and isAuto are restored here.
    if (uiScrollView) uiScrollView->Enabled(true);
    // A turn that is under way may lead to a page that goes.
    if (scroller->tween) scroller->tween->Stop();
    isAuto = false;

    activeList->Clear();
    for (const Ref<Node>& banner : *btnList) {
        // Inactive banners go back as well, so no old page still holds one when the list is
        // refilled.
        AdCell::Hang(banner, objContainer);
        if (banner->Active()) activeList->Add(banner);
    }
    ListTool::Refill(scroller, [&] {
        for (const Ref<Node>& banner : *activeList)
            scroller->AddChild(cellPath, New<List<Ref<Node>>>(std::initializer_list<Ref<Node>>{banner, objContainer}));
    });
    ShowSelectView(activeList);
    return activeList->Count();
}

void AdComponent::ShowSelectView(RefList<Node> banners) {
    // Dots are rebuilt only when their number changes; swapping one banner for another keeps them.
    if (std::exchange(lastBarNum, banners->Count()) == banners->Count()) return;
    Tools::ClearTransFormChild(BarsGroup->GetNode());
    RefList<SelectBtn> dots = NewList();
    RefList<Widget> looks = NewList();
    for (int i = 0; i < lastBarNum; ++i) {
        Ref<SelectBtn> dot = Make<SelectBtn>(selectPath, BarsGroup->GetNode());
        dot->index = i;
        dots->Add(dot);
        looks->Add(dot->GetNode()->Get<Widget>());
    }
    UITool::SetWidgetCenter(BarsGroup, looks, true, space);
    selectGroup->ExitStart(dots);
    selectGroup->SetIndex(nowSelectIndex);
}

void AdComponent::OnFrame() {
    // A drag against either end is followed by no snap that would tell of its end.
    if (isHand && !uiScrollView->Dragging()) isHand = false;
    if (isHand || isAuto || activeList->IsEmpty()) return;
    totalTime += Clock::Delta();
    if (totalTime < time) return;
    totalTime = 0;
    // Three pages run 0, 1, 2, 0. An index left too high by a shorter list also returns to 0.
    if (++currIndex >= activeList->Count()) currIndex = 0;
    isAuto = true;
    // Touch scrolling stays off until SpringOnFinished switches it on again.
    uiScrollView->Enabled(false);
    scroller->SpringToIndex(currIndex, 0.3f);
}

/// Filling the list moves it too.
void AdComponent::OnClipMove(Ref<ClipPanel>) {
    if (isAuto || !uiScrollView->Dragging()) return;
    totalTime = 0;
    isHand = true;
}

void AdComponent::SpringOnFinished(Value) {
    totalTime = 0;
    // After a drag currIndex is out of date, so the page nearest to the dots decides. Its own
    // index is used, not its place in bars.
    float nearest = 999999;
    for (const Ref<EndlessScrollerBar>& page : *scroller->bars) {
        float distance = (page->GetNode()->WorldPosition() - BarsGroup->GetNode()->WorldPosition()).Flat().Length();
        if (distance >= nearest) continue;
        nearest = distance;
        currIndex = page->index;
    }
    selectGroup->SetIndex(currIndex);
    isHand = false;
    if (std::exchange(isAuto, false)) uiScrollView->Enabled(true);
}
