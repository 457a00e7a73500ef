#pragma once

#include "engine/prelude.h"

class HeroVo;

/// The equipment tab of the hero panel.
class TEMPLATE("UI/HeroPanel/New/HeroPanelEquipComponent") HeroPanelEquipComponent : public Component {
public:
    Ref<HeroVo> nowHero;

    /// `depth` is that of the hero panel.
    void Create(Ref<HeroVo> hero, int depth);
    void UpdateZhuangBeiPt(bool show);
};
