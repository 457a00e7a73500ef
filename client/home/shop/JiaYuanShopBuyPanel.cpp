/*
 * Lets the player choose how many of one decoration to buy, or take a single one at half price
 * with a voucher, and sends the order. The count and the voucher choice are kept here, and Cost
 * derives the price from them for the display, the balance check and the report alike. Create must
 * come before the rest, as the methods read its row without a check.
 */
#include "client/home/shop/JiaYuanShopBuyPanel.h"

#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/core/forms/AITool.h"
#include "client/home/Home.h"
#include "client/home/HomeRequest.h"
#include "client/home/decoration/DecorationList.h"
#include "client/home/shop/JiaYuanShopPanel.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/net/AnalyticsManager.h"
#include "client/prelude.h"
#include "client/ui/controls/SelfCheckBox.h"

namespace {
constexpr int mostAtOnce = 10;
}

void JiaYuanShopBuyPanel::Order(int id, int count, int voucher, int64_t reportedPrice) {
    AnalyticsManager::instance->OnPurchase("家园装扮", 1, static_cast<double>(reportedPrice));
    // The request takes the voucher first and the id last, the reverse of the parameters here.
    HomeRequest::Send(HomeRequest::BUY, voucher, count, id);
}

void JiaYuanShopBuyPanel::SuperAwake() {
    OnClick(Bind(this, &JiaYuanShopBuyPanel::BtnClick), imgAdd, imgMax, imgSmall, btnBuy);
    checkBox->callback = Bind(this, &JiaYuanShopBuyPanel::OnSelect);
    checkBox->disableCallback = Bind(this, &JiaYuanShopBuyPanel::OnSelectDisable);
}

void JiaYuanShopBuyPanel::Create(Ref<StaticJiaYuanZhuangBanVo> row) {
    staticZhuangBanVo = row;
    ShowView();
}

void JiaYuanShopBuyPanel::ShowView() {
    // Themes below 1 are items, which get no voucher group.
    bool isItem = staticZhuangBanVo->theme < JiaYuanShopPanel::FIRST_THEME;
    groupBanJia->Active(!isItem);
    txtItemObj->Active(isItem);
    DecorationList::ShowIcon(imgIcon, staticZhuangBanVo);
    txtName->SetText(staticZhuangBanVo->desc);
    int vouchers = Home::ItemCount(Home::MOVING_VOUCHER);
    txtBanJiaQuan->SetText(Tr("dishipi0110", vouchers));
    checkBox->Enable(vouchers > 0);
    ShowPrice();
}

int64_t JiaYuanShopBuyPanel::Cost() {
    int64_t price = staticZhuangBanVo->price;
    // At a price of 25 a voucher gives 12, rounded down; without one, 4 cost 100. With a voucher
    // nowNum is ignored but kept, so unticking brings the old count back.
    return ifBanJiaQuan ? price / 2 : price * nowNum;
}

void JiaYuanShopBuyPanel::ShowPrice() {
    txtChooseNum->SetText(std::to_string(ifBanJiaQuan ? 1 : nowNum));
    txtPrice->SetText(FillMarks(ifBanJiaQuan ? "[BBFF21]^1[-][FF2037]([s]^2[/s])[-]" : "[D2F3FF]^1[-]",
                                {Cost(), staticZhuangBanVo->price}));
    for (const Ref<Node>& button : {imgAdd, imgSmall, imgMax}) AITool::SetImgGrey(button, ifBanJiaQuan);
}

void JiaYuanShopBuyPanel::OnSelect(int) {
    ifBanJiaQuan = checkBox->Selected();
    ShowPrice();
}

void JiaYuanShopBuyPanel::OnSelectDisable() { Tip(Tr("dishipi0113")); }

void JiaYuanShopBuyPanel::BtnClick(Ref<Node> clicked) {
    // Buying comes before the voucher check, which is meant for the count buttons.
    if (clicked == btnBuy) return Buy();
    if (ifBanJiaQuan) return Tip(Tr("dishipi0112"));
    // One step up or down, held within 1 to 10: a minus at 1 stays at 1.
    nowNum = clicked == imgMax ? mostAtOnce : std::clamp(nowNum + (clicked == imgAdd ? 1 : -1), 1, mostAtOnce);
    ShowPrice();
}

void JiaYuanShopBuyPanel::Buy() {
    if (Data().roleVo->rmb < Cost()) return Tip(Tr("diwupi0107"));
    Order(staticZhuangBanVo->id, ifBanJiaQuan ? 1 : nowNum, ifBanJiaQuan ? Home::MOVING_VOUCHER : 0, Cost());
    Tip(Tr("dishipi0114"));
    Panels().Destroy(panelId);
}
