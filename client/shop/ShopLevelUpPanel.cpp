/*
 * Names the equipment levels that the shops reach at the player's present level, and leads to the
 * shop. The texts are set once, when the panel starts.
 */
#include "client/shop/ShopLevelUpPanel.h"

#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/shop/ShopTuJianPanel.h"
#include "client/ui/PanelId.h"

namespace {
// At level 50, a lead of 5 gives "R.55".
std::string GearText(int lead) { return Tr("shangdian0012", "R." + std::to_string(Data().roleVo->level + lead)); }
}

void ShopLevelUpPanel::OnStart() {
    OnClick(Bind(this, &ShopLevelUpPanel::BtnClick), btnGo);
    txtLevel0->SetText(GearText(ShopTuJianPanel::GearLead));
    txtLevel1->SetText(GearText(ShopTuJianPanel::GearLead));
    txtLevel2->SetText(GearText(ShopTuJianPanel::SuitLead));
}

void ShopLevelUpPanel::BtnClick(Ref<Node> clicked) {
    if (clicked != btnGo) return;
    Panels().Destroy(PANEL_ID::ShopLevelUpPanel);
    Panels().Create(PANEL_ID::ShopPanel);
}
