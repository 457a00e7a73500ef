#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;

/// All heroes who can awaken: as figures in a row, and as a grid that a strip of classes filters.
class PANEL(JueXingListPanel, "UI/JueXingPanel/JueXingListPanel") JueXingListPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<EndlessScrollView> huobanScroller;
    CHILD Ref<EndlessScrollView> tabScrollView;
    CHILD Ref<Node> centerGroup;
    CHILD Ref<Node> tsSelect;  // the strip's entry that is nearest to it is the chosen one
    CHILD Ref<Sprite> bgSprite;
    int nowSortPos = -1;  // a class; -1: all
    bool moveToTop = true;
    // The grid reaches from one to the other.
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;

    void Show(Value message);
    void ShowHero(Value message);
    void SpringOnFinished(int pos);

    void OnStart() override;
    void Remove() override;

private:
    void FitGrid();
    void ShowPosBar();
    void OnClicpMove(Ref<ClipPanel>);
    void UpdateHero();
};
