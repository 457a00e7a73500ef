#pragma once

#include "client/hero/reveal/HeroFirstGetPanel.h"

/// The reveal of a synthesis that gave less than an sss hero. It has each step as its own, so that a script can change
/// this kind alone.
class PANEL(HeChengFailPanel, "UI/HeroHeChengPanel/HeChengFailPanel") HeChengFailPanel : public HeroFirstGetPanel {
public:
    void OnStart() override;
    void Remove() override;
    void BtnClick(Ref<Node> clicked) override;
    void Create(Ref<StaticHeroVo> hero, CallBackFunctionWithObject callback) override;
    void ShowView() override;
};
