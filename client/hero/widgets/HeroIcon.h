#pragma once

#include "engine/prelude.h"

class HeroVo;
class SimpleHeroVo;
class StaticHeroVo;

/// The square icon of a hero: portrait, quality, level, grade, stars and class. Whoever wants its taps listens on its
/// node.
class TEMPLATE("UI/HeroPanel/HeroIcon") HeroIcon : public Component {
public:
    CHILD Ref<Label> txtLevel;
    CHILD_OR_NONE Ref<Label> txtJie;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> iconBg;
    CHILD_OR_NONE Ref<Sprite> imgType;
    CHILDREN(6) RefList<Node> xxs = NewList();
    Ref<HeroVo> heroVo;
    Ref<SimpleHeroVo> simpleVo;  // is shown when both are set
    Ref<StaticHeroVo> staticHero;

    /// None shows the empty icon.
    void CreateHeroVo(Ref<HeroVo> hero);
    /// None hides the whole icon, and only another summary shows it again.
    void CreateRankIcon(Ref<SimpleHeroVo> summary);
    /// Leaves portrait and quality, until the next fill.
    void HideInfo();
    void Show();
    void BtnClick(Ref<Node> clicked);

    void OnCreate() override;

private:
    void ShowNumbers();
    void ShowTemplate();
    void HideParts();
};
