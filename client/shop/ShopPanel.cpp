/*
 * Runs the shop window: its tabs, shelves, currency counters, paid refresh and the purchase of all
 * gold goods. The `tabs` table ties each tab to its fields in ShopDataVo, its refresh operation
 * and its widgets, and the other functions look everything up there by `nowType`. OnStart draws
 * the counters and asks the server for the goods; the shop answer reaches ShowView, which rebuilds
 * the shelves. Refreshing and buying only send packets, and the list changes when an answer comes.
 * ShowCounters has to run before ShowTab, which measures a label that it fills.
 */
#include "client/shop/ShopPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticShopPool.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ShopDataVo.h"
#include "client/model/TianFuModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/ShopGoods.h"
#include "client/shop/ShopItemBar.h"
#include "client/shop/ShopTuJianPanel.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

#include <optional>

int ShopPanel::NowType = P_JINBI;

namespace {
constexpr int CounterMargin = 34;
/// So many goods of any kind come before the equipment of the tower, arena and expedition shops.
constexpr int GeneralGoods = 8;

// What sets one tab apart, as pointers to members, so that one table serves all panels and data. A
// null `goods` gives no shelves, a null `group` or `counter` is left out when drawing, and a null
// `reportKey` keeps the refresh out of the analytics.
struct ShopTab {
    int id;
    Ref<List<int>> ShopDataVo::*goods;
    int ShopDataVo::*refreshPrice;
    int refreshOperation;
    Ref<Node> ShopPanel::*group;
    Ref<Label> ShopPanel::*counter;
    const char* reportKey;
};

// The gold shop must stay first, since TabWith falls back on the first entry.
constexpr ShopTab tabs[] = {
    {ShopPanel::P_JINBI, &ShopDataVo::jinbiShop, &ShopDataVo::jinbiShuaXin, ShopPacket::GOLD_FLASH,
     &ShopPanel::groupJinBi, &ShopPanel::txtNowJinBi, "dishiwupi0194"},
    {ShopPanel::P_RMB, nullptr, &ShopDataVo::zuanshiShuaXin, ShopPacket::RMB_FLASH, nullptr, nullptr, nullptr},
    {ShopPanel::P_WUJINBI, &ShopDataVo::wujinShop, &ShopDataVo::wujinShuaXin, ShopPacket::WUJIN_FLASH,
     &ShopPanel::groupWuJin, &ShopPanel::txtNowWjb, "dishiwupi0195"},
    {ShopPanel::P_JJC, &ShopDataVo::jjcShop, &ShopDataVo::jjShuaXin, ShopPacket::JJ_FLASH, &ShopPanel::groupJingJi,
     &ShopPanel::txtNowjjc, "dishiwupi0196"},
    {ShopPanel::P_TAOZHUANG, &ShopDataVo::tzShop, &ShopDataVo::tzShuaXin, ShopPacket::TZ_FLASH,
     &ShopPanel::groupTaoZhuang, &ShopPanel::txtNowTaoZhuang, "dishiwupi0197"},
    {ShopPanel::P_YUANZHENG, &ShopDataVo::yzShop, &ShopDataVo::yzShuaXin, ShopPacket::YZ_FLASH,
     &ShopPanel::groupYuanZheng, &ShopPanel::txtNowYuanZheng, "dishiwupi0198"},
};

/// The gold shop stands in for an unknown tab.
const ShopTab& TabWith(int ShopTab::*key, int value) {
    // `key` is the field to compare, so the same search finds a tab by its id or by its refresh
    // operation.
    auto tab = std::ranges::find(tabs, value, key);
    return tab == std::end(tabs) ? tabs[0] : *tab;
}

int RefreshPrice(const ShopTab& tab) { return (*Data().shopDataVo).*tab.refreshPrice; }

/// General goods fill their shelves in order; equipment starts a new one whenever its level changes.
Ref<List<RefList<StaticShopVo>>> Shelves(const ShopTab& tab) {
    Ref<List<RefList<StaticShopVo>>> shelves = NewList();
    if (!tab.goods) return shelves;
    const Ref<List<int>> ids = (*Data().shopDataVo).*tab.goods;
    // The number of leading places that are filled without regard to level: all of them in the
    // gold shop, none in the suit shop, eight in the others.
    const int general = tab.id == ShopPanel::P_JINBI       ? ids->Count()
                        : tab.id == ShopPanel::P_TAOZHUANG ? 0
                                                           : GeneralGoods;

    std::optional<int> level;
    for (int i = 0; i < ids->Count(); ++i) {
        Ref<StaticShopVo> goods = Tables().staticShopPool->GetStaticDataVo(ids->At(i));
        bool newShelf = shelves->IsEmpty() || shelves->Last()->Count() == ShopItemBar::Places;
        if (i >= general) {
            Ref<StaticEquipVo> piece = goods ? ShopGoods::EquipOf(goods) : nullptr;
            // Equipment that cannot be found is left out and takes no place. General goods that
            // cannot be found are added as null and leave a gap on the shelf.
            if (!piece) continue;
            // The exchange must run for each piece, and `|=` sees to that even when the shelf is
            // full already. `level` starts empty, so the first piece always opens a shelf. Five
            // pieces of level 50 and one of 60 give shelves of 4, 1 and 1.
            newShelf |= std::exchange(level, piece->zhuangdeng) != piece->zhuangdeng;
        }
        if (newShelf) shelves->Add(NewList());
        shelves->Last()->Add(goods);
    }
    return shelves;
}

std::vector<Ref<StaticShopVo>> GoldGoodsInStock() {
    std::vector<Ref<StaticShopVo>> inStock;
    for (int id : *Data().shopDataVo->jinbiShop) {
        Ref<StaticShopVo> goods = Tables().staticShopPool->GetStaticDataVo(id);
        if (goods && ShopGoods::Left(goods) > 0) inStock.push_back(goods);
    }
    return inStock;
}
}

// Works on both sides of OnStart. Before it, `callBack` is not set yet, and `ifCreated` keeps
// OnStart from going back to the gold shop. After it, the handler is called here to redraw the
// list.
void ShopPanel::ChangeRadio(int type) {
    NowType = nowType = type;
    selectGroup->SetIndex(type);
    ifCreated = true;
    if (selectGroup->callBack) radioChangeHandler(type);  // it was open already, perhaps on another tab
}

void ShopPanel::OnStart() {
    AddRoleResPanel(1);
    OnClick(Bind(this, &ShopPanel::BtnClick), btnShuaXin, btnYiJian, btnInfo);
    listening.Add(Opcodes::RESPONSE_SHOP, Bind(this, &ShopPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_ROLE_INFO, Bind(this, &ShopPanel::OnRoleInfo));
    selectGroup->callBack = Bind(this, &ShopPanel::radioChangeHandler);
    if (!ifCreated) {
        NowType = nowType = P_JINBI;
        selectGroup->SetIndex(P_JINBI);
    }
    ShowCounters();
    ShowTab();
    // Sent after the listeners are in place; the shelves are first built when a shop answer or a
    // change of tab calls ShowView.
    Send<ShopPacket>(ShopPacket::CHECK_DATE);
}

void ShopPanel::DestroyAnimation() {
    BasePanel::DestroyAnimation();
    listening.RemoveAll();
}

void ShopPanel::radioChangeHandler(int tab) {
    NowType = nowType = tab;
    // Holds for this redraw only: another tab starts at the top, while later server answers keep
    // the player's place in the list.
    ifScrolled = true;
    ShowView({});
    ifScrolled = false;
}

void ShopPanel::ShowView(Value message) {
    // A server answer ends the wait for a refresh, so ConfirmShuaxin can send again.
    if (message) refreshing = {};  // none when only the tab changes
    ShowCounters();
    ShowTab();
    ListTool::Refill(scroller, ifScrolled ? Scroll::ToStart : Scroll::KeepPosition, [this] {
        std::string title;
        for (const RefList<StaticShopVo>& shelf : *Shelves(TabWith(&ShopTab::id, nowType))) {
            // Only the first of neighbouring shelves with the same title gets the template with a
            // title. Shelves titled A, A, B use ShopItemBar, ShopItemBarMore and ShopItemBar.
            const std::string before = std::exchange(title, ShopItemBar::TitleOf(shelf));
            scroller->AddChild(title == before ? "UI/ShopPanel/ShopItemBarMore" : "UI/ShopPanel/ShopItemBar", shelf);
        }
    });
}

/// Gold can be bought from the bar above the shop.
void ShopPanel::OnRoleInfo(Value) {
    ShowCounters();
    ShowTab();
}

void ShopPanel::ShowCounters() {
    const RoleVo& role = *Data().roleVo;
    txtNowjjc->SetText(std::to_string(role.rongyu));
    txtNowTaoZhuang->SetText(std::to_string(role.tzSuiPian));
    txtNowYuanZheng->SetText(std::to_string(role.yuanzhengBi));
    txtNowZuanShi->SetText(std::to_string(role.rmb));
    txtNowJinBi->SetText(std::to_string(role.gold));
    txtNowXueJing->SetText(std::to_string(role.xuejing));
    txtNowWjb->SetText(std::to_string(role.wujingbi));
    // The backgrounds follow the width of the numbers, so the labels must have their text by now.
    costBg1->Width(txtNowZuanShi->Width() + CounterMargin);
    costBg3->Width(txtNowXueJing->Width() + CounterMargin);
}

void ShopPanel::ShowTab() {
    const ShopTab& shown = TabWith(&ShopTab::id, nowType);
    for (const ShopTab& tab : tabs)
        if (tab.group) (this->*tab.group)->Active(&tab == &shown);
    btnInfo->Active(nowType != P_JINBI);
    if (shown.counter) costBg2->Width((this->*shown.counter)->Width() + CounterMargin);
    txtRmb->SetText(std::to_string(RefreshPrice(shown)));
}

void ShopPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnShuaXin) AskToRefresh();
    else if (clicked == btnYiJian) AskToBuyAll();
    else if (clicked == btnInfo)
        if (auto catalogue = Panels().Open<ShopTuJianPanel>()) catalogue->Create(nowType);
}

void ShopPanel::AskToRefresh() {
    const ShopTab& tab = TabWith(&ShopTab::id, nowType);
    if (Data().roleVo->rmb < RefreshPrice(tab)) return Tip(Tr("diwupi0107"));
    // The operation travels with the question, so the answer refreshes the tab it was asked for,
    // even if another one is shown by then.
    Confirm(Tr("diqipi0063", RefreshPrice(tab)), Bind(this, &ShopPanel::ConfirmShuaxin), tab.refreshOperation);
}

void ShopPanel::ConfirmShuaxin(Value operation) {
    // Stops a second request for the same operation while the first one is still open.
    if (!refreshing.TryOpen(operation.Convert<int>())) return;
    const ShopTab& tab = TabWith(&ShopTab::refreshOperation, operation.Convert<int>());
    Send<ShopPacket>(operation);
    if (tab.reportKey) AnalyticsManager::instance->OnPurchase(Tr(tab.reportKey), 1, RefreshPrice(tab));
}

void ShopPanel::AskToBuyAll() {
    const std::vector<Ref<StaticShopVo>> inStock = GoldGoodsInStock();
    if (inStock.empty()) return Tip(Tr("diwupi0053"));
    const float share = (100 - ShopGoods::Discount()) / 100.0f;
    float sum = 0;
    for (const Ref<StaticShopVo>& goods : inStock) {
        const int64_t price = static_cast<int64_t>(ShopGoods::Left(goods)) * goods->costValue;
        // The discount applies to all units left, but the talent's amount comes off once for each
        // of the goods. With 3 left at 100, a discount of 20 and a talent of 10, this adds 0.8 *
        // 300 - 10 = 230.
        sum += share * static_cast<float>(price) - Data().tianfuModel->jinbishop_price;
    }
    if (sum > static_cast<float>(Data().roleVo->gold)) return Tip(Tr("diqipi0007"));
    Confirm(Tr("diqipi0065"), Bind(this, &ShopPanel::ConfirmYiJian));
}

void ShopPanel::ConfirmYiJian(Value) {
    // The list is made anew, as the stock may have changed while the question was open. Each of
    // the goods is ordered in a packet of its own.
    for (const Ref<StaticShopVo>& goods : GoldGoodsInStock())
        Send<ShopPacket>(ShopPacket::BUY, goods->recordId, goods->maxNum);
}
