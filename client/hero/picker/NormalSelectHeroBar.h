/*
 * Declares a list row with five places, the same number as the picker panel's `Columns`, so that a
 * row's heroes all fit.
 */
#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class NormalSelectHero;

/// A row of the hero picker.
class TEMPLATE("UI/HeroTuJianPanel/NormalSelectHeroBar") NormalSelectHeroBar : public EndlessScrollerBar {
public:
    CHILD Ref<NormalSelectHero> cell1;
    CHILD Ref<NormalSelectHero> cell2;
    CHILD Ref<NormalSelectHero> cell3;
    CHILD Ref<NormalSelectHero> cell4;
    CHILD Ref<NormalSelectHero> cell5;

    void Create(Value row) override;
};
