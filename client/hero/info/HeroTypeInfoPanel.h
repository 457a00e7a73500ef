#pragma once

#include "client/ui/BasePanel.h"

class StaticHeroVo;

/// A hero's race, class and duty in battle.
class PANEL(HeroTypeInfoPanel, "UI/HeroTuJianPanel/HeroInfoPanel/HeroTypeInfoPanel") HeroTypeInfoPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtZhongZu;
    CHILD Ref<Label> txtDingWei;
    CHILD Ref<Label> txtZhiZe;
    Ref<StaticHeroVo> staticHeroVo;

    void Create(Ref<StaticHeroVo> hero);
};
