#pragma once

#include "client/ui/BasePanel.h"

/// Takes a bet on a match of the blood war's knockout rounds.
// TODO: show the match, count down its betting window and send the stake.
class XueZhanYaZhuPanel : public BasePanel {
public:
    /// A moment of this week's round of `index` players (32 to 2, else 0), on the server's clock. Type 1: bets open,
    /// 2: they close, any other: the matches are fought.
    static int64_t getTargetTime(int index, int type);
};
