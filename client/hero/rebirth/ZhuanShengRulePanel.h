#pragma once

#include "client/ui/BasePanel.h"

/// The rules of rebirth.
class PANEL(ZhuanShengRulePanel, "UI/HeroPanel/ZhuanShengTaskPanel/ZhuanShengRulePanel") ZhuanShengRulePanel
    : public BasePanel {};
