#pragma once

#include "client/arena/wars/TeamsBettingPanel.h"
#include "engine/reflect/State.h"

class HeroStarComponent;
class StaticZhenYingZhanYaZhuVo;
class ZhenYingBiWuVo;

/// Takes a bet on a match of the camp war's finals.
class PANEL(ZhenYingZhanYaZhuPanel,
            "UI/ZhenYingZhanPanel/ZhenYingZhanJueZhanPanel/ZhenYingZhanYaZhuPanel") ZhenYingZhanYaZhuPanel
    : public TeamsBettingPanel {
public:
    LIVES_WITH(Run) static int lastChoose;  // the tier of stakes that the player chose last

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
    void ShowCurrency();
    void ShowTeams();
};
