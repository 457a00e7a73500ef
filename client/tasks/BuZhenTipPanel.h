#pragma once

#include "client/ui/BasePanel.h"

class StaticJuQingDialogVo;

/// Advice on where heroes should stand, for a player who followed a bubble to the formation page.
class PANEL(BuZhenTipPanel, "UI/GuidePanel/BuZhenTipPanel") BuZhenTipPanel : public BasePanel {
public:
    CHILD Ref<Label> txtDesc;
    Ref<StaticJuQingDialogVo> vo;

    void Create(Ref<StaticJuQingDialogVo> vo);
};
