/*
 * Declares two panels of the same build: two bars, an end time and a countdown that OnFrame
 * redraws. They differ in the id list they show and in where targetTime comes from, which OnStart
 * must set before the first frame.
 */
#pragma once

#include "client/ui/BasePanel.h"

class MeiZhouLiBaoBar;

/// The weekly packs, on offer until midnight.
class PANEL(MeiZhouLiBaoPanel, "UI/ChongZhiPanel/LiBaoPanel/MeiZhouLiBaoPanel") MeiZhouLiBaoPanel : public BasePanel {
public:
    CHILDREN(2) RefList<MeiZhouLiBaoBar> bars;
    CHILD Ref<Label> txtCountDown1;
    CHILD Ref<Label> txtCountDown2;
    int64_t targetTime = 0;

    void ShowView(Value);

    void OnStart() override;
    void OnFrame() override;
};

/// The equipment packs.
class PANEL(ZhuangBeiLiBaoPanel, "UI/ChongZhiPanel/LiBaoPanel/ZhuangBeiLiBaoPanel") ZhuangBeiLiBaoPanel
    : public BasePanel {
public:
    CHILDREN(2) RefList<MeiZhouLiBaoBar> bars;
    CHILD Ref<Label> txtCountDown;
    int64_t targetTime = 0;

    void ShowView(Value);

    void OnStart() override;
    void OnFrame() override;
};
