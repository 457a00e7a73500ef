#pragma once

#include "client/ui/BasePanel.h"

/// Sets the player's heroes into a formation.
class TEMPLATE("UI/BuZhenPanel/BuZhenPanel") BuZhenPanel : public BasePanel {
public:
    int sysId = 0;  // which formation: 0 is the main one

    void Create(int sysId);
};
