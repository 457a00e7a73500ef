#include "client/ui/rewards/RewardRows.h"

#include "client/battle/BattleResultBar.h"
#include "client/prelude.h"

#include <algorithm>
#include <iterator>

namespace {
constexpr int coins[] = {1, 2, 3, 4, 10, 14, 16, 18, 19, 25, 26, 29, 30, 32, 34, 40};

/// A coin has no id of its own; its negative type keeps it apart from things. Decorations keep their ids, by which
/// they find their pictures.
int KeyOf(int type, int id) {
    return std::find(std::begin(coins), std::end(coins), type) != std::end(coins) ? -type : id;
}
}

Ref<List<std::string>> RewardRows::Merge(std::string rewards) {
    struct Total {
        int type, key;
        int64_t count;
    };
    std::vector<Total> totals;
    for (const std::string& entry : Text::Split(rewards, "#")) {
        std::vector<std::string> fields = Text::Split(entry, "|");
        int type = 0, id = 0;
        if (fields.size() < 3 || !Number::TryInt(fields[0], type) || !Number::TryInt(fields[1], id)) continue;
        int key = KeyOf(type, id);
        int64_t count = 0;
        Number::TryLong(fields[2], count);
        auto known = std::find_if(totals.begin(), totals.end(), [key](const Total& total) { return total.key == key; });
        if (known == totals.end()) totals.push_back({type, key, count});
        else known->count += count;
    }
    Ref<List<std::string>> merged = NewList();
    for (const Total& total : totals)
        merged->Add(std::to_string(total.type) + "|" + std::to_string(total.key) + "|" + std::to_string(total.count));
    return merged;
}

RefList<BattleResultBar> RewardRows::Show(Ref<List<std::string>> merged, std::string path, Ref<Node> parent,
                                          bool sparkle) {
    RefList<BattleResultBar> rows = NewList();
    for (int first = 0; first < merged->Count(); first += BattleResultBar::InRow) {
        Ref<List<std::string>> entries = NewList();
        for (int i = first; i < first + BattleResultBar::InRow; ++i)
            entries->Add(i < merged->Count() ? merged->At(i) : "");
        Ref<Node> row = Make(path, parent, {290, -105.0f * rows->Count(), 0});
        row->Get<BattleResultBar>()->Create(entries, sparkle);
        rows->Add(row->Get<BattleResultBar>());
    }
    return rows;
}
