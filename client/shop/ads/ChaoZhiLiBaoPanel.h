#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class SelectGroup;
class StaticChongZhiVo;

/// The value packs of the day, the week and the month, each tab with a free box; a fourth tab has the videos.
class PANEL(ChaoZhiLiBaoPanel, "UI/ChongZhiPanel/ChaoZhiPanel/ChaoZhiLiBaoPanel") ChaoZhiLiBaoPanel : public BasePanel {
public:
    // The tabs. The first three are also the periods of packs and boxes.
    static constexpr int DayTab = 1;
    static constexpr int WeekTab = 2;
    static constexpr int MonthTab = 3;
    static constexpr int VideoTab = 4;

    CHILD Ref<Node> btnRiLiBaoYiJian;
    CHILD Ref<Label> textYiJianPrice;
    CHILD Ref<Node> ptDay;
    CHILD Ref<Node> ptWeek;
    CHILD Ref<Node> ptMonth;
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<EndlessScrollView> scrollView;
    CHILD Ref<Node> videoPage;
    RefList<StaticChongZhiVo> staticVos;
    RefList<StaticChongZhiVo> tempVos1 = NewList();  // still to be had
    RefList<StaticChongZhiVo> tempVos2 = NewList();  // bought or claimed
    int nowType = DayTab;

    void Create(int tab);
    void ChangeSelect(int tab);
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void SortPacks();
    void ShowPacks();
};
