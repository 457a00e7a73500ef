#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class StaticGuanKaJuQingVo;
class StaticMiaoShuVo;

/// A section of a chapter in the review, with a button that plays its stories again.
class TEMPLATE("UI/JuQingPanel/JuQingHuiGuPanel/JuQingHuiGuBar") JuQingHuiGuBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtInfo;
    CHILD Ref<Node> btnJuQing;
    Ref<StaticMiaoShuVo> staticVo;
    RefList<StaticGuanKaJuQingVo> guanQiaVo;  // those of the stages that were cleared

    void Create(Value section) override;
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;
};
