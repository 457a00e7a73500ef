#pragma once

#include "client/hero/reveal/HeroFirstGetPanel.h"

/// The reveal of a hero who has full-body art. It has each step as its own, so that a script can change this kind
/// alone.
class PANEL(HeroFirstGetLiHuiPanel, "UI/ZhaoMuPanel/HeroFirstGetLiHuiPanel") HeroFirstGetLiHuiPanel
    : public HeroFirstGetPanel {
public:
    CHILD Ref<Node> tsHeroLiHui;

    void OnStart() override;
    void Remove() override;
    void BtnClick(Ref<Node> clicked) override;
    void Create(Ref<StaticHeroVo> hero, CallBackFunctionWithObject callback) override;
    void ShowView() override;
};
