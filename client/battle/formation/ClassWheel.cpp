/*
 * Fills and reads the wheel of class tabs: four real tabs between two spacers, each known by its
 * pos. The caller finds the tab at its marker with Nearest and highlights it with Mark.
 */
#include "client/battle/formation/ClassWheel.h"

#include "client/battle/formation/BuZhenHeroList.h"
#include "client/hero/HeroDefine.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/EndlessScrollerBar.h"
#include "client/ui/lists/ListTool.h"

void ClassWheel::Fill(Ref<EndlessScrollView> wheel) {
    wheel->Remove();
    for (int pos : {BuZhenHeroPosBar::Spacer, BuZhenHeroPosBar::All, HeroDefine::TypeAttack, HeroDefine::TypeSupport,
                    HeroDefine::TypeDefence, BuZhenHeroPosBar::Spacer})
        wheel->AddChild(pos == BuZhenHeroPosBar::Spacer ? "UI/BuZhenPanel/BuZhenHeroPosBarEmpty"
                                                        : "UI/BuZhenPanel/BuZhenHeroPosBar",
                        pos);
    wheel->MoveToIndex(0);
}

int ClassWheel::Nearest(Ref<EndlessScrollView> wheel, Ref<Node> marker) {
    Ref<EndlessScrollerBar> nearest = ListTool::Nearest(wheel, marker);
    // An empty wheel answers like a spacer, so callers have to expect that value.
    return nearest ? Cast<BuZhenHeroPosBar>(nearest)->pos : BuZhenHeroPosBar::Spacer;
}

void ClassWheel::Mark(Ref<EndlessScrollView> wheel, int pos) {
    // The cast holds because both templates used in Fill carry a BuZhenHeroPosBar.
    for (const Ref<EndlessScrollerBar>& tab : *wheel->bars) Cast<BuZhenHeroPosBar>(tab)->SetSelect(pos);
}
