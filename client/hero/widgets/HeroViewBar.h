#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class HeroVo;
class SpineHeroView;

/// A hero in the hero panel's carousel. The row has a figure only while it is near the middle; taps show the moves.
class TEMPLATE("UI/HeroPanel/New/HeroViewBar") HeroViewBar : public EndlessScrollerBar {
public:
    CHILD Ref<Node> tsHero;
    Ref<SpineHeroView> heroView;
    Ref<Node> tsCenter;
    int nowState = 0;  // the move of the next tap
    Ref<HeroVo> nowHero;

    /// The data holds the hero and the node that marks the carousel's middle.
    void Create(Value data) override;
    void BtnClick(Ref<Node> clicked) override;
    void OnFrame() override;

private:
    void DestroyFigure();
};
