#pragma once

#include "client/ui/BasePanel.h"

/// The knockout matches of the blood war.
// TODO: the bracket and its replays.
class TEMPLATE("UI/XueZhanPanel/XueZhanJJCPanel") XueZhanJJCPanel : public BasePanel {
public:
    static int NowBattleType;  // the number in the title of a replay
};
