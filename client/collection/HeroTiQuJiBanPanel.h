/*
 * Declares a panel whose Create takes the hero it is for.
 */
#pragma once

#include "client/ui/BasePanel.h"

class HeroVo;

/// Extracts a hero's bond.
class TEMPLATE("UI/HeroPanel/jibanPanel/HeroTiQuJiBanPanel") HeroTiQuJiBanPanel : public BasePanel {
public:
    void Create(Ref<HeroVo> hero);
};
