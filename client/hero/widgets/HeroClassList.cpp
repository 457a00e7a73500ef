/*
 * Runs the class wheel: each newly arrived class is stored, marked and followed by a redraw, which
 * derived lists supply by overriding UpdateHero.
 */
#include "client/hero/widgets/HeroClassList.h"

#include "client/hero/widgets/HeroClassBar.h"
#include "client/ui/lists/EndlessScrollView.h"

void HeroClassList::OnStart() { ShowPosBar(); }

void HeroClassList::ShowPosBar() {
    HeroClassBar::FillClasses(tabScrollView, "UI/ShenQiPanel/ShenQiHeroPosBar");
    SpringOnFinished(FilterBar::All);
    tabScrollView->panel->AddClipMove(Bind(this, &HeroClassList::OnClicpMove));
}

void HeroClassList::OnClicpMove(Ref<ClipPanel>) {
    // A result of 0 means there is nothing to do, while All, being -1, still counts as a choice.
    if (int pos = FilterBar::Arrived(tabScrollView, tsSelect, nowSortPos)) SpringOnFinished(pos);
}

void HeroClassList::SpringOnFinished(int pos) {
    nowSortPos = pos;
    FilterBar::Mark(tabScrollView, pos);
    UpdateHero({});
}

void HeroClassList::ShowHero(Value message) {
    moveToTop = false;
    UpdateHero(message);
}

void HeroClassList::UpdateHero(Value) {}
