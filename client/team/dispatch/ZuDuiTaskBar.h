#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class DropItem;
class HeroIcon;
class MyDateTime;
class StaticZuDuiTaskVo;
class ZuDuiTaskVo;

/// One task: open, perhaps with a planned party, running with its countdown, ended, or claimed.
class TEMPLATE("UI/ZuDuiZhanPanel/ZuDuiTaskBar") ZuDuiTaskBar : public EndlessScrollerBar {
public:
    Ref<ZuDuiTaskVo> taskVo;
    Ref<StaticZuDuiTaskVo> staticTaskVo;
    CHILD Ref<DropItem> drop;
    CHILDREN(3) RefList<HeroIcon> heros = NewList();
    CHILD Ref<Label> txtTaskName;
    CHILD Ref<Label> txtMyDamage;
    CHILD Ref<Label> txtTeamDamage;
    CHILD Ref<Label> txtProgress;  // the countdown
    CHILD Ref<Node> btnPaiQian;
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> imgYiLingQu;       // claimed
    CHILD Ref<Node> imgJingXingZhong;  // running
    bool ifUpdate = false;             // the countdown runs
    Ref<MyDateTime> tm;

    void OnStart() override;
    void OnFrame() override;
    void Create(Value task) override;
    void Show();
    /// Shows the planned party of an open task.
    void AddShow();
    void BtnClick(Ref<Node> clicked) override;

private:
    void ShowParty(Ref<List<int>> templates);
    void ShowCountdown();

    OpenRequest claiming;
};
