#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class ShengJiPackageHero;

/// A row of five heroes who can be chosen as material.
class TEMPLATE("UI/HeroPanel/shengjiPanel/ShengJiPackageHeroBar") ShengJiPackageHeroBar : public EndlessScrollerBar {
public:
    CHILD Ref<ShengJiPackageHero> cell1;
    CHILD Ref<ShengJiPackageHero> cell2;
    CHILD Ref<ShengJiPackageHero> cell3;
    CHILD Ref<ShengJiPackageHero> cell4;
    CHILD Ref<ShengJiPackageHero> cell5;

    void Create(Value row) override;
};
