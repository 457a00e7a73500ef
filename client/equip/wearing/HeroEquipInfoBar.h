#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class EquipVo;
class HeroVo;
class StaticEquipVo;

/// One slot in the overview. Its data: the piece or none, the hero, the slot, and whether he wears a two-handed weapon.
class TEMPLATE("UI/HeroPanel/New/Equip/HeroEquipInfoBar") HeroEquipInfoBar : public EndlessScrollerBar {
public:
    CHILD Ref<Sprite> bgColor;
    CHILD Ref<Sprite> bgType;  // the sign of the empty slot
    CHILD Ref<Image> equipIcon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtJie;    // how far it is strengthened
    CHILD Ref<Label> txtLevel;  // its grade
    CHILD Ref<Image> imgZhuanSheng;
    CHILD Ref<Node> suo;

    Ref<EquipVo> equipVo;
    int wareType = -1;  // the slot
    Ref<StaticEquipVo> staticEquipVo;
    Ref<HeroVo> nowHero;

    void Create(Value row) override;
    void BtnOnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void Show();
};
