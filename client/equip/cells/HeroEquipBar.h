#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class EquipCell;
class HeroPanelEquipComponent;

/// A row of the bag on the hero's equipment tab. Its data holds five pieces, then the tab.
class TEMPLATE("UI/HeroPanel/HeroEquipBar") HeroEquipBar : public EndlessScrollerBar {
public:
    static constexpr int Columns = 5;

    CHILD Ref<EquipCell> equip1;
    CHILD Ref<EquipCell> equip2;
    CHILD Ref<EquipCell> equip3;
    CHILD Ref<EquipCell> equip4;
    CHILD Ref<EquipCell> equip5;
    Weak<HeroPanelEquipComponent> nowHeroPanel;
    Value objList;

    void Create(Value row) override;
    void BtnClick(Ref<Node> clicked) override;
    void OnStart() override;
};
