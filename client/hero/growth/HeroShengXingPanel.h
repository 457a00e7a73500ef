#pragma once

#include "client/hero/growth/HeroGrowthPage.h"

class StaticHeroVo;

/// The star-up page: five heroes with as many stars give one more.
class HeroShengXingPanel : public HeroGrowthPage {
public:
    static constexpr int HeroesNeeded = 5;
    static constexpr int MostStars = 6;

    CHILD Ref<Label> txtGouLiang;
    Ref<StaticHeroVo> staticHeroVo;
    bool ifRareS = false;

    /// The tab was chosen: nobody is chosen yet.
    void ChangePage(Ref<HeroVo> hero, CallBackFunctionWithInt cb);
    void ChangeHero(Ref<HeroVo> hero, CallBackFunctionWithInt cb);
    void BtnClick(Ref<Node> clicked);
    // Orders for scripts; see `HeroOrder`. The first begins with the fewest stars.
    static int SortHero(Ref<HeroVo> a, Ref<HeroVo> b);
    static int SortHero2(Ref<HeroVo> a, Ref<HeroVo> b);

    void OnStart() override;

private:
    void ShowView(Value);
    void ConfirmOk(Value);
    void AskLastStar(Value);
    void ConfirmLastStar(Value);
    bool SendRequest();
};
