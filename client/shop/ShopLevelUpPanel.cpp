#include "client/shop/ShopLevelUpPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticShopPool.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/shop/ShopGoods.h"
#include "client/shop/ShopPanel.h"
#include "client/shop/ShopTuJianPanel.h"
#include "client/ui/PanelId.h"

namespace {
/// Names the best that the shop really has: not every ten levels bring something new.
std::string GearText(int shop, int lead) {
    int best = 0;
    for (const Ref<StaticShopVo>& goods : *Tables().staticShopPool->GetStaticDataVoByType(shop)) {
        Ref<StaticEquipVo> piece = ShopGoods::EquipOf(goods);
        if (piece && piece->zhuangdeng <= Data().roleVo->level + lead) best = std::max(best, piece->zhuangdeng);
    }
    return Tr("shangdian0012", "R." + std::to_string(best));
}
}

void ShopLevelUpPanel::OnStart() {
    OnClick(Bind(this, &ShopLevelUpPanel::BtnClick), btnGo);
    txtLevel0->SetText(GearText(ShopPanel::P_WUJINBI, ShopTuJianPanel::GearLead));
    txtLevel1->SetText(GearText(ShopPanel::P_JJC, ShopTuJianPanel::GearLead));
    txtLevel2->SetText(GearText(ShopPanel::P_TAOZHUANG, ShopTuJianPanel::SuitLead));
}

void ShopLevelUpPanel::BtnClick(Ref<Node> clicked) {
    if (clicked != btnGo) return;
    Panels().Destroy(PANEL_ID::ShopLevelUpPanel);
    Panels().Create(PANEL_ID::ShopPanel);
}
