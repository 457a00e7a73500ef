#pragma once

#include "client/ui/BasePanel.h"

class Figure;
class StaticHeroVo;

/// A hero's full-body art, over the whole screen.
class PANEL(HeroLiHuiPanel, "UI/HeroPanel/New/HeroLiHuiPanel") HeroLiHuiPanel : public BasePanel {
public:
    CHILD Ref<Node> tsLiHui;
    Ref<StaticHeroVo> staticHero;
    Ref<Figure> anim;

    void Create(Ref<StaticHeroVo> hero);
};
