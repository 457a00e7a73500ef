#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/lists/SelfScrollBar.h"
#include "engine/ui/TouchArea.h"

class TanSuoCell;
class TanSuoVo;

/// One slot of the exploration: idle, running, finished, or waiting for the server after it was collected.
class TEMPLATE("UI/TanSuoPanel/TanSuoBar") TanSuoBar : public SelfScrollBar {
public:
    CHILDREN(6) RefList<TanSuoCell> heroIcons = NewList();
    CHILD Ref<Label> txtZhanLi;
    CHILD Ref<Label> txtTime;
    CHILD Ref<Node> btnStart;
    Ref<TouchArea> btnStartCollider;
    CHILD Ref<Node> btnGetNow;
    CHILD Ref<Node> btnGetting;
    CHILD Ref<Node> btnGet;
    CHILD Ref<Label> txtExp;
    CHILD Ref<Label> txtGold;
    CHILD Ref<Node> imgHuoDe;  // the amounts are earned
    CHILD Ref<Node> imgGaiLv;  // or expected
    CHILD Ref<Node> imgHui;    // covers `btnGetNow` in the first minute
    CHILD Ref<Label> txtCountDown;
    CHILD Ref<Node> imgPt;
    CHILD Ref<Label> imgName;
    CHILD Ref<Node> imgMask;
    CHILD Ref<Label> imgJieSuo;
    CHILD Ref<Node> groupInfo;
    Ref<TanSuoVo> tanSuoVo;
    int groupId = 0;  // the slot
    bool ifFrame = false;
    bool open = false;

    void OnCreate() override;
    void OnFrame() override;
    void Remove() override;
    void Create(Value slot) override;
    void Show(Value message);
    void FrameTime();
    void BtnClick(Ref<Node> clicked) override;

private:
    void ShowParty();
    void ShowDots(Value);
    void ShowRunning(int64_t now);
    /// For the whole twelve hours.
    void ShowFullYield(int64_t power);
    void ShowYield(int64_t exp, int64_t gold);
    /// With the hero who joins; none when one has left.
    void ChangeParty(Value hero);
    void Start();
    void Collect(Value);

    OpenRequest starting;
    /// Of any slot: there is one popup for what the last party brought.
    static OpenRequest collecting;
};
