#pragma once

#include "client/ui/BasePanel.h"

/// The heroes who are recommended for a level of a special dungeon.
class PANEL(SpecialFuBenInfoPanel, "UI/FuBenPanel/SpecialFuBenPanel/SpecialFuBenInfoPanel") SpecialFuBenInfoPanel
    : public BasePanel {
public:
    CHILD Ref<Node> groupHero;
    CHILD Ref<Widget> bg;
    Ref<List<int>> idList;  // hero templates

    void Create(Ref<List<int>> idList);
    void ShowView(Value);
};
