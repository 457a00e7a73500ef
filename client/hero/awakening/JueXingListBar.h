#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class HeroVo;
class SpineHeroView;
class StaticJueXingVo;

/// One awakening, with the figure of its look.
class TEMPLATE("UI/JueXingPanel/JueXingListBar") JueXingListBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> renwuzhong;
    CHILD Ref<Node> yijuexing;
    CHILD Ref<Node> weijuexing;
    CHILD Ref<Node> weihuode;
    CHILD Ref<Node> tsHeroView;
    Ref<StaticJueXingVo> staticJueXingVo;
    Ref<HeroVo> heroVo;  // the player's copy of the highest grade
    Ref<SpineHeroView> heroView;

    void Create(Value data) override;
    void BtnClick(Ref<Node> clicked) override;
};
