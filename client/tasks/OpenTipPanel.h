#pragma once

#include "client/ui/BasePanel.h"

class StaticJuQingDialogVo;

/// Tells what a feature is for when it opens for the first time. Closing it tells the server that the player knows.
class PANEL(OpenTipPanel, "UI/GuidePanel/OpenTipPanel") OpenTipPanel : public BasePanel {
public:
    CHILD Ref<Label> txtDesc;
    Ref<StaticJuQingDialogVo> vo;

    void Create(Ref<StaticJuQingDialogVo> vo);
    void Remove() override;
};
