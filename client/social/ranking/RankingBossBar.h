#pragma once

#include "client/social/ranking/RankRow.h"

/// A row of a ranking by the damage done to a boss.
class TEMPLATE("UI/RankingPanel/RankingBossBar") RankingBossBar : public RankRow {
public:
    CHILD Ref<Label> nowDamage;  // shows the total
    CHILD Ref<Label> allDamage;  // shows that of the present fight
    int numFrame = 0;            // frames since the row was drawn, 2 at most; for scripts

    void Create(Value entry) override;
    void OnFrame() override;
    void Show();
    /// From 100,000 on in units of ten thousand and of a hundred million.
    static std::string ZipNum(int64_t value);
};
