#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class HeroVo;

/// The bag's pieces for one empty slot of a hero, the best first. The card that puts a piece on closes it.
class PANEL(HeroEquipSelectPanel, "UI/HeroPanel/Equip/HeroEquipSelectPanel") HeroEquipSelectPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> imgArrow;
    CHILD_OR_NONE Ref<Node> objEmpty;
    int pos = 0;  // the slot, 1 to 8
    Ref<HeroVo> nowHero;

    /// `slotPlace` is where the slot stands in the world; the arrow points there.
    void Create(int position, Ref<HeroVo> hero, Vector3 slotPlace);
    void ShowView(Value message);

    void OnStart() override;
};
