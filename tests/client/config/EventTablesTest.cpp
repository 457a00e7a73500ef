#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticActivePool.h"
#include "client/config/StaticBiaoQingPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/config/StaticTitlePool.h"
#include "client/config/StaticWeiMianZhanRankRewardPool.h"
#include "client/config/StaticXinYuanHeroPool.h"
#include "client/config/StaticYuanZhengDaTiPool.h"
#include "client/config/StaticZhuZhanJuQingPool.h"
#include "client/config/StaticZhuZhanPool.h"
#include "client/model/AttributeVo.h"
#include "tests/client/config/Filled.h"

namespace {
template <class T>
std::string Ids(const RefList<T>& rows) {
    std::string ids;
    for (auto& row : *rows) ids += std::to_string(row->id) + " ";
    return ids;
}
template <class T>
std::string All(const Ref<List<T>>& items) {
    std::string all;
    for (auto& item : *items) all += Value(item).ToText() + ";";
    return all;
}
}

TEST(EventTables, RechargeLinesShowWhatIsReachedAndWhatComesNext) {
    Ref<List<std::string>> lines = NewList();
    lines->Add("header");
    for (int tier = 1; tier <= 2; ++tier)
        for (int line = 0; line < 15; ++line)
            lines->Add(Line(8, {{0, std::to_string(15 * tier + 5986 + line)},
                                {1, "7"},
                                {5, std::to_string(tier * 1000 + line * 10)},
                                {7, std::to_string(tier)}}));
    lines->Add(Line(8, {{0, "1"}, {1, "4"}, {5, "0"}, {7, "2"}}));
    auto events = New<StaticActivePool>();
    events->AddData(lines);

    EXPECT_EQ(Ids(events->GetStaticLeiChongVo(5000, 0)), "");
    EXPECT_EQ(Ids(events->GetStaticLeiChongVo(1999, 2)), "6016 6017 6018 ");
    EXPECT_EQ(Ids(events->GetStaticLeiChongVo(2020, 2)), "6016 6017 6018 6019 6020 ");
    EXPECT_EQ(events->GetStaticLeiChongVo(1130, 1)->Count(), 15) << "one line is left";
    EXPECT_EQ(events->GetStaticLeiChongVo(9999, 1)->Count(), 15) << "the next tier is not shown";
    EXPECT_EQ(Ids(events->GetStaticLeiChongVo(0, 3)), "") << "a tier that the table lacks";
}

TEST(EventTables, TheChestsOfAnEventBelongToNoDay) {
    auto tasks =
        Filled<StaticActive15Pool>({"1,5,0|3,r,d,10,i,2", "2,21,0|100,r,d,0,i,2", "3,6,7|3,r,d,10,i,2,3|0|5#2|0|9"});
    EXPECT_EQ(Ids(tasks->GetStaticDataArrayByDay(2)), "1 3 ");
    EXPECT_EQ(Ids(tasks->GetStaticDataArrayByType(21)), "2 ");
    EXPECT_EQ(tasks->GetStaticDataVo(1)->reward2->Count(), 0);
    EXPECT_EQ(All(tasks->GetStaticDataVo(3)->reward2), "3|0|5;2|0|9;");
}

TEST(EventTables, RiddlesComeBackInTheOrderOfTheServer) {
    std::string riddle = ",q,a,b,c,Q,A\\，,B,C,qq,aa,bb,cc";
    auto riddles = Filled<StaticYuanZhengDaTiPool>({"1" + riddle, "2,q2,a,b,c,Q2,A,B,C,qq,aa,bb,cc"});
    Ref<List<std::string>> asked = NewList();
    for (const char* text : {"q", "c", "a", "b"}) asked->Add(text);
    EXPECT_EQ(All(riddles->GetStaticDataVoByStrings(asked, 0)), "");
    EXPECT_EQ(All(riddles->GetStaticDataVoByStrings(asked, 1)), "Q;C;A,;B;");
    EXPECT_EQ(All(riddles->GetStaticDataVoByStrings(asked, 2)), "qq;cc;aa;bb;");
    asked->At(0) = "q2";
    EXPECT_EQ(All(riddles->GetStaticDataVoByStrings(asked, 1)), "Q2;C;A;B;") << "the last row counts too";
    asked->At(0) = "q3";
    EXPECT_EQ(All(riddles->GetStaticDataVoByStrings(asked, 1)), "");
}

TEST(EventTables, TalentsOfAPage) {
    auto talents =
        Filled<StaticTianFuPool>({Line(13, {{0, "1"}, {1, "2"}, {5, "10|900"}, {6, "0|0"}, {7, "-1|-1"}}),
                                  Line(13, {{0, "2"}, {1, "2"}, {5, "10|901"}, {6, "6|10|1.5"}, {7, "0|0"}}),
                                  Line(13, {{0, "3"}, {1, "2"}, {5, "10|901"}, {6, "0|0"}, {7, "2|5#1|3"}})});
    EXPECT_EQ(Ids(talents->GetStaticDataVoByType(2)), "2 3 ");
    EXPECT_EQ(talents->GetStaticDataVoBySkillId(901)->id, 2);
    EXPECT_EQ(All(talents->GetStaticDataVo(3)->qianzLevel), "5;3;");
    EXPECT_EQ(talents->GetStaticDataVo(1)->qianzId->Count(), 0);
}

TEST(EventTables, AssistSlotsAndTheirBanter) {
    auto assists = Filled<StaticZhuZhanPool>({Line(
        15,
        {{0, "7"}, {4, "6|100##35|2.5"}, {5, "0|0"}, {6, "0|0"}, {7, "0|0"}, {8, "81##83"}, {12, "20"}, {14, "60"}})});
    Ref<StaticZhuZhanVo> hero = assists->GetStaticDataVo(7);
    EXPECT_EQ(hero->GetAttByPos(1)->At(1)->attValue, 2.5);
    EXPECT_EQ(hero->GetAttByPos(2)->At(0)->attValue, 0) << "an entry like any other";
    EXPECT_FALSE(hero->GetAttByPos(0));
    EXPECT_EQ(All(hero->zhuanshuID), "81;83;");
    for (auto [filled, percent] : {std::pair(0, 0), {1, 1}, {2, 20}, {4, 60}, {5, 0}})
        EXPECT_EQ(hero->GetEXAdd(filled), percent);

    auto banter = Filled<StaticZhuZhanJuQingPool>({"7,null,x,12,a#b,", "8,12,,13,c", "900"});
    ASSERT_EQ(banter->GetStaticDataVo(7)->juqings->Count(), 1);
    EXPECT_EQ(All(banter->GetStaticDataVo(7)->juqings->At(0)->talks), "a;b;");
    EXPECT_EQ(banter->GetStaticDataVo(8)->juqings->At(0)->talks->Count(), 0);
    EXPECT_EQ(banter->GetStaticDataVo(8)->juqings->At(1)->templateId, 13);
    EXPECT_EQ(banter->GetStaticDataVo(900)->juqings->Count(), 0);
}

TEST(EventTables, TitlesEmotesAndWishes) {
    auto titles =
        Filled<StaticTitlePool>({"200010,0#0,i,a\\，b,d,1|2|3|4,00,1,0", "200014,0|0#0|0,i,n,d,1|2|3|4|5,0,1,0"});
    Ref<StaticTitleVo> title = titles->GetStaticDataVo(200010);
    EXPECT_EQ(title->att->Count(), 0);
    EXPECT_EQ(titles->GetStaticDataVo(200014)->att->Count(), 2);
    EXPECT_EQ(title->name, "a,b");
    EXPECT_EQ(title->duihuakuangIconYS, "4");
    EXPECT_TRUE(title->ifShow);
    EXPECT_EQ(title->GetWeiMianBG(), "img_chenghaoshuijing_lan");
    EXPECT_EQ(title->GetWeiMianFont(), "num_Blue_asset");
    EXPECT_EQ(titles->GetStaticDataVo(200014)->GetWeiMianBG(), "");

    auto emotes = Filled<StaticBiaoQingPool>({"1,[hi],1,01,i", "2,[Hi],1,1,i,30,40", "3,[ho],2,1,i,30"});
    EXPECT_FALSE(emotes->GetStaticDataVoById(1)->free);
    EXPECT_EQ(emotes->GetStaticDataVoByChatString("[Hi]")->height, 40);
    EXPECT_FALSE(emotes->GetStaticDataVoById(3)) << "a width needs a height";

    auto wishes = Filled<StaticXinYuanHeroPool>({"1,10,11,10", "2,12,11,0"});
    EXPECT_EQ(All(wishes->GetXinYuanHeroIds()), "10;11;12;0;");

    auto ranks = Filled<StaticWeiMianZhanRankRewardPool>({"1,1,a", "2,10,b", "10,1000,c", "1001,1001,d"});
    for (auto [rank, reward] : {std::pair(1, "a"), {10, "b"}, {11, "c"}, {1001, "d"}})
        EXPECT_EQ(ranks->GetStaticDataVo(rank)->reward, reward);
    EXPECT_FALSE(ranks->GetStaticDataVo(0));
}
