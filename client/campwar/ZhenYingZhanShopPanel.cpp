/*
 * Lists the camp shop's goods in shelves of four and sells refreshes of one of its two tabs. The
 * opener may pick a tab through ChangeRadio; OnStart otherwise takes the limited one. Start, tab
 * change and server answer all end in ShowView, which redraws the tab from the shared shop and
 * role data. A refresh goes from the button through a confirmation to the packet, and its answer
 * comes back to ShowView.
 */
#include "client/campwar/ZhenYingZhanShopPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticShopPool.h"
#include "client/core/Any.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ShopDataVo.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/ShopItemCell.h"
#include "client/shop/ShopPanel.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/lists/SelfScrollView.h"

namespace {
/// Goods that the table lacks are left out.
RefList<StaticShopVo> GoodsOf(int tab) {
    RefList<StaticShopVo> goods = NewList();
    bool limited = tab == ZhenYingZhanShopPanel::P_ZYLimitedRes;
    // A type that is neither tab gets an empty list.
    if (!limited && tab != ZhenYingZhanShopPanel::P_ZYUnlimitedRes) return goods;
    for (int id : *(limited ? Data().shopDataVo->zyYouXianShop : Data().shopDataVo->zyShop))
        if (Ref<StaticShopVo> row = Tables().staticShopPool->GetStaticDataVo(id)) goods->Add(row);
    return goods;
}

bool IsAffordable(const Ref<StaticShopVo>& goods) {
    // Stock is left only while the limit is above the number bought: with a limit of 3, the third
    // purchase ends it. Coins equal to the price are enough.
    return goods->maxNum > Data().shopDataVo->HadBuyNum(goods->recordId) &&
           Data().roleVo->zhengying >= goods->costValue;
}
}

void ZhenYingZhanShopItemBar::Create(Value data) {
    SelfScrollBar::Create(data);
    this->data = data.As<List<Ref<StaticShopVo>>>();
    Show();
}

void ZhenYingZhanShopItemBar::Show() {
    for (int i = 0; i < cells->Count(); ++i) {
        // The last shelf may be short: with 9 goods it holds one, and its other three cells are
        // hidden.
        cells->At(i)->GetNode()->Active(i < data->Count());
        if (i < data->Count()) cells->At(i)->CreateData(data->At(i));
    }
    txtTitle->SetText(Tr("shangdian0005"));
}

bool ZhenYingZhanShopPanel::AnyAffordable() {
    return Any(GoodsOf(P_ZYUnlimitedRes), IsAffordable) || Any(GoodsOf(P_ZYLimitedRes), IsAffordable);
}

void ZhenYingZhanShopPanel::OnStart() {
    OnClick(Bind(this, &ZhenYingZhanShopPanel::BtnClick), btnShuaXin, btnYiJian);
    listening.Add(Opcodes::RESPONSE_SHOP, Bind(this, &ZhenYingZhanShopPanel::ShowView));
    selectGroup->callBack = Bind(this, &ZhenYingZhanShopPanel::radioChangeHandler);
    if (!ifCreated) {
        nowType = P_ZYLimitedRes;
        selectGroup->SetIndex(nowType);
    }
    ShowView({});
}

void ZhenYingZhanShopPanel::DestroyAnimation() {
    BasePanel::DestroyAnimation();
    // From here on no shop answer redraws the closing panel.
    listening.RemoveAll();
}

void ZhenYingZhanShopPanel::ChangeRadio(int type) {
    nowType = type;
    selectGroup->SetIndex(type);
    // Read in OnStart, which then leaves the chosen tab alone.
    ifCreated = true;
}

void ZhenYingZhanShopPanel::radioChangeHandler(int type) {
    nowType = type;
    ShowView({});
}

void ZhenYingZhanShopPanel::ShowView(Value message) {
    // The start and a tab change pass an empty message, so they leave a pending refresh pending.
    if (message) refreshing.Close();
    bool limited = nowType == P_ZYLimitedRes;
    ShopPanel::NowType = nowType;
    zhedangObj->SpriteName(limited ? "zhenyingshangdian" : "zhenyingshangdian01");
    btnShuaXin->Active(!limited);
    txtRmb->GetNode()->Active(!limited);
    txtRmb->SetText(std::to_string(Data().shopDataVo->zyShuaXin));
    txtNowZhenYing->SetText(std::to_string(Data().roleVo->zhengying));
    // A purchase leaves the list where it is.
    auto fill = message ? ListTool::RefillRows : ListTool::FillRows;
    fill(scroller, "UI/ZhenYingZhanPanel/ZhenYingZhanShopPanel/ZhenYingZhanShopItemBar",
         InRows(GoodsOf(nowType), ZhenYingZhanShopItemBar::Places));
}

void ZhenYingZhanShopPanel::BtnClick(Ref<Node> clicked) {
    if (clicked != btnShuaXin || nowType != P_ZYUnlimitedRes) return;
    int price = Data().shopDataVo->zyShuaXin;
    if (Data().roleVo->rmb < price) return Tip(Tr("diwupi0107"));
    Confirm(Tr("diqipi0063", price), Bind(this, &ZhenYingZhanShopPanel::ConfirmShuaxin), ShopPacket::ZY_FLASH);
}

void ZhenYingZhanShopPanel::ConfirmShuaxin(Value param) {
    // TryOpen comes last, so that a confirmation with another param does not mark a refresh as
    // pending.
    if (param.Get<int>() != ShopPacket::ZY_FLASH || !refreshing.TryOpen()) return;
    Send<ShopPacket>(ShopPacket::ZY_FLASH);
    // Reported when the request is sent, without waiting for the answer.
    AnalyticsManager::instance->OnPurchase(Tr("dishiwupi0109"), 1, Data().shopDataVo->zyShuaXin);
}
