#pragma once

#include "engine/prelude.h"

class StaticHeroVo;

/// A hero whose picture the player may take as his own, dark until he has the hero.
class TEMPLATE("UI/SetPanel/HeadIconCell") HeadIconCell : public Component {
public:
    Ref<StaticHeroVo> heroVo;
    CHILD Ref<Image> imgIcon;
    bool haveHero = false;

    void Create(Ref<StaticHeroVo> hero);
    void Show();
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
