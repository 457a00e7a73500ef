#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

/// A drawer of buttons at the left edge of the main screen: a row, and below it a grid. It shuts by itself after a
/// while, but not as long as a panel that was opened from it is up.
class TEMPLATE("UI/MainPanel/MainPanelBtnFit") MainPanelBtnFit : public ListeningComponent {
public:
    CHILD Ref<Widget> container;  // what slides
    Ref<Widget> container1;       // holds the row
    Ref<Widget> container2;       // holds the grid
    CHILD Ref<Widget> bg;
    RefList<Widget> btns1 = NewList();
    RefList<Widget> btns2 = NewList();
    CHILD Ref<Node> btnOpen;
    CHILD Ref<Node> btnClose;
    Ref<TweenPosition> tw;        // from shut to open
    CHILD Ref<Node> ptContainer;  // for dots that show while it is shut
    bool ifOpen = false;

    /// Shows the buttons for a moment.
    void Init();
    /// Lays out the active buttons; call it when one comes or goes.
    void Fit();
    void Open(Value);
    void Close(Value);
    void DelayClose(Value);
    void DelayCloseOff(Value);
    void BtnClick(Ref<Node> btn);

    void OnStart() override;
    void OnDestroy() override;

private:
    void Slide(bool open);
};
