#pragma once

#include "client/ui/BasePanel.h"

class StaticHeroVo;

/// A hero's story.
class TEMPLATE("UI/HeroPanel/HeroJuQingPanel") HeroJuQingPanel : public BasePanel {
public:
    void Create(Ref<StaticHeroVo> hero);
};
