#pragma once

#include "client/ui/BasePanel.h"

class HeroVo;

/// Elixirs raise a hero's attributes for good.
// TODO: show the five attributes with their caps and locks, and use elixirs.
class TEMPLATE("UI/HeroDanYaoPanel/HeroDanYaoPanel") HeroDanYaoPanel : public BasePanel {
public:
    Ref<HeroVo> nowHero;

    void Create(Ref<HeroVo> hero);
};
