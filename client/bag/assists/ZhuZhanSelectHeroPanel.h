#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class StaticHeroVo;

/// Everybody who can have assists.
class PANEL(ZhuZhanSelectHeroPanel, "UI/ZhuZhanPanel/ZhuZhanSelectHeroPanel") ZhuZhanSelectHeroPanel
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> myScroller;

    void SuperAwake() override;
    /// The better quality first, then the lower id.
    int Sort(Ref<StaticHeroVo> a, Ref<StaticHeroVo> b);
};
