/*
 * Slides a drawer of buttons in and out and sizes it to the buttons that are active. Opening and
 * closing both end in `Slide`, which keeps the tween, the two handles, the dots and `ifOpen` in
 * step. A timer, started and cancelled through events as well as from here, closes the drawer.
 * `Fit` sets the end points that the tween runs between, so it has to run again when the set of
 * active buttons changes.
 */
#include "client/mainhub/MainPanelBtnFit.h"

#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"

void MainPanelBtnFit::OnStart() {
    OnClick(Bind(this, &MainPanelBtnFit::BtnClick), btnOpen, btnClose);
    listening.Add(GameEventTypeDefine::CloseMainBtns, Bind(this, &MainPanelBtnFit::DelayClose));
    listening.Add(GameEventTypeDefine::OpenMainBtns, Bind(this, &MainPanelBtnFit::DelayCloseOff));
    Fit();
}

void MainPanelBtnFit::OnDestroy() {
    ListeningComponent::OnDestroy();
    DelayCloseOff({});
}

void MainPanelBtnFit::Init() {
    // A timer left from an earlier opening would otherwise cut this one short.
    DelayCloseOff({});
    tw->ResetToBeginning();
    Open({});
    DelayClose({});
}

void MainPanelBtnFit::Open(Value) { Slide(true); }

void MainPanelBtnFit::Close(Value) {
    DelayCloseOff({});
    Slide(false);
}

void MainPanelBtnFit::Slide(bool open) {
    ifOpen = open;
    tw->Play(open);
    ptContainer->Active(!open);
    btnOpen->Active(!open);
    btnClose->Active(open);
}

void MainPanelBtnFit::DelayClose(Value) {
    constexpr float OpenSeconds = 5;
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &MainPanelBtnFit::Close), OpenSeconds, {}, GetNode());
}

void MainPanelBtnFit::DelayCloseOff(Value) {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &MainPanelBtnFit::Close));
}

void MainPanelBtnFit::BtnClick(Ref<Node> btn) {
    if (btn->Name() == "btnOpen") {
        Open({});
        DelayClose({});
    } else if (btn->Name() == "btnClose") {
        Close({});
    }
}

void MainPanelBtnFit::Fit() {
    constexpr int Columns = 6, CellWidth = 100, CellHeight = 120, RowHeight = 100, HandleWidth = 97;
    constexpr float ScreenEdge = -360, Protruding = 70;
    auto moveAlong = [](const Ref<Widget>& widget, int x) {
        widget->GetNode()->Position({static_cast<float>(x), widget->GetNode()->Position().y, 0});
    };

    int rowWidth = 0;
    for (const Ref<Widget>& button : *btns1) {
        if (!button->GetNode()->Active()) continue;
        moveAlong(button, rowWidth);
        rowWidth += button->Width();
    }
    container1->Width(rowWidth);

    int cells = 0;
    for (const Ref<Widget>& button : *btns2) {
        if (!button->GetNode()->Active()) continue;
        // The eighth active button has `cells` 7, so column 1 and row 1, which puts it at (100,
        // -120).
        int column = cells % Columns, row = cells / Columns;
        button->GetNode()->Position({static_cast<float>(column * CellWidth), static_cast<float>(-row * CellHeight), 0});
        ++cells;
    }
    container2->Width(std::min(cells, Columns) * CellWidth);

    const int width = rowWidth + HandleWidth;
    // The division rounds up: 8 cells take 13 / 6 = 2 rows and a height of 340, and no cells leave
    // the 100 of the row.
    bg->Size(width, (cells + Columns - 1) / Columns * CellHeight + RowHeight);
    moveAlong(bg, width);
    container->Width(width);
    const float y = container->GetNode()->Position().y;
    // With a row of 200 the width is 297 and the shut position -587, so 70 units stay in view.
    tw->from = {ScreenEdge + Protruding - static_cast<float>(width), y, 0};
    tw->to = {ScreenEdge, y, 0};
    if (!ifOpen) container->GetNode()->Position(tw->from);
}
