#pragma once

#include "client/ui/lists/FilterBar.h"

/// Filters a bag by slot.
class TEMPLATE("UI/HeroPanel/New/HeroPanelEquipPosBar")
    TEMPLATE("UI/HeroPanel/New/HeroPanelEquipPosBarEmpty") HeroPanelEquipPosBar : public FilterBar {
public:
    CHILD Ref<Sprite> imgSprite;
    CHILD Ref<Sprite> imgSpriteNS;

    /// Gives a strip all slots.
    static void FillSlots(Ref<EndlessScrollView> strip);

    void ShowView() override;
};
