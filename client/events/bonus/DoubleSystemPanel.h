#pragma once

#include "client/ui/BasePanel.h"

/// The name of a system whose rewards are doubled now; it leads to the system's tip.
class TEMPLATE("UI/DoubleSystemPanel/DoubleTitleCell") DoubleTitleCell : public Component {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Sprite> imgSign;
    Ref<Widget> container;
    int type = 0;

    void OnCreate() override;
    void Create(int system);
    void BtnClick(Ref<Node> clicked);
};

/// The systems whose rewards are doubled now. Their numbers are those of `ActiveXueJingModel::DoubleSystem`.
class PANEL(DoubleSystemPanel, "UI/DoubleSystemPanel/DoubleSystemPanel") DoubleSystemPanel : public BasePanel {
public:
    CHILD Ref<Widget> container;

    void OnStart() override;
    void ShowView();
};

/// What is doubled in one system, and the way there.
class PANEL(DoubleTipPanel, "UI/DoubleSystemPanel/DoubleTipPanel") DoubleTipPanel : public BasePanel {
public:
    CHILD Ref<Node> btnGo;
    CHILD Ref<Node> weikaifang;
    CHILDREN(9) RefList<Label> txts = NewList();
    int type = 0;

    void OnStart() override;
    void Create(int system);
    void BtnClick(Ref<Node> clicked);
};
