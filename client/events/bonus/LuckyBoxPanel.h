#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class SpriteAnimation;

/// The lucky boxes. A run opens all that are in hand: one request for each, a moment after the answer to the last.
class PANEL(LuckyBoxPanel, "UI/LuckyBoxPanel/LuckyBoxPanel") LuckyBoxPanel : public BasePanel {
public:
    CHILD Ref<Label> ActivityTime;
    CHILD Ref<Label> NumHaveGet;
    CHILD Ref<Label> NumRemainGet;
    CHILD Ref<Node> BtnOpenAll;
    Ref<Node> BtnChongzhi;
    CHILD Ref<SpriteAnimation> eftBaoXiangKai;
    CHILD Ref<SpriteAnimation> eftBaoXiangKaiXunHuan;
    CHILD Ref<Label> txtChongZhi1;
    CHILD Ref<Label> txtChongZhi2;
    CHILD Ref<Label> txtChongZhi3;
    CHILD Ref<Label> txtChongZhi4;
    CHILD Ref<Label> txtChongZhi5;
    int totalBoxNum = 88;  // the most that one event gives
    bool ifOpen = false;   // a run is under way

    void OnStart() override;
    void Remove() override;
    void RefreshUI(Value message);
    void BtnClick(Ref<Node> clicked);
    void StartOpenBox();
    void OpenBox(Value message);
    void SendOpenPkt(Value);

private:
    /// A run has one timer at a time.
    void Schedule(Callback<void(Value)> step, float seconds);
    /// Ends the run: after the last box, or when one was refused or its answer is lost.
    void Rest(Value);

    OpenRequest opening;
};
