#pragma once

#include "client/equip/EquipCard.h"

class EquipVo;
class HeroVo;

/// The card of a piece, as seen by a hero or by nobody.
class TEMPLATE("UI/EquipPanel/EquipInfoOneCell") EquipInfoOneCell : public EquipCard {
public:
    Ref<HeroVo> nowHero;
    int level = -1;  // decides whether a seal still holds

    /// The hero may be none. A level of -1 means the player's own.
    void Create(Ref<HeroVo> hero, Ref<EquipVo> equip, bool chatShow, bool itemShow, int level);

protected:
    bool OwnerHolds(Ref<EquipVo> piece) override;
    bool OwnerHoldsTemplate(int templateId) override;
    int SealLevel() override;
};
