#pragma once

#include "client/ui/BasePanel.h"

/// How a mastery is won.
class TEMPLATE("UI/SkillPanel/HeroSkillZhuanJingRulePanel") HeroSkillZhuanJingRulePanel : public BasePanel {};
