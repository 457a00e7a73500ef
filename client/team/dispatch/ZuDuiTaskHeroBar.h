#pragma once

#include "client/core/ListeningComponent.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class HeroIcon;
class HeroVo;

/// A hero who may go on a task. He is grey while he is planned for another.
class ZuDuiTaskHeroCell : public ListeningComponent {
public:
    Ref<HeroVo> hero;
    CHILD Ref<HeroIcon> heroIcon;
    CHILD Ref<Node> gou;  // the tick
    CallBackFunctionWithObject cb;
    RefList<HeroVo> nowSelectHero;

    void OnStart() override;
    void Create(Value hero, CallBackFunctionWithObject cb, RefList<HeroVo> nowSelectHero);
    void ShowView();
    /// Shows the tick while the hero is in the party.
    void CheckUp(Value);
    void BtnClick(Ref<Node>);
};

/// A row of the dispatch popup's grid.
class TEMPLATE("UI/ZuDuiZhanPanel/ZuDuiTaskHeroBar") ZuDuiTaskHeroBar : public EndlessScrollerBar {
public:
    CHILD Ref<ZuDuiTaskHeroCell> heroCell0;
    CHILD Ref<ZuDuiTaskHeroCell> heroCell1;
    CHILD Ref<ZuDuiTaskHeroCell> heroCell2;
    CHILD Ref<ZuDuiTaskHeroCell> heroCell3;
    CHILD Ref<ZuDuiTaskHeroCell> heroCell4;

    /// Gets the list [five heroes or none, the callback of a touch, the party].
    void Create(Value entry) override;
};
