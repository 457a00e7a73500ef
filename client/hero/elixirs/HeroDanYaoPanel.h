/*
 * Lays out one hero's info, five elixir bars and two arrows for paging to his neighbours in the
 * formation.
 */
#pragma once

#include "client/ui/BasePanel.h"

class HeroDanYaoBar;
class HeroVo;
class NowHeroInfo;

/// Elixirs raise a hero's five basic attributes for good.
class PANEL(HERO_DANYAO_PANEL, "UI/HeroDanYaoPanel/HeroDanYaoPanel") HeroDanYaoPanel : public BasePanel {
public:
    CHILD Ref<HeroDanYaoBar> cell1;
    CHILD Ref<HeroDanYaoBar> cell2;
    CHILD Ref<HeroDanYaoBar> cell3;
    CHILD Ref<HeroDanYaoBar> cell4;
    CHILD Ref<HeroDanYaoBar> cell5;
    CHILD Ref<NowHeroInfo> nowHeroInfo;
    CHILD Ref<Node> btnUp;
    CHILD Ref<Node> btnDown;
    CHILD Ref<Image> bgTexture;
    Ref<HeroVo> nowHero;
    RefList<HeroVo> buzhenHero = NewList();  // the main formation
    // Stays -1 until a hero who stands in the formation has been shown.
    int nowPos = -1;

    void Create(Ref<HeroVo> hero);
    void BtnClick(Ref<Node> clicked);
    void SuperAwake() override;

private:
    void ShowView();
};
