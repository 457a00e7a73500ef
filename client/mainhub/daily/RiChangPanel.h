#pragma once

#include "client/ui/BasePanel.h"

class ActiveTotalPanel;
class EverydayTaskPanel;
class RiChangFuBenPanel;
class SelectGroup;

/// The daily hub: challenges, tasks and activities, each on a tab with a dot that sums up what waits there.
class PANEL(RiChangPanel, "UI/RiChangPanel/RiChangPanel") RiChangPanel : public BasePanel {
public:
    static constexpr int Challenges = 1, Tasks = 2, Activities = 3;

    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Node> ptRiChang;
    CHILD Ref<Node> ptRenWu;
    CHILD Ref<Node> ptHuoDong;
    CHILD_OR_NONE Ref<RiChangFuBenPanel> RiChangFuBenPanelObj;
    CHILD_OR_NONE Ref<EverydayTaskPanel> EverydayTaskPanelObj;
    CHILD_OR_NONE Ref<ActiveTotalPanel> ActivePanelObj;
    int nowSelect = Activities;

    void radioChangeHandler(int index);
    void ShowView(Value);
    void UpdateRiChangPt(Value);
    void UpdateRenWuPt(Value);
    void UpdateHuoDongPt(Value);

    void OnStart() override;
};
