#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/DrawerPanel.h"
#include "client/ui/lists/SelfScrollBar.h"

class DropItem;
class SelfScrollView;
class StaticZhenYingZhanTaskVo;

/// One task of the camp war; its data is the task's row.
class TEMPLATE("UI/ZhenYingZhanPanel/ZhenYingZhanTaskPanel/ZhenYingZhanTaskBar") ZhenYingZhanTaskBar
    : public SelfScrollBar {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtTime;  // the progress
    CHILD Ref<Node> btnDo;     // marks a task under way
    CHILD Ref<Node> btnFinish;
    CHILD Ref<Node> btnLingQu;
    Ref<StaticZhenYingZhanTaskVo> staticVo;
    CHILDREN(4) RefList<DropItem> drops = NewList();

    void Create(Value data) override;
    void Show();
    void ClickBtn(Ref<Node> clicked);

    void OnStart() override;

private:
    void ShowRewards();

    OpenRequest claim;
};

/// All tasks of the camp war, those that can be claimed before those under way.
class PANEL(ZhenYingZhanTaskPanel,
            "UI/ZhenYingZhanPanel/ZhenYingZhanTaskPanel/ZhenYingZhanTaskPanel") ZhenYingZhanTaskPanel
    : public DrawerPanel {
public:
    CHILD Ref<SelfScrollView> myScroller;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD_OR_NONE Ref<Node> topPoint;

    void ShowView(Value);
    static int Sort(Ref<StaticZhenYingZhanTaskVo> s1, Ref<StaticZhenYingZhanTaskVo> s2);

    void OnStart() override;
};
