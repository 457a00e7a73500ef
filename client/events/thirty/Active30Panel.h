#pragma once

#include "client/events/days/DayTaskBox.h"
#include "client/ui/DrawerPanel.h"
#include "engine/reflect/State.h"

class Active15Vo;
class Active30TotalCell;
class DropItem;
class EndlessScrollView;
class SelectGroup;
class StaticActive15Vo;

/// A chest of the 30-day event. One with a `drop2` shows that in place of its reward once the event is over.
class Active30Box : public DayTaskBox {
public:
    CHILD Ref<DropItem> drop1;
    CHILD_OR_NONE Ref<Node> drop2;
    Ref<StaticActive15Vo> staticVo;
    Ref<Active15Vo> vo;
    int64_t endTick = 0;
    bool bl = false;  // it was drawn after the end

    void Create(Ref<StaticActive15Vo> row);
    void Show();
    void OnFrame() override;

protected:
    void Preview() override;
};

/// The 30-day event: groups of tasks under three tabs, whose points lead to a skin.
class PANEL(Active30Panel, "UI/ActivePanel/Active30Panel/Active30Panel") Active30Panel : public DrawerPanel {
public:
    /// The group that was claimed last; its row plays an effect when it is drawn next.
    LIVES_WITH(Scene) static Ref<Active30TotalCell> eftVo;

    CHILD Ref<SelectGroup> radioGroup;
    CHILD Ref<EndlessScrollView> myScroller;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILDREN(6) RefList<Active30Box> boxes = NewList();
    CHILD Ref<Sprite> imgProgress;
    CHILD Ref<Label> txtProgress;
    CHILD Ref<Sprite> imgTimeProgress;
    CHILD Ref<Label> txtEndTime;
    CHILD Ref<Node> shoujiPt;
    CHILD Ref<Node> zhaomupt;
    CHILD Ref<Node> jinjiePt;
    CHILD Ref<Node> btnOpenSkin;
    CHILD Ref<Node> groupPiFu;
    CHILD Ref<Node> groupZuanShi;
    RefList<StaticActive15Vo> items = NewList();  // the rows of the chosen tab
    Ref<List<std::string>> txt_units = NewList();
    int64_t endTick = 0;
    bool ifScroll = false;

    void OnStart() override;
    void OnFrame() override;
    void ChangeSelect(int tab);
    void ShowView(Value message);
    void UpdatePt();
    void BtnClick(Ref<Node> clicked);

private:
    int64_t shownSecond = -1;
};
