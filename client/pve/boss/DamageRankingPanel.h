#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class RankingBossBar;

/// A ranking by the damage done to the boss of an event, with the player's own row below it.
class DamageRankingPanel : public BasePanel {
public:
    CHILD Ref<RankingBossBar> rankingMe;
    CHILD Ref<EndlessScrollView> barScroller;
    int nowType = 0;  // the ranking's id

    void OnStart() override;

protected:
    /// The list is hidden until the answer comes.
    void Ask(int scope);
    void ListRanks();

private:
    /// The answer may have been lost with the link.
    void OnRelink(Value);

    int asked = 0;  // the scope
};
