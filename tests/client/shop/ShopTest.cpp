/*
 * These tests drive the shop panels through taps and compare the texts, questions and packets that
 * result. Goods, equipment levels and discounts are written straight into the static tables and
 * the shop models, so a test has to fill them before it opens the panel that reads them. A
 * purchase then runs from a tapped button through a question to Agree, which lets the packet go
 * out. Sent, Tips and Question show how far a purchase got.
 */
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticShopPool.h"
#include "client/config/StaticVipPool.h"
#include "client/model/BuyVo.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ShopDataVo.h"
#include "client/model/TianFuModel.h"
#include "client/net/Opcodes.h"
#include "client/shop/BuyGoldPanel.h"
#include "client/shop/ShopGoods.h"
#include "client/shop/ShopItemInfo.h"
#include "client/shop/ShopPanel.h"
#include "client/shop/ShopTuJianPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollBarVo.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "tests/PlayerTest.h"

namespace {
constexpr int Gold = 1, Diamonds = 3, Item = 5, Equipment = 6, Herb = 4000001, FirstSuitPiece = 11700101;

/// Hears what a picker hands over.
struct Chooser : Object {
    void Take(Value id) { chosen.push_back(id.Convert<int>()); }
    std::vector<int> chosen;
};

class ShopTest : public PlayerTest {
public:
    // Adds a row to the live shop table under a fresh recordId. The returned reference is that
    // same row, so a test may still set a second price on it before opening a panel.
    Ref<StaticShopVo> Goods(int shop, int type, int item, int price, int units) {
        Ref<StaticShopVo> goods = New<StaticShopVo>();
        goods->recordId = ++lastId;
        goods->shopId = shop;
        goods->itemType = type;
        goods->itemId = item;
        goods->costType = Gold;
        goods->costValue = price;
        goods->maxNum = units;
        Tables().staticShopPool->datapool->Add(goods);
        return goods;
    }
    // The required level is written into the equipment row itself, which other goods with that
    // item would share. Each call therefore moves on to the next id, starting at FirstSuitPiece,
    // and needs a row to exist there.
    Ref<StaticShopVo> Gear(int shop, int level) {
        Tables().staticEquipPool->GetStaticDataVo(nextPiece)->zhuangdeng = level;
        return Goods(shop, Equipment, nextPiece++, 100, 1);
    }
    // Sets the discount at each VIP level, so the result does not depend on the level that the
    // player has.
    static void Discount(int percent) {
        for (const Ref<StaticVipVo>& level : *Tables().staticVipPool->datapool) level->discountStore = percent;
    }
    // Switching the tab asks the server for the goods with operate 0. The empty response event
    // then makes the panel read the models as the test filled them, so lists have to be ready
    // before this call. Reading Sent here also removes the request from what a test checks later.
    Ref<ShopPanel> OpenShop(int tab) {
        Ref<ShopPanel> shop = Panels().Open<ShopPanel>();
        shop->ChangeRadio(tab);
        Frames(2);
        EXPECT_EQ(Sent({"operate"}), "0");
        Events().CallEvent(Opcodes::RESPONSE_SHOP, {});
        Frames(2);
        return shop;
    }
    void OpenDetails(const Ref<StaticShopVo>& goods) {
        Open<ShopItemInfo>()->Create(goods);
        Frames(2);
    }

    int lastId = 9000000, nextPiece = FirstSuitPiece;
};

TEST_F(ShopTest, APriceIsDiscountedThenLoweredByTalentsAndNeverOverflows) {
    Discount(10);
    // 25 * 3 = 75, less 10 percent is 67.5, and the fraction is dropped. The talent below takes 5
    // gold off that result, not 5 percent: 62.
    EXPECT_EQ(ShopGoods::FirstPrice(Goods(1, Item, Herb, 25, 3)), 67);
    Data().tianfuModel->jinbishop_price = 5;
    EXPECT_EQ(ShopGoods::FirstPrice(Goods(1, Item, Herb, 25, 3)), 62);

    Data().roleVo->gold = 1'000'000;
    // The total of 3,000,000,000 does not fit into a 32-bit int. Wrapped around it would be
    // negative, and a million gold would seem to be enough.
    OpenDetails(Goods(1, Item, Herb, 30'000'000, 100));
    Tap("ShopItemInfo/btnBuy");
    EXPECT_EQ(Tips(), "Gold: not enough.");
    EXPECT_EQ(Question(), "");
}

TEST_F(ShopTest, ASuitPieceThatCanBeWornHasOnePrice) {
    Ref<StaticShopVo> piece = Gear(5, 60);
    piece->costType2 = Diamonds;
    piece->costValue2 = 7;
    piece->costValue3 = 40;
    Data().roleVo->rmb = 0;
    Data().roleVo->level = 59;
    OpenDetails(piece);
    // One level short of wearing the piece, the player owes both prices, 100 gold and 7 diamonds.
    // Without diamonds the purchase ends in a tip.
    EXPECT_EQ(Shown("ShopItemInfo/groupOne"), "100\n7");
    Tap("ShopItemInfo/btnBuy");
    EXPECT_EQ(Tips(), "Diamonds: not enough.");

    Data().roleVo->level = 60;
    OpenDetails(piece);
    Tap("ShopItemInfo/btnBuy");
    // From level 60 on costValue3 replaces the pair of prices, so having no diamonds no longer
    // matters.
    EXPECT_EQ(Question(), Tr("diqipi0061", 40, "Gold"));
}

TEST_F(ShopTest, UnitsArePickedWithinTheStock) {
    Discount(15);
    OpenDetails(Goods(7, Item, Herb, 30, 25));
    std::string picked;
    // btnMax and btnMin move by ten and the other two by one, all held between 1 and the stock of
    // 25. So 21 goes to 25 instead of 31, and 5 goes to 1.
    for (const char* button :
         {"btnMinus", "btnMax", "btnMax", "btnMax", "btnAdd", "btnMin", "btnMin", "btnMin", "btnAdd", "btnAdd"}) {
        Tap(std::string("ShopItemInfo/") + button);
        picked += Shown("groupNum/txtNum") + " ";
    }
    EXPECT_EQ(picked, "1 11 21 25 25 15 5 1 2 3 ");
    // Three units at 30 are 90, less 15 percent is 76.5, shown without the fraction.
    EXPECT_EQ(Shown("ShopItemInfo/txtPrice"), "76");
    Tap("ShopItemInfo/btnBuy");
    Agree();
    EXPECT_EQ(Sent({"operate", "num"}), "1 3");
}

TEST_F(ShopTest, EightGeneralGoodsComeBeforeTheGearOfEachLevel) {
    Ref<List<int>> offer = Data().shopDataVo->jjcShop;
    offer->Clear();
    offer->Add(-1);  // no such row
    for (int i = 0; i < 8; ++i) offer->Add(Goods(4, Item, Herb, 1, 1)->recordId);
    // The run of level 40 is broken by one piece of level 50. Rows hold up to four goods and keep
    // the order of the offer, so level 40 gets a title twice: once for two pieces, and again for
    // five, which fill a row of four and a second one of 1.
    for (int level : {40, 40, 50, 40, 40, 40, 40, 40}) offer->Add(Gear(4, level)->recordId);

    std::string shelves;
    for (const Ref<EndlessScrollBarVo>& row : *OpenShop(ShopPanel::P_JJC)->scroller->datas)
        shelves += (row->path.ends_with("More") ? " " : " titled ") + std::to_string(row->data.As<ListBase>()->Count());
    EXPECT_EQ(shelves, " titled 4 4 titled 2 titled 1 titled 4 1");
}

TEST_F(ShopTest, BuyingAllTakesWhatIsInStockAndNeedsTheGold) {
    Ref<StaticShopVo> soldOut = Goods(1, Item, Herb, 500, 1), left = Goods(1, Item, Herb, 100, 3);
    *Data().shopDataVo->jinbiShop = {soldOut->recordId, left->recordId};
    *Data().shopDataVo->hadBuys = {soldOut->recordId};
    OpenShop(ShopPanel::P_JINBI);

    // Only the three units at 100 count, as the other row is listed in hadBuys. One gold less than
    // 300 is refused.
    Data().roleVo->gold = 299;
    Tap("btnYiJian");
    EXPECT_EQ(Tips(), Tr("diqipi0007"));
    Data().roleVo->gold = 300;
    Tap("btnYiJian");
    Agree();
    EXPECT_EQ(Sent({"id", "num"}), std::to_string(left->recordId) + " 3");
}

TEST_F(ShopTest, WhatWasAskedAboutIsBoughtEvenIfTheShelfChangedMeanwhile) {
    Ref<StaticShopVo> asked = Goods(1, Item, Herb, 1, 1), later = Goods(1, Item, Herb, 9000, 1);
    *Data().shopDataVo->jinbiShop = {asked->recordId};
    OpenShop(ShopPanel::P_JINBI);
    Tap("cells0/btnBuy");
    *Data().shopDataVo->jinbiShop = {later->recordId};
    // The shelf is rebuilt while the question is still open, and its first cell now offers the
    // goods for 9000.
    Events().CallEvent(Opcodes::RESPONSE_SHOP, {});
    Agree();
    EXPECT_EQ(Sent({"id"}), std::to_string(asked->recordId));
}

TEST_F(ShopTest, EachShopIsRefreshedOnceUntilTheServerAnswers) {
    Ref<ShopPanel> shop = OpenShop(ShopPanel::P_JINBI);
    auto refresh = [&](int tab) {
        shop->ChangeRadio(tab);
        Tap("btnShuaXin");
        Agree();
        return Sent({"operate"});
    };
    EXPECT_EQ(refresh(ShopPanel::P_JINBI), "2");
    EXPECT_EQ(refresh(ShopPanel::P_JJC), "5");
    // The refresh of this shop is still unanswered, so nothing goes out, although the other shop
    // could be refreshed in between. The response of the server lifts the block.
    EXPECT_EQ(refresh(ShopPanel::P_JINBI), "");
    Server("send(RESPONSE_SHOP)");
    EXPECT_EQ(refresh(ShopPanel::P_JINBI), "2");
}

TEST_F(ShopTest, NewGoodsNameTheLevelsThatTheShopsNowReach) {
    Data().roleVo->level = 180;
    Open<BasePanel>(PANEL_ID::ShopLevelUpPanel);
    EXPECT_EQ(Shown("txtLevel0"), Tr("shangdian0012", "R.190"));
    EXPECT_EQ(Shown("txtLevel1"), Tr("shangdian0012", "R.190"));
    EXPECT_EQ(Shown("txtLevel2"), Tr("shangdian0012", "R.210"));
}

TEST_F(ShopTest, InThePickerALongPressShowsAndATapChooses) {
    Ref<Chooser> chooser = New<Chooser>();
    Open<ShopTuJianPanel>()->CreateChange(0, 999, Bind(chooser.Get(), &Chooser::Take), 5);
    Frames(2);
    Hold("ShopTuJianCell[1]/dropItem", 0.5f);
    EXPECT_TRUE(IsOpen(PANEL_ID::EquipInfoPanel));
    // The long press must not count as a tap too when the finger is lifted.
    EXPECT_TRUE(chooser->chosen.empty());
    Back();
    Frames(60);

    Tap("ShopTuJianCell[1]/dropItem");
    Frames(30);
    ASSERT_EQ(chooser->chosen.size(), 1u);
    EXPECT_TRUE(Tables().staticEquipPool->GetStaticDataVo(chooser->chosen[0]));
    EXPECT_FALSE(IsOpen(PANEL_ID::ShopTuJianPanel));
}

TEST_F(ShopTest, GoldIsSoldAHundredTimesADay) {
    Open<BuyGoldPanel>();
    // 99 purchases leave one for today. Once the server reports 100, the same button gives only a
    // tip.
    Receive(Opcodes::RESPONSE_BUY_INFO, R"("buyTiLiTimes":0,"buyGoldTimes":99)");
    Tap("BuyGoldPanel/btnBuy");
    Agree();
    EXPECT_EQ(Sent(), "REQUEST_BUY operate=2");
    Receive(Opcodes::RESPONSE_BUY_INFO, R"("buyTiLiTimes":0,"buyGoldTimes":100)");
    Tap("BuyGoldPanel/btnBuy");
    EXPECT_EQ(Tips(), Tr("diwupi0106"));
}
}
