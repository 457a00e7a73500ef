/*
 * Declares a panel that receives its hero through Create.
 */
#pragma once

#include "client/ui/BasePanel.h"

class HeroVo;

/// A hero's skins.
class TEMPLATE("UI/HeroTuJianPanel/HeroSkinPanel") HeroSkinPanel : public BasePanel {
public:
    void Create(Ref<HeroVo> hero);
};
