#pragma once

#include "client/ui/BasePanel.h"

/// What the player's rebirths add to all attributes. Only scripts open it.
class PANEL(ZhuanShengAttributePanel,
            "UI/HeroPanel/ZhuanShengTaskPanel/ZhuanShengAttributePanel") ZhuanShengAttributePanel : public BasePanel {
public:
    CHILD Ref<Label> txtZhuan;
    CHILD Ref<Label> txtAtt;

    void OnStart() override;
};
