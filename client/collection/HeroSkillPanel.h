/*
 * Declares a panel with two templates that is handed its hero through Create.
 */
#pragma once

#include "client/ui/BasePanel.h"

class HeroVo;

/// A hero's skills.
class TEMPLATE("UI/SkillPanel/HeroSkillPanel") TEMPLATE("UI/SkillPanel/HeroSkillPanelEx") HeroSkillPanel
    : public BasePanel {
public:
    void Create(Ref<HeroVo> hero);
};
