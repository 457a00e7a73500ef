#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class EquipCell;
class EquipSaveVo;

/// A row of the bag in the loadout editor. Its data holds five pieces, then the page as it is saved.
class TEMPLATE("UI/HeroPanel/EquipConfig/EquipConfigEquipBar") EquipConfigEquipBar : public EndlessScrollerBar {
public:
    static constexpr int Columns = 5;

    CHILD Ref<EquipCell> equip1;
    CHILD Ref<EquipCell> equip2;
    CHILD Ref<EquipCell> equip3;
    CHILD Ref<EquipCell> equip4;
    CHILD Ref<EquipCell> equip5;
    Ref<EquipSaveVo> nowSave;

    void Create(Value row) override;
    void ClickBtn(Ref<Node> clicked);
    void ShowEft(Value);

    void OnStart() override;
};
