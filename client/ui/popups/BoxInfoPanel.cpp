/*
 * Lays out the rewards of a box in lines of three and sizes the group to fit. `SuperAwake` gathers
 * the cells and makes those that are lacking; `Create` hides them all and fills as many as the
 * string has entries.
 */
#include "client/ui/popups/BoxInfoPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"
#include "client/ui/rewards/DropItem.h"

namespace {
constexpr int CellCount = 6, InLine = 3;
}

void BoxInfoPanel::SuperAwake() {
    for (const Ref<DropItem>& cell : *groupDrop->GetNode()->GetBelow<DropItem>()) drops->Add(cell);
    while (drops->Count() < CellCount) {
        Ref<Node> cell = Make("UI/PublicPanel/DropItem", groupDrop->GetNode());
        // Without a new cell the count would never be reached, so the loop has to end here.
        if (!cell) return;
        drops->Add(cell->Get<DropItem>());
    }
}

void BoxInfoPanel::Create(std::string rewards) {
    dropStr = rewards;
    for (const Ref<DropItem>& cell : *drops) cell->GetNode()->Active(false);
    int count = 0;
    for (const std::string& entry : Text::Split(rewards, "#")) {
        if (entry.empty()) continue;
        if (count < drops->Count()) {
            Ref<DropItem> cell = drops->At(count);
            cell->Create(entry);
            // Index 4 is the middle of the second line, at 150 and -120.
            cell->GetNode()->Position({count % InLine * 150.0f, count / InLine * -120.0f, 0});
        }
        ++count;
    }
    // Three cells make 3 * 150 - 50 = 400, the width that two lines have as well.
    if (count <= InLine) groupDrop->Size(count * 150 - 50, 120);
    else groupDrop->Size(400, 240);
    groupDrop->GetNode()->Position(
        {static_cast<float>(-groupDrop->Width() / 2), static_cast<float>(groupDrop->Height() / 2), 0});
}

void BoxInfoPanel::Remove() { Events().CallEvent(GameEventTypeDefine::PnClose, Ref<BoxInfoPanel>(this)); }
