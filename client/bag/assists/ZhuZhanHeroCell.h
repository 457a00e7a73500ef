#pragma once

#include "engine/prelude.h"

class HeroIcon;
class HeroVo;
class StaticZhuZhanVo;
class ZhuZhanVo;

/// A candidate for an assist slot.
class ZhuZhanHeroCell : public Component {
public:
    CHILD Ref<HeroIcon> heroIcon;
    CHILD Ref<Node> zhuanshu;  // he is the slot's exclusive hero
    Ref<HeroVo> heroVo;
    Ref<ZhuZhanVo> zhuzhanVo;
    Ref<StaticZhuZhanVo> staticZhuZhanVo;
    int pos = 0;

    void OnCreate() override;
    /// A list of the hero, the owner's record and row, and the slot; none for an empty place.
    void Create(Value entry);
    void BtnClick(Ref<Node> clicked);
};
