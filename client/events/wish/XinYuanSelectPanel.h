#pragma once

#include "client/ui/BasePanel.h"

class HeroInfoPanel;
class StaticHeroVo;
class XinYuanSelectHeroCell;

/// All about the hero that is wished for, with the two others to change to.
class PANEL(XinYuanSelectPanel, "UI/ActivePanel/XinYuanPanel/XinYuanSelectPanel") XinYuanSelectPanel
    : public BasePanel {
public:
    CHILD Ref<HeroInfoPanel> heroInfoPanel;
    CHILDREN(3) RefList<XinYuanSelectHeroCell> cells = NewList();
    Ref<StaticHeroVo> showHeroVo;

    void OnStart() override;
    void ShowView(Value message);
};
