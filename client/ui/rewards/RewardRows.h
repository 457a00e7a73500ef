#pragma once

#include "engine/prelude.h"

class BattleResultBar;

/// What a reward string brings, ready to be shown: equal rewards count together, five stand in a row.
class RewardRows : public Object {
public:
    /// From row to row; it leaves room for a name of two lines.
    static constexpr int Step = 114;

    /// Entries "type|id|total", added up by `Reward::Merge`.
    static Ref<List<std::string>> Merge(std::string rewards);
    /// Rows of icons below `parent`, one below the other.
    static RefList<BattleResultBar> Show(Ref<List<std::string>> merged, std::string path, Ref<Node> parent,
                                         bool sparkle);
};
