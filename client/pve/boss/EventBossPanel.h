#pragma once

#include "client/pve/boss/BossPanel.h"

class SpineHeroView;

/// What the bosses of events add: the player's rank, and an end at which the panel closes itself.
class EventBossPanel : public BossPanel {
public:
    CHILD Ref<Label> txtRank;
    Ref<SpineHeroView> heroView;
    bool ifUpdateTime = false;

    void Remove() override;
    void ShowRank(Value message);
    /// The answer to an attack. The boss is told at other times too.
    void OnBattle(Value message);

protected:
    /// The bar and its number.
    void ShowLife(int64_t nowHp, int64_t initHp);
    void CloseAt(int64_t endTime);
    void AskForRank(int ranking);
    /// Tells the player why not.
    bool CanAttack(int64_t nowHp);

    OpenRequest attacking;

private:
    /// The answer may have been lost with the link.
    void OnRelink(Value);

    int64_t knownEnd = 0;
    int ranking = 0;  // where the rank comes from
};
