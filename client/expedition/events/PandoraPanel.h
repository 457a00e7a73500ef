#pragma once

#include "client/expedition/events/YuanZhengEventPanel.h"

class DropItem;

/// Tells what kind of box was found. What is in it follows when the panel is closed.
class PANEL(PandoraInfoPanel, "UI/YuanZhengPanel/PandoraPanel/PandoraInfoPanel") PandoraInfoPanel
    : public YuanZhengEventPanel {
public:
    CHILD Ref<Label> txtDesc;

    void Show(Value) override;

protected:
    void Proceed() override;
};

/// The reward or the effect that was in a box.
class PANEL(PandoraPanel, "UI/YuanZhengPanel/PandoraPanel/PandoraPanel") PandoraPanel : public YuanZhengEventPanel {
public:
    CHILD Ref<Node> btnOk;
    CHILD Ref<Node> groupReward;
    CHILD Ref<DropItem> drop;
    CHILD Ref<Node> groupEvent;
    CHILD Ref<Label> txtEventDesc;
    CHILD Ref<Image> imgIcon;

    void Show(Value) override;
    void BtnClose(Ref<Node>);

    void OnStart() override;
};
