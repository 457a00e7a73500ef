#pragma once

#include "client/ui/BasePanel.h"

class HeroDanYaoBar;
class HeroVo;
class NowHeroInfo;

/// Elixirs raise a hero's attributes for good: one row for each of the five.
class TEMPLATE("UI/HeroDanYaoPanel/HeroDanYaoPanel") HeroDanYaoPanel : public BasePanel {
public:
    CHILD Ref<HeroDanYaoBar> cell1;
    CHILD Ref<HeroDanYaoBar> cell2;
    CHILD Ref<HeroDanYaoBar> cell3;
    CHILD Ref<HeroDanYaoBar> cell4;
    CHILD Ref<HeroDanYaoBar> cell5;
    Ref<HeroVo> nowHero;
    CHILD Ref<NowHeroInfo> nowHeroInfo;
    CHILD Ref<Node> btnUp;
    CHILD Ref<Node> btnDown;
    CHILD Ref<Image> bgTexture;
    Ref<List<Ref<HeroVo>>> buzhenHero = New<List<Ref<HeroVo>>>(); // the main formation
    int nowPos = -1;                                              // of the shown hero in it

    void SuperAwake() override;
    void Create(Ref<HeroVo> hero);
    void BtnClick(Ref<Node> clicked);
};
