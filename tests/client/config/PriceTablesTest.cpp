/*
 * Checks the tables for equipment, equipment sets, recharge products and VIP levels. The equipment
 * lookups filter by the player's rebirth count, so the fixture's model is changed between calls.
 * Loading the product table has a side effect: it sends price requests to the native host, in a
 * form that depends on the platform, and the store's answer is later fed back through
 * AddLocalInfo. The platform therefore has to be set before the table is filled.
 */
#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticEquipTaoZhuangPool.h"
#include "client/config/StaticVipPool.h"
#include "client/model/AttributeVo.h"
#include "client/model/ZhuanShenModel.h"
#include "engine/native/NativeHost.h"
#include "tests/client/config/Filled.h"
#include "tests/client/model/ModelTest.h"

namespace {
// The last text is appended as it stands after columns 0 to 16: ",1" makes a column 17 with the
// rebirth count, and "" leaves that column out. Cells in the map win over the defaults, because
// insert and emplace keep what is there.
std::string Equip(int id, int type, int set, const std::string& rebirths, std::map<int, std::string> more = {}) {
    more.insert({{0, std::to_string(id)}, {5, std::to_string(type)}, {10, std::to_string(set)}});
    for (int column = 6; column < 10; ++column) more.emplace(column, "0|0");
    return Line(17, more) + rebirths;
}
template <class T>
std::string Ids(const RefList<T>& rows) {
    std::string ids;
    for (auto& row : *rows) ids += std::to_string(row->id) + " ";
    return ids;
}
}

class PriceTables : public ModelTest {};

TEST_F(PriceTables, EquipmentGroupsItsAttributesAndKnowsItsSet) {
    auto equips = Filled<StaticEquipPool>({
        Equip(1, 9, 50, "", {{6, "0#0"}, {7, "6|0|120#12|0|5"}, {9, "11|x|30#35|0|40"}, {13, "a\\，\\“b\\”"}}),
        Equip(2, 7, 50, ",1"),
        Equip(3, 7, 0, ""),
        Equip(4, 3, 50, ""),
    });
    Ref<StaticEquipVo> equip = equips->GetStaticDataVo(1);
    EXPECT_EQ(equip->att1->Count(), 0);
    EXPECT_EQ(equip->att2->At(1)->attValue, 5);
    // atts takes the first attribute of each group that has one. Columns 6 and 8 are empty groups,
    // so 6|0|120 from column 7 and 11|x|30 from column 9 remain.
    ASSERT_EQ(equip->atts->Count(), 2);
    EXPECT_EQ(equip->atts->At(0)->attValue, 120);
    EXPECT_EQ(equip->atts->At(1)->attLogic, 11);
    EXPECT_EQ(equip->warePos, 7);
    EXPECT_EQ(equip->desc1, "a,\"b\"");
    // The list of a set ignores the rebirth count and so includes item 2. Set 0 means no set,
    // which is why item 3 is not found under it.
    EXPECT_EQ(Ids(equips->GetTaoZhuangData(50)), "1 2 4 ");
    EXPECT_EQ(Ids(equips->GetTaoZhuangData(0)), "");
    // Items 1 and 2 share place 7 although their types are 9 and 7. The rebirth count picks
    // between them: item 1 has no such column and counts as 0, item 2 carries 1.
    EXPECT_EQ(Ids(equips->GetTaoZhuangByPos(7)), "1 ");
    data->zhuanShenModel->zhuanshen = 1;
    EXPECT_EQ(Ids(equips->GetTaoZhuangByPos(7)), "2 ");

    auto sets = Filled<StaticEquipTaoZhuangPool>(
        {"1,6|100#7|1,35|10,0|0,12|5,0#0,0|0,0|0,Name", "2,0|0,0|0,0|0,0|0,0|0,0|0,0|0,None"});
    std::string counts;
    // A bonus in column n needs n + 1 pieces: column 1 gives 2, column 2 gives 3 and column 4
    // gives 5. Just the first attribute of a column is listed, so 7|1 does not appear, and 0|0
    // adds no entry.
    for (auto& bonus : *sets->GetStaticDataVo(1)->GetAttribute())
        counts += std::to_string(bonus->num) + ":" + std::to_string(bonus->_att->attLogic) + " ";
    EXPECT_EQ(counts, "2:6 3:35 5:12 ");
    EXPECT_EQ(sets->GetStaticDataVo(1)->taozhuangMaxNum, 5);
    EXPECT_FALSE(sets->GetStaticDataVo(1)->att4);
    EXPECT_EQ(sets->GetStaticDataVo(2)->taozhuangMaxNum, 0);
}

TEST_F(PriceTables, TheStoreIsAskedForItsPrices) {
    std::vector<std::string> asked;
    // Loads a product table of so many rows for a platform and collects the price requests this
    // causes. Row i has id 20097 + i, the iOS product "i" + i in column 10 and the Android one in
    // column 11; the row numbered by the last argument is left blank, and 0 blanks none.
    auto load = [&](PlatDefine platform, int lines, int without) {
        game->platId = platform;
        NativeHost::Start();
        Ref<List<std::string>> table = NewList();
        table->Add("header");
        for (int i = 1; i <= lines; ++i)
            table->Add(i == without ? ""
                                    : Line(10, {{0, std::to_string(20097 + i)}, {1, "6"}}) + ",i" + std::to_string(i) +
                                          ",a" + std::to_string(i));
        Ref<StaticChongZhiPool> products = New<StaticChongZhiPool>();
        products->AddData(table);
        asked.clear();
        for (auto& request : NativeHost::Requests())
            if (request.type == "PayInfo") asked.push_back(request.message);
        return products;
    };
    Ref<StaticChongZhiPool> products = load(PlatDefine::Plat_IOS_Offical, 25, 0);
    // The 25 products go out in three requests: rows 1 to 9, 10 to 19 and 20 to 25. The first is
    // one shorter, as if the header took a place in it.
    ASSERT_EQ(asked.size(), 3);
    EXPECT_EQ(Json::Parse(asked[0])->Count(), 9);
    EXPECT_EQ(Json::Parse(asked[1])->Count(), 10);
    EXPECT_EQ(asked[2], R"(["i20","i21","i22","i23","i24","i25"])");
    EXPECT_EQ(Ids(products->GetStaticDWMVo(1)), "20098 20099 ");
    EXPECT_EQ(products->GetStaticDWMVo(2)->First()->id, 20101);
    EXPECT_EQ(products->GetStaticDWMVo(0), products->monthLiBao);
    EXPECT_EQ(products->GetStaticDataVo(20098)->showPriceStr, "￥6");

    products = load(PlatDefine::Plat_OverSeaAndroid, 12, 10);
    ASSERT_EQ(asked.size(), 2);
    EXPECT_EQ(asked[1], R"({"productInfo":["a11","a12"]})");
    // A product that no row knows is passed over. The price comes in millionths, so 4990000 is
    // shown as 4.99.
    products->AddLocalInfo(
        R"({"productInfo":[{"productId":"?"},{"productId":"a2","price_currency_code":"USD","price_amount_micros":4990000}]})");
    EXPECT_EQ(products->GetStaticDataVo(20099)->showPriceStr, "4.99USD");

    products = load(PlatDefine::Plat_OverSeaIOS, 0, 0);
    EXPECT_EQ(asked, std::vector<std::string>{"[]"}) << "also for an empty table";
    products = load(PlatDefine::Plat_OverSeaIOS, 2, 0);
    // The second product lacks its currency and price, which throws. Products are applied one by
    // one, so the first keeps its new price and the second its old currency.
    EXPECT_THROW(products->AddLocalInfo(R"([{"productId":"i1","currency":"JPY","price":120},{"productId":"i2"}])"),
                 BadJson);
    EXPECT_EQ(products->GetStaticDataVo(20098)->showPriceStr, "120JPY") << "what came before the fault counts";
    EXPECT_EQ(products->GetStaticDataVo(20099)->currency, "CNY");
}

TEST_F(PriceTables, ARechargeTotalReachesAVipLevel) {
    auto levels = Filled<StaticVipPool>({Line(13, {{0, "0"}, {1, "0"}}), Line(13, {{0, "1"}, {1, "100"}}),
                                         Line(16, {{0, "2"}, {1, "500"}, {14, "a\\，b"}})});
    // The highest level whose total is reached wins: 499 lies between 100 and 500 and gives level
    // 1. A total below the first row's 0 reaches no level at all.
    for (auto [rmb, level] : {std::pair(0, 0), {499, 1}, {500, 2}}) EXPECT_EQ(levels->GetVipLevel(rmb)->level, level);
    EXPECT_FALSE(levels->GetVipLevel(-1));
    EXPECT_EQ(levels->GetStaticDataVo(2)->mainItemDesc, "a,b");
}
