/*
 * Builds a list of dungeon kinds in which the unfolded one is followed by a second row with its
 * levels.
 */
#include "client/pve/dungeon/DungeonPanel.h"

#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

// With 2 unfolded, touching 2 gives NoKind and touching 4 gives 4. Passing NoKind itself folds
// everything.
void DungeonPanel::Toggle(int kind) { nowType = kind == nowType ? NoKind : kind; }

void DungeonPanel::ListKinds(Ref<List<int>> kinds, std::string kindRow, std::string levelRow,
                             Callback<void(Value)> onClick) {
    ListTool::Refill(myscroller, [&] {
        for (int kind : *kinds) {
            // The order is fixed: EverydayFuBenBar::Create reads the kind at 0 and the callback at
            // 1.
            Ref<List<Value>> entry = NewList();
            entry->Add(kind);
            entry->Add(onClick);
            myscroller->AddChild(kindRow, entry);
            if (kind == nowType) myscroller->AddChild(levelRow, kind);
        }
    });
}
