#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;

/// An entry of the strip that filters a bag by slot. The entry nearest to the strip's marker counts.
class TEMPLATE("UI/HeroPanel/New/HeroPanelEquipPosBar")
    TEMPLATE("UI/HeroPanel/New/HeroPanelEquipPosBarEmpty") HeroPanelEquipPosBar : public EndlessScrollerBar {
public:
    // For `pos`, beside the slots 1 to 8.
    static constexpr int All = -1;
    static constexpr int Spacer = 0;

    int pos = All;
    CHILD Ref<Node> container;
    CHILD Ref<Node> imgSelect;
    CHILD Ref<Node> imgUnSelect;
    CHILD Ref<Sprite> imgSprite;
    CHILD Ref<Sprite> imgSpriteNS;

    /// Adds all entries to a strip and brings `All` under its marker.
    static void Fill(Ref<EndlessScrollView> strip);
    /// The value of the entry at the marker; `Spacer` when there is none.
    static int At(Ref<EndlessScrollView> strip, Ref<Node> marker);
    static void Select(Ref<EndlessScrollView> strip, int active);

    void Create(Value data) override;
    void ShowView(Value);
    void SetSelect(int active);
};
