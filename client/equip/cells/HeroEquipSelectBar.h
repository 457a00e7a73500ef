#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class EquipCell;
class HeroVo;

/// A row of the slot picker. Its data holds four pieces, then the hero.
class TEMPLATE("UI/HeroPanel/Equip/HeroEquipSelectBar") HeroEquipSelectBar : public EndlessScrollerBar {
public:
    static constexpr int Columns = 4;

    CHILD Ref<EquipCell> equip1;
    CHILD Ref<EquipCell> equip2;
    CHILD Ref<EquipCell> equip3;
    CHILD Ref<EquipCell> equip4;
    Ref<HeroVo> nowHero;
    Value objList;

    void Create(Value row) override;
    void BtnClick(Ref<Node> clicked) override;
    void OnStart() override;
};
