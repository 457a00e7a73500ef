#pragma once

#include "client/ui/BasePanel.h"

/// Takes a bet on a match of the plane war's finals.
// TODO: show the match, count down its betting window and send the stake.
class WeiMianZhanYaZhuPanel : public BasePanel {
public:
    /// A moment of match number `rank` on the server's clock. Type 1: bets open, 2: they close, 3: its evening
    /// starts, 4: the match starts; 0 for any other.
    static int64_t GetYaZhuTime(int rank, int type);
};
