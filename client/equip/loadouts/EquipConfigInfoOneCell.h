#pragma once

#include "client/equip/EquipCard.h"

class EquipSaveVo;
class EquipVo;

/// The card of a piece, as seen from a loadout.
class TEMPLATE("UI/HeroPanel/EquipConfig/EquipConfigInfoOneCell") EquipConfigInfoOneCell : public EquipCard {
public:
    CHILD Ref<Sprite> imgTaoZuang;
    Ref<EquipSaveVo> nowHero;  // the page stands in for a hero

    /// The page may be none.
    void Create(Ref<EquipSaveVo> page, Ref<EquipVo> equip, bool chatShow, bool itemShow);

protected:
    bool OwnerHolds(Ref<EquipVo> piece) override;
    bool OwnerHoldsTemplate(int templateId) override;
};
