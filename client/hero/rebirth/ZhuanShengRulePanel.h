#pragma once

#include "client/ui/BasePanel.h"

/// The rules of rebirth.
class TEMPLATE("UI/HeroPanel/ZhuanShengTaskPanel/ZhuanShengRulePanel") ZhuanShengRulePanel : public BasePanel {};
