/*
 * Declares the task window with its row and chest types. The panel feeds static rows to JiZiBar
 * and ActiveJiZiBox, and each looks up the live state itself when it is shown.
 */
#pragma once

#include "client/core/OpenRequest.h"
#include "client/events/days/DayTaskBox.h"
#include "client/events/days/DayTaskPanel.h"
#include "client/ui/lists/SelfScrollBar.h"
#include "engine/prelude.h"

class Active15Vo;
class BuyPanel;
class DropItem;
class SelfScrollView;
class StaticActive15Vo;

/// A task of the word event.
class TEMPLATE("UI/JiZiPanel/JiZiBar") JiZiBar : public SelfScrollBar {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtTime;  // the progress
    CHILD Ref<Node> btnDo;
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> btnFinish;
    CHILDREN(4) RefList<DropItem> drops = NewList();
    // Set by Create before Show, which relies on it.
    Ref<StaticActive15Vo> staticVo;

    void OnStart() override;
    void Create(Value data) override;
    void Show();
    void ClickBtn(Ref<Node> clicked);

private:
    // Taken by ClickBtn and closed by Create, so that repeated taps don't claim twice.
    OpenRequest claiming;
};

/// A chest of the word event.
class ActiveJiZiBox : public DayTaskBox {
public:
    Ref<StaticActive15Vo> staticVo;
    // The live record for staticVo->id, fetched again on each Show.
    Ref<Active15Vo> vo;

    void Create(Ref<StaticActive15Vo> row);
    void Show();

protected:
    void TrimItemPopup(Ref<BuyPanel> popup) override;
};

/// The tasks of the word event.
class PANEL(JiZiTaskPanel, "UI/JiZiPanel/JiZiTaskPanel") JiZiTaskPanel : public DayTaskPanel {
public:
    CHILD Ref<SelfScrollView> myScroller;
    CHILD Ref<Sprite> selfProgressBar;
    CHILDREN(4) RefList<ActiveJiZiBox> boxes = NewList();

    void OnStart() override;
    // Compares two rows by DayTask::SortKey of their progress.
    int Sort(Ref<StaticActive15Vo> a, Ref<StaticActive15Vo> b);

protected:
    void ShowEvent() override;
};
