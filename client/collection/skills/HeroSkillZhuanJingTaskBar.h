#pragma once

#include "client/hero/rebirth/ZhuanShengTaskBar.h"

/// A task on the way to a mastery.
class TEMPLATE("UI/SkillPanel/HeroSkillZhuanJingTaskBar") HeroSkillZhuanJingTaskBar : public ZhuanShengTaskBar {
public:
    void BtnClick(Ref<Node> clicked) override;
};
