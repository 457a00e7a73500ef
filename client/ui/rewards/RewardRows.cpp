#include "client/ui/rewards/RewardRows.h"

#include "client/battle/BattleResultBar.h"
#include "client/core/forms/AITool.h"
#include "client/prelude.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"

/// A coin has no id of its own; its negative type stands in for one. Decorations keep their ids, by which they find
/// their pictures.
Ref<List<std::string>> RewardRows::Merge(std::string rewards) {
    std::vector<Reward> totals;
    for (std::string_view entry : Text::SplitViews(rewards, "#")) {
        std::optional<Reward> reward = Reward::Parse(entry);
        if (!reward || std::ranges::count(entry, '|') < 2) continue;
        if (reward->IsCoin()) reward->id = -reward->type;
        auto known = std::ranges::find(totals, reward->id, &Reward::id);
        if (known == totals.end()) totals.push_back(*reward);
        else known->count += reward->count;
    }
    Ref<List<std::string>> merged = NewList();
    for (const Reward& total : totals) merged->Add(total.ToText());
    return merged;
}

RefList<BattleResultBar> RewardRows::Show(Ref<List<std::string>> merged, std::string path, Ref<Node> parent,
                                          bool sparkle) {
    RefList<BattleResultBar> rows = NewList();
    for (int first = 0; first < merged->Count(); first += BattleResultBar::InRow) {
        Ref<List<std::string>> entries = NewList();
        for (int i = first; i < first + BattleResultBar::InRow; ++i)
            entries->Add(i < merged->Count() ? merged->At(i) : "");
        Ref<Node> row = Make(path, parent, {290, static_cast<float>(-Step * rows->Count()), 0});
        row->Get<BattleResultBar>()->Create(entries, sparkle);
        for (const Ref<DropItem>& item : *row->Get<BattleResultBar>()->items)
            item->txtNum->SetText(AITool::ZipNumber(item->num));
        rows->Add(row->Get<BattleResultBar>());
    }
    return rows;
}
