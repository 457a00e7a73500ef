/*
 * Prepares a reward string for display in two steps: Merge sums it into a list of entries, and
 * Show cuts that list into rows. Entries of two fields are lost in the first step.
 */
#include "client/ui/rewards/RewardRows.h"

#include "client/prelude.h"
#include "client/ui/rewards/BattleResultBar.h"
#include "client/ui/rewards/Reward.h"

Ref<List<std::string>> RewardRows::Merge(std::string rewards) {
    Ref<List<std::string>> merged = NewList();
    for (const Reward& total : Reward::Merge(Reward::ParseWhole(rewards))) merged->Add(total.ToText());
    return merged;
}

RefList<BattleResultBar> RewardRows::Show(Ref<List<std::string>> merged, std::string path, Ref<Node> parent,
                                          bool sparkle) {
    RefList<BattleResultBar> rows = NewList();
    for (int first = 0; first < merged->Count(); first += BattleResultBar::InRow) {
        Ref<List<std::string>> entries = NewList();
        // The last row is filled up with empty entries: seven rewards give a second row of two
        // entries and three blanks.
        for (int i = first; i < first + BattleResultBar::InRow; ++i)
            entries->Add(i < merged->Count() ? merged->At(i) : "");
        // The new row is not in the list yet, so the first stands at 0, the second at -114.
        Ref<Node> row = Make(path, parent, {290, static_cast<float>(-Step * rows->Count()), 0});
        row->Get<BattleResultBar>()->Create(entries, sparkle);
        rows->Add(row->Get<BattleResultBar>());
    }
    return rows;
}
