/*
 * Shows a diamond package and starts its payment. Create stores the product, and Show picks one of
 * two price views by how often it was bought.
 */
#include "client/shop/recharge/ChongZhiBar.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/PayTool.h"

namespace {
constexpr int CountedPurchases = 2;
}

void ChongZhiBar::OnStart() { OnClick(Bind(this, &ChongZhiBar::ClickBtn), btnBuy, btnBuy1); }

void ChongZhiBar::Create(Ref<StaticChongZhiVo> product) {
    staticShopVo = product;
    Show();
}

void ChongZhiBar::Show() {
    // Purchases beyond the second are cut to 2, so counts of 0 and 1 show price1, while 2, 3 and
    // more show price2.
    const int bought = std::min(Data().payModel->HadSamePay(staticShopVo->id), CountedPurchases);
    if (bought > 0) imgXian->SetText(std::to_string(bought));
    Offers::ShowEither(bought < CountedPurchases, price1, price2);
    if (txtName) txtName->SetText(staticShopVo->desc);
    // Both views are filled, whichever of them is visible.
    for (const Ref<Label>& price : {txtPrice, txtPrice1}) price->SetText(staticShopVo->showPriceStr);
    for (const Ref<Label>& points : {txtVip, txtVip1}) points->SetText(Tr("dijiupi0020", staticShopVo->rmb));
}

void ChongZhiBar::ClickBtn(Ref<Node>) { PayTool::StartPay(staticShopVo, PayButton::ChongZhiBar); }
