#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class HeroVo;

/// The heroes of all three teams, to choose one for the slot that was announced. Only scripts open it.
class PANEL(WeiMianZhanTiaoZhanHeroSelectPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanTiaoZhanPanel/WeiMianZhanTiaoZhanHeroSelectPanel")
    WeiMianZhanTiaoZhanHeroSelectPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;

    static int SortHero(Ref<HeroVo> h1, Ref<HeroVo> h2);
    void ShowView(Value);

    void OnStart() override;
};
