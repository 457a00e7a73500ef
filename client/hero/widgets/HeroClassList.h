#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;

/// What the lists of awakenings and of artifacts share: everything in a strip, and its heroes in a grid that a wheel of
/// classes filters.
class HeroClassList : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<EndlessScrollView> huobanScroller;
    CHILD Ref<EndlessScrollView> tabScrollView;
    CHILD Ref<Node> tsSelect;  // the class that stands here is chosen
    CHILD Ref<Node> centerGroup;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    int nowSortPos = -1;  // a class; -1: all
    bool moveToTop = true;

    void ShowPosBar();
    void SpringOnFinished(int pos);
    void OnClicpMove(Ref<ClipPanel> panel);
    void ShowHero(Value message);
    /// Draws the grid.
    virtual void UpdateHero(Value message);

    void OnStart() override;

protected:
    static constexpr int Columns = 5;
};
