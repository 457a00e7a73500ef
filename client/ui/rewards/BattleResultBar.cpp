/*
 * Lays reward entries out as one row of icon cells and fits the container to the cells in use.
 * OnCreate collects or builds the cells once. Both versions of Create then go through Fill, which
 * hides the cells, fills them from the first on and returns the number from which width and
 * position follow. The cells are reused, so a later Create replaces the row before it.
 */
#include "client/ui/rewards/BattleResultBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/prelude.h"
#include "client/ui/rewards/DropItem.h"

/// The template may hold its own cells; else they stand side by side.
void BattleResultBar::OnCreate() {
    for (const Ref<DropItem>& item : *container->GetNode()->GetBelow<DropItem>()) items->Add(item);
    if (!items->IsEmpty()) return;
    while (items->Count() < InRow) {
        // The count before the new cell is added serves as its index: with a width of 120 the
        // cells start at 0, 120, 240, 360 and 480.
        float x = static_cast<float>(items->Count() * width);
        Ref<Node> cell = Make("UI/PublicPanel/DropItem", container->GetNode(), {x, 0, 0});
        if (!cell) return;
        items->Add(cell->Get<DropItem>());
    }
}

int BattleResultBar::Fill(Ref<List<std::string>> entries, bool sparkle) {
    for (const Ref<DropItem>& item : *items) item->GetNode()->Active(false);
    int filled = 0;
    for (const std::string& entry : *entries) {
        // An empty entry takes up no cell, and entries beyond the last cell are dropped.
        if (entry.empty() || filled == items->Count()) continue;
        Ref<DropItem> item = items->At(filled++);
        item->Create(entry);
        // Has to follow Create, which switches groupEft off.
        if (item->groupEft) item->groupEft->Active(true);
        if (sparkle) Make("Effects/MeiRiRenWu/MeiRiRenWu1", item->GetNode(), {50, -50, 0});
        if (item->itemType == ResourceType::DROP_HERO && !Tables().staticHeroPool->GetStaticDataVo(item->itemId))
            Log::Warning(std::to_string(item->itemId) + "不存在");
    }
    return filled;
}

void BattleFourResultBar::Create(Ref<List<std::string>> entries, bool sparkle) {
    // Ten units lie between the cells but not after the last: four cells of 120 take 4 * 130 - 10
    // = 510. With no cell the sum is -10, which becomes 0.
    int filledWidth = std::max(Fill(entries, sparkle) * (width + 10) - 10, 0);
    container->Width(filledWidth);
    container->GetNode()->Position({static_cast<float>((width - 110) / 2 - filledWidth / 2), 0, 0});
}

void BattleResultBar::Create(Ref<List<std::string>> entries, bool sparkle) {
    int filled = Fill(entries, sparkle);
    container->Width(filled * width);
    // With a width of 120, three cells shift the row to 10 - 180 = -170.
    container->GetNode()->Position({static_cast<float>((width - 100) / 2 - filled * width / 2), 0, 0});
}
