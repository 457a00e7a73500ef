#pragma once

#include "client/ui/BasePanel.h"

/// The editor of one loadout.
class TEMPLATE("UI/HeroPanel/EquipConfig/EquipConfigInfoPanel") EquipConfigInfoPanel : public BasePanel {
public:
    CHILD Ref<Node> topPanel;   // what flies is made here
    CHILD Ref<Node> groupHero;  // the wearer's figure
    // TODO: the slots, the bag and the buttons.
};
