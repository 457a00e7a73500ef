#pragma once

#include "client/hero/split/ChaiJieView.h"

/// What came of a split.
class PANEL(ChaiJieResultPanel, "UI/ChaiJiePanel/ChaiJieResultPanel") ChaiJieResultPanel : public ChaiJieView {
public:
    /// `lastHero` has the attributes from before the split.
    void Create(Ref<HeroVo> lastHero);
    void OnStart() override;
};
