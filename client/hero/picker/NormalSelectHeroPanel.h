#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class HeroVo;

/// Lets the player pick a hero for another feature.
///
/// The feature writes its own panel id to `UIDataModel::nowSelectNormalHeroPanel`, which decides who is offered, and
/// opens the picker. It gets the pick with the event `NormalSelectHero` and closes the picker itself.
class PANEL(HERO_NORMAL_SELECT_PANEL, "UI/HeroTuJianPanel/NormalSelectHeroPanel")
    PANEL(HeChengGuanNormalSelectHeroPanel, "UI/HeroTuJianPanel/HeChengGuanNormalSelectHeroPanel") NormalSelectHeroPanel
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> myScroller;
    CHILD_OR_NONE Ref<Node> objEmpty;

    void OnStart() override;
    void ShowView(Value message);
    /// Those appointed to a team boss first, then the better ones.
    static int SortRenMing(Ref<HeroVo> a, Ref<HeroVo> b);

private:
    static RefList<HeroVo> Candidates(PANEL_ID asker);
    static RefList<HeroVo> ForHallSeat();
    static RefList<HeroVo> ForExploration();
    static RefList<HeroVo> ForSynthesisTarget();
    static RefList<HeroVo> ForSynthesisMaterial();
    static RefList<HeroVo> ForAppointment();
    static RefList<HeroVo> ForHouse();
    static RefList<HeroVo> ForWorkPlace();
};
