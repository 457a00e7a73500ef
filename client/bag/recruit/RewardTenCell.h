#pragma once

#include "engine/prelude.h"

class StaticHeroVo;

/// One card of a ten pull.
class RewardTenCell : public Component {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Sprite> imgColorBg1;
    CHILD Ref<Sprite> imgColorBg2;
    CHILD Ref<TweenPosition> tw;  // flies it in
    CHILD Ref<Node> tsEffect;
    Ref<StaticHeroVo> staticHero;

    void Create(Ref<StaticHeroVo> hero);
    void Show();
    /// The template calls it when the card has landed.
    void ShowEft();
};
