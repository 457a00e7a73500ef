#pragma once

#include "client/ui/BasePanel.h"

/// Where the player fills his three teams for the plane war.
// TODO: load, arrange and send the teams.
class WeiMianZhanBuZhenPanel : public BasePanel {
public:
    static bool ifModify;  // the player cleared the teams to sign up anew; it unlocks the slots
};
