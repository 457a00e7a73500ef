/*
 * Declares a panel that is handed its hero through Create.
 */
#pragma once

#include "client/ui/BasePanel.h"

class HeroVo;

/// A hero's bonds.
class TEMPLATE("UI/HeroPanel/jibanPanel/HeroJiBanPanel") HeroJiBanPanel : public BasePanel {
public:
    void Create(Ref<HeroVo> hero);
};
