#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class StaticShenQiVo;

/// The entrance to the artifacts: a strip of all of them, and their heroes in a grid that is filtered by class.
class PANEL(ShenQiListPanel, "UI/ShenQiPanel/ShenQiListPanel") ShenQiListPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<EndlessScrollView> huobanScroller;
    CHILD Ref<EndlessScrollView> tabScrollView;
    CHILD Ref<Node> tsSelect;  // the class that stands here is chosen
    int nowSortPos = -1;       // -1: all classes
    bool moveToTop = true;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD Ref<Node> centerGroup;
    RefList<StaticShenQiVo> shenqiList = NewList();

    void OnCreate() override;
    void OnStart() override;
    void Remove() override;
    void OpenShenQi(int templateId);
    void Show(Value data);
    void ShowPosBar();
    void OnUpdateView(Value data);
    void ShowHero(Value data);
    void UpdateHero(Value data);
    void SpringOnFinished(int pos);
    /// The one being worked on, then those of the player's heroes.
    int SortShenQi(Ref<StaticShenQiVo> a, Ref<StaticShenQiVo> b);
    void MoveList(Value templateId);
    void OnClicpMove(Ref<ClipPanel> panel);

private:
    void SortList();
    void FitGrid();

    int shownFirst = 0;  // the template that was asked for before the strip was filled
};
