#pragma once

#include "client/ui/BasePanel.h"

/// How a mastery is won.
class PANEL(HeroSkillZhuanJingRulePanel, "UI/SkillPanel/HeroSkillZhuanJingRulePanel") HeroSkillZhuanJingRulePanel
    : public BasePanel {};
