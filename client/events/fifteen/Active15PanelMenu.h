#pragma once

#include "client/ui/BasePanel.h"

/// The entrance of the 15-day event: tasks, two kinds of packs, and a rebate.
class PANEL(Active15PanelMenu, "UI/ActivePanel/Active15Panel/Active15PanelMenu") Active15PanelMenu : public BasePanel {
public:
    CHILD Ref<Node> btnRenWu;
    CHILD Ref<Node> btnMeiRi;
    CHILD Ref<Node> btnKaiFu;
    CHILD Ref<Node> btnFanLi;
    CHILD Ref<Node> ptRenWu;
    CHILD Ref<Node> ptMeiRi;
    CHILD Ref<Node> ptKaiFu;
    CHILD Ref<Node> ptFanLi;
    CHILD Ref<Label> txtTime0;
    CHILD Ref<Label> txtTime1;
    CHILD Ref<Label> txtTime2;
    CHILD Ref<Label> txtTime3;

    void OnStart() override;
    void UpdateFanLi(Value message);
    void UpdateBoxPt();
    void UpdateActive15(Value message);
    void BtnClick(Ref<Node> clicked);
};
