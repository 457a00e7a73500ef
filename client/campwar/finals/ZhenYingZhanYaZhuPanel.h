#pragma once

#include "client/arena/wars/BettingPanel.h"
#include "engine/reflect/State.h"

class HeroIcon;
class HeroStarComponent;
class StaticZhenYingZhanYaZhuVo;
class ZhenYingBiWuVo;

/// Takes a bet on a match of the camp war's finals.
class PANEL(ZhenYingZhanYaZhuPanel,
            "UI/ZhenYingZhanPanel/ZhenYingZhanJueZhanPanel/ZhenYingZhanYaZhuPanel") ZhenYingZhanYaZhuPanel
    : public BettingPanel {
public:
    LIVES_WITH(Scene) static int lastChoose;  // the tier of stakes that the player chose last

    CHILD Ref<Node> group;  // hidden until the match has arrived
    // The digit is the player, the letter his team.
    CHILD Ref<Label> txtZhanLi1a;
    CHILD Ref<Label> txtZhanLi1b;
    CHILD Ref<Label> txtZhanLi1c;
    CHILD Ref<Label> txtZhanLi2a;
    CHILD Ref<Label> txtZhanLi2b;
    CHILD Ref<Label> txtZhanLi2c;
    CHILDREN(6) RefList<HeroIcon> heroIconLst1a = NewList();
    CHILDREN(6) RefList<HeroIcon> heroIconLst1b = NewList();
    CHILDREN(6) RefList<HeroIcon> heroIconLst1c = NewList();
    CHILDREN(6) RefList<HeroIcon> heroIconLst2a = NewList();
    CHILDREN(6) RefList<HeroIcon> heroIconLst2b = NewList();
    CHILDREN(6) RefList<HeroIcon> heroIconLst2c = NewList();
    CHILD Ref<HeroStarComponent> heroStar1;
    CHILD Ref<HeroStarComponent> heroStar2;
    CHILDREN(3) RefList<Image> spriteLst = NewList();  // the currency of the stakes
    Ref<ZhenYingBiWuVo> zhenYingVo;
    Ref<StaticZhenYingZhanYaZhuVo> staticZhenYingZhanYaZhuVo;

    void Create(Ref<ZhenYingBiWuVo> match);
    void Show(Value);

    void SuperAwake() override;

protected:
    void PlaceBet(Ref<BetSide> side, int stake) override;
    void RememberTier(int tier) override;

private:
    bool KnowsCurrency();
    void ShowCurrency();
    void ShowTeams();
};
