/*
 * Fills the popup about a bag item or a reward entry and colours it by rarity. A bag item comes in
 * through About and Create, and the base class decides which use controls it gets. A reward string
 * hides those controls. Using one of two boxes leaves its id and count in statics that outlive the
 * popup.
 */
#include "client/ui/popups/BuyPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/model/PackageModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/rewards/DropItem.h"

namespace {
constexpr int HeightWithoutButtons = 400;
}

int BuyPanel::datiboxType = 0;
int BuyPanel::datiboxNum = 0;

Ref<BuyPanel> BuyPanel::About(Ref<PackageVo> item) {
    if (!Tables().staticItemPool->GetStaticDataVo(item->recordId)) {
        Log::Error("the item table has no row " + std::to_string(item->recordId));
        return nullptr;
    }
    Ref<BuyPanel> popup = Panels().Open<BuyPanel>();
    if (popup) popup->Create(item);
    return popup;
}

void BuyPanel::OnStart() {
    UseItemPanel::OnStart();
    OnClick(Bind(this, &BuyPanel::BtnClick), btnLianZhi);
    auto shown = [](const Ref<Node>& node) { return node && node->Active(); };
    // Judges by what is active when OnStart runs: with the number group and both buttons hidden or
    // absent, the face gets the smaller height.
    if (face && !shown(numGroup) && !shown(btnUse) && !shown(btnLianZhi)) face->Height(HeightWithoutButtons);
}

void BuyPanel::ShowRarity(int rarity) {
    txtName->GradientTop(AITool::GetHeroNameColor(rarity));
    // Sprite numbers run against the rarity: 1 gives wupin_07, 7 gives wupin_01. Any other value
    // keeps the sprite.
    if (imgColor && rarity >= 1 && rarity <= 7) imgColor->SpriteName("wupin_0" + std::to_string(8 - rarity));
}

void BuyPanel::Create(Ref<PackageVo> item) {
    // Has to come first, as it sets the staticVo read below.
    ShowItem(item);
    ShowRarity(staticVo->color);
    if (btnLianZhi) btnLianZhi->Active(staticVo->subType == ResourceType::ITEM_SUBTYPE_METARIAL);
}

void BuyPanel::Create(std::string entry) {
    if (btnLianZhi) btnLianZhi->Active(false);
    HideUse();
    ShowResource(entry);
    // The icon has its type only once ShowResource has filled it.
    ShowRarity(ResourceType::GetResourceRare(icon->itemType));
}

void BuyPanel::BtnClick(Ref<Node> clicked) {
    if (clicked != btnLianZhi) return UseItemPanel::BtnClick(clicked);
    Panels().Destroy(intPanelId);
    Shortcuts::OpenPage(PANEL_ID::LianZhiPanel);
}

void BuyPanel::Used() {
    if (packageVo->recordId != 4400001 && packageVo->recordId != 4400002) return;
    datiboxType = packageVo->recordId;
    datiboxNum = nowNum;
}
