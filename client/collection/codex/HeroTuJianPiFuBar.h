/*
 * Declares the row that HeroTuJianPanel adds to its skin list; its four cells must agree with
 * SkinColumns there.
 */
#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class HeroTuJianPiFuCell;

/// Four heroes of the list of skins.
class TEMPLATE("UI/HeroTuJianPanel/HeroTuJianPiFuBar") HeroTuJianPiFuBar : public EndlessScrollerBar {
public:
    CHILD Ref<HeroTuJianPiFuCell> cell0;
    CHILD Ref<HeroTuJianPiFuCell> cell1;
    CHILD Ref<HeroTuJianPiFuCell> cell2;
    CHILD Ref<HeroTuJianPiFuCell> cell3;

    void Create(Value row) override;
};
