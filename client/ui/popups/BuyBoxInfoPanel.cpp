/*
 * Shows an item with its contents, or a single resource entry, and colours the name to match. For
 * an item, the number of contents sets the height of the backgrounds and the place of the buttons.
 */
#include "client/ui/popups/BuyBoxInfoPanel.h"

#include "client/config/StaticItemPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/ui/rewards/DropItem.h"

#include <algorithm>

void BuyBoxInfoPanel::SuperAwake() {
    for (const Ref<DropItem>& cell : *widgetIconBg->GetNode()->GetBelow<DropItem>()) icons->Add(cell);
}

void BuyBoxInfoPanel::Create(Ref<PackageVo> item, bool showBtn) {
    showBtns = showBtn;
    ShowItem(item);
    txtName->TextColor(AITool::GetHeroNameColor(staticVo->color));

    List<std::string>& contents = *staticVo->rewards;
    // Lines of four, rounded up: 5 contents make 2 lines and a height of 551.
    int lines = (contents.Count() + 3) / 4, height = lines * 99 + 353;
    widgetIconBg->Height(height);
    for (const Ref<DropItem>& cell : *icons) cell->GetNode()->Active(false);
    for (int i = 0; i < std::min(contents.Count(), icons->Count()); ++i) icons->At(i)->Create(contents.At(i));
    groupBtn->Active(showBtns);
    inside->Active(!showBtns);
    // With two lines the buttons stand at 0, and each further line moves them 99 down, as much as
    // the background grows.
    groupBtn->Position({0, static_cast<float>(551 - height), 0});
    widgetBg->Height(height + (showBtns ? 176 : 51));
}

void BuyBoxInfoPanel::Create(std::string entry) {
    ShowResource(entry);
    txtName->TextColor(AITool::GetHeroNameColor(ResourceType::GetResourceRare(icon->itemType)));
}
