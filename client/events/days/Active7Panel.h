/*
 * The row and chest widgets each keep a table row and join it with the player's progress again on
 * every Show, so a redraw needs no new row. The panel chooses which rows they get.
 */
#pragma once

#include "client/events/days/DayTaskBar.h"
#include "client/events/days/DayTaskBox.h"
#include "client/events/days/DayTaskPanel.h"
#include "engine/prelude.h"

class Active7Vo;
class EndlessScrollView;
class StaticActive7Vo;

/// A task of the seven-day event.
class TEMPLATE("UI/ActivePanel/Active7Panel/Active7Bar") Active7Bar : public DayTaskBar {
public:
    Ref<StaticActive7Vo> staticVo;

    void Create(Value data) override;
    void Show();
};

/// A chest of the seven-day event.
class Active7Box : public DayTaskBox {
public:
    Ref<StaticActive7Vo> staticVo;
    // The player's entry, null while the model has none. The drawing goes by `task` instead.
    Ref<Active7Vo> vo;

    void Create(Ref<StaticActive7Vo> row);
    void Show();
};

/// The seven-day event.
class PANEL(Active7Panel, "UI/ActivePanel/Active7Panel/Active7Panel") Active7Panel : public DayTaskPanel {
public:
    CHILD Ref<EndlessScrollView> myScroller;
    CHILD Ref<Sprite> progress;
    CHILD Ref<Sprite> bgSprite;
    CHILDREN(5) RefList<Active7Box> boxes = NewList();
    int activeType = 7;  // the event's length in days

    void OnStart() override;
    // Negative puts `a` first, zero leaves the two equal.
    int Sort(Ref<StaticActive7Vo> a, Ref<StaticActive7Vo> b);

protected:
    void ShowEvent() override;
};
