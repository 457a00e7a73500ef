#pragma once

#include "engine/prelude.h"

class HeroVo;
class StaticHeroVo;
class StaticJueXingVo;

/// The awakened portrait of a hero, and how far his awakening is.
class TEMPLATE("UI/JueXingPanel/JueXingHeroCell") JueXingHeroCell : public Component {
public:
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> color;
    CHILD Ref<Node> renwuzhong;
    CHILD Ref<Node> yijuexing;
    CHILD Ref<Node> weijuexing;
    CHILD Ref<Node> weihuode;
    Ref<StaticJueXingVo> staticJueXingVo;
    Ref<StaticHeroVo> staticHeroVo;
    Ref<HeroVo> heroVo;  // the player's strongest copy

    /// None hides the cell.
    void Create(Ref<StaticJueXingVo> awakening);
    void BtnClick(Ref<Node> clicked);
    void OnStart() override;
};
