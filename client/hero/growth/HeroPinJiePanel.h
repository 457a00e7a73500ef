#pragma once

#include "client/hero/growth/HeroGrowthPage.h"

/// The grade-up page: a second copy of a hero raises his grade.
class HeroPinJiePanel : public HeroGrowthPage {
public:
    static constexpr int HighestGrade = 6;

    /// The tab was chosen: nobody is chosen yet.
    void ChangePage(Ref<HeroVo> hero, CallBackFunctionWithInt cb);
    void ChangeHero(Ref<HeroVo> hero, CallBackFunctionWithInt cb);
    void BtnClick(Ref<Node> clicked);
    /// For scripts.
    void ShowView(Value);

    void OnStart() override;
};
