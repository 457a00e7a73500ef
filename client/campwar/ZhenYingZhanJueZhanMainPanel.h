#pragma once

#include "client/ui/BasePanel.h"

/// The camp war's hub during the finals.
// TODO: derive from the camp war's base panel, and lead to the bracket and the finalists' formations.
class ZhenYingZhanJueZhanMainPanel : public BasePanel {
public:
    /// A moment of match number `rank` on the server's clock. Type 1: its day begins and bets open, 2: they close,
    /// 3: the day's matches start, 4: this one starts; 0 for any other.
    static int64_t GetYaZhuTime(int rank, int type);
};
