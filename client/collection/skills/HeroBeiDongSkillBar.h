#pragma once

#include "client/ui/lists/SelfScrollBar.h"

class HeroSkillBar;

/// Two passive skills side by side.
class HeroBeiDongSkillBar : public SelfScrollBar {
public:
    CHILD Ref<HeroSkillBar> skill0;
    CHILD Ref<HeroSkillBar> skill1;

    /// The data is a list of two `SkillVo`.
    void Create(Value data) override;
};
