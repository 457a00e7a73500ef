#pragma once

#include "client/ui/BasePanel.h"

class HeroVo;
class SelfScrollView;

/// The heroes who can still join the plane war's teams.
class PANEL(WeiMianZhanHeroSelectPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanBuZhenPanel/WeiMianZhanHeroSelectPanel") WeiMianZhanHeroSelectPanel
    : public BasePanel {
public:
    CHILD Ref<SelfScrollView> scroller;
    CHILD Ref<Node> objEmpty;

    /// Only the best qualities fight here; not the main character, nor anybody seated in the collection hall.
    static bool MayFight(Ref<HeroVo> hero);
    static int SortHero(Ref<HeroVo> h1, Ref<HeroVo> h2);
    void ShowView(Value);

    void OnStart() override;
};
