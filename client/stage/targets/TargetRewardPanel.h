#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class SelfCheckBox;
class StaticTargetRewardVo;

/// All stages that bring a reward. The server grants them by itself.
class PANEL(TargetRewardPanel, "UI/GameLevelPanel/TargetRewardPanel") TargetRewardPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<SelfCheckBox> selfCheckBox;

    void ShowView();
    /// Those that lie ahead first.
    int Sort(Ref<StaticTargetRewardVo> a, Ref<StaticTargetRewardVo> b);
    void Select(int);

    void OnStart() override;
};
