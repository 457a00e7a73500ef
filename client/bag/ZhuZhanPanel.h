/*
 * Declares a panel on its own UI template, created for one hero.
 */
#pragma once

#include "client/ui/BasePanel.h"

class StaticHeroVo;

/// A hero's assists.
class TEMPLATE("UI/ZhuZhanPanel/ZhuZhanPanel") ZhuZhanPanel : public BasePanel {
public:
    void Create(Ref<StaticHeroVo> hero);
};
