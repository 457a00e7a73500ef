#pragma once

#include "client/events/days/DayTaskBar.h"
#include "client/events/days/DayTaskBox.h"
#include "client/events/days/DayTaskPanel.h"
#include "engine/prelude.h"

class Active15Vo;
class EndlessScrollView;
class StaticActive15Vo;

/// A task of the 15-day event.
class TEMPLATE("UI/ActivePanel/Active15Panel/Active15Bar") Active15Bar : public DayTaskBar {
public:
    Ref<StaticActive15Vo> staticVo;

    void Create(Value data) override;
    void Show();
};

/// A chest of the 15-day event. Only the one with the hero can be looked into.
class Active15Box : public DayTaskBox {
public:
    Ref<StaticActive15Vo> staticVo;
    Ref<Active15Vo> vo;

    void Create(Ref<StaticActive15Vo> row);
    void Show();

protected:
    void Preview() override;
};

/// The tasks of the 15-day event.
class PANEL(Active15Panel, "UI/ActivePanel/Active15Panel/Active15Panel") Active15Panel : public DayTaskPanel {
public:
    CHILD Ref<EndlessScrollView> myScroller;
    CHILD Ref<Sprite> selfProgressBar;
    CHILD Ref<Node> objBox;
    CHILDREN(5) RefList<Active15Box> boxes = NewList();
    // For a page of packs behind the last day, which an update may bring.
    CHILD Ref<EndlessScrollView> myScrollerLiBao;
    CHILD Ref<Node> meiRiPt;
    CHILD Ref<Node> kaiFuPt;
    CHILD Ref<Node> fanLiPt;

    void OnStart() override;
    void ShowView(Value message) override;
    void radioChangeHandler(int day) override;
    int Sort(Ref<StaticActive15Vo> a, Ref<StaticActive15Vo> b);
    void UpdateBoxPt();
    void UpdateFanLiPt();

protected:
    void ShowEvent() override;
};
