#pragma once

#include "client/stage/buttons/BriefNotice.h"

/// What the bonus on experience is made of.
class PANEL(ZhuanShenExpTipPanel, "UI/GameLevelPanel/ZhuanShenExpTipPanel") ZhuanShenExpTipPanel : public BriefNotice {
public:
    CHILD Ref<Label> txtAdd;
    CHILD Ref<Widget> bubble;  // as high as its rows
    CHILD Ref<Widget> widgetContainer;
    CHILD Ref<Widget> objZhuanSheng;  // after a rebirth
    CHILD Ref<Widget> objLaoQu;       // for coming back
    CHILD Ref<Widget> objActive30;    // for a skin

    void OnStart() override;
};
