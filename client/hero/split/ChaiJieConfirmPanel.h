#pragma once

#include "client/ui/BasePanel.h"

class HeroIcon;
class HeroVo;
class StaticHeroVo;

/// The last question before a split.
class PANEL(ChaiJieConfirmPanel, "UI/ChaiJiePanel/ChaiJieConfirmPanel") ChaiJieConfirmPanel : public BasePanel {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<HeroIcon> hero1;
    CHILD Ref<HeroIcon> hero2;
    CHILD Ref<Node> btnOK;
    Ref<HeroVo> vo1;  // the hero with a grade less
    Ref<HeroVo> vo2;  // the new copy
    Ref<StaticHeroVo> staticHero;

    void Create(Ref<HeroVo> hero1, Ref<HeroVo> hero2, Ref<StaticHeroVo> staticHero);
    void BtnClick(Ref<Node> clicked);
    void SuperAwake() override;
};
