/*
 * Covers the heroes and what depends on them: merging of hero messages, level-up events, who is
 * free for which use, formations, power gains, assists, worn equipment and saved equipment pages.
 * Hero messages start from a shared sample and carry a request number, which separates the login
 * list from later news. Formation, exploration and hall messages then tie heroes up, and the
 * queries combine all of these. Two tests replace a method by script, so calls to the interface
 * are recorded instead of carried out.
 */
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/AttributeVo.h"
#include "client/model/BuZhenVo.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipSaveModel.h"
#include "client/model/EquipVo.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/model/ZhuZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/ui/UIManager.h"
#include "engine/script/Scripts.h"
#include "tests/Thrown.h"
#include "tests/client/model/ModelTest.h"
#include "tests/client/model/Samples.h"

namespace {
class HeroModelTest : public ModelTest {
public:
    /// A hero message that answers a request; the one at the login answers none.
    void Send(std::initializer_list<const char*> heros, int request = 5) {
        Ref<Json> message = Json::Parse("{\"pd\":1025}"), list = Json::MakeArray();
        for (const char* changes : heros) list->Add(Message(HERO, changes));
        message->Set("heros", list);
        // 0 stands for the login message, whose heroes are marked neither as new nor as risen.
        message->Set("rId", request);
        Receive(message);
    }
    void SendFormations(const std::string& keys) { Receive(Opcodes::RESPONSE_BUZHEN, keys); }
    Ref<HeroVo> Hero(int index) { return data->heroModel->GetHero(index); }
    // Keeps the order of the list, so the expected texts check the order as well as the members.
    static std::string Indexes(const RefList<HeroVo>& heros) {
        std::string text;
        for (auto& hero : *heros) text += std::to_string(hero->index) + " ";
        return text;
    }
};
}

TEST_F(HeroModelTest, MessagesMergeAndMarkWhoComesLater) {
    Send({R"({"index":1})", R"({"index":2,"level":99})"}, 0);
    Ref<HeroVo> first = Hero(1);
    // Both lists are held before the merge because they behave differently: the slots are refilled
    // in place, while the skills are replaced. Whoever keeps the old skill list will not see later
    // changes.
    Ref<List<int>> slots = first->zhuDongSkills;
    RefList<SkillVo> skills = first->skills;
    EXPECT_FALSE(first->newHero);
    EXPECT_FALSE(Hero(2)->ifLevelUp);

    Send({R"({"index":3})", R"({"index":1,"level":2,"zhuDongSkills":[7,0],"skills":[{"a":7,"b":1,"c":true}]})"});
    EXPECT_EQ(Indexes(data->heroModel->cells), "1 2 3 ");
    EXPECT_TRUE(Hero(3)->newHero);
    EXPECT_EQ(Hero(1), first);
    EXPECT_FALSE(first->newHero);
    EXPECT_EQ(slots->Count(), 2);   // the same list
    EXPECT_EQ(skills->Count(), 0);  // a new one
    // The slots are now 7 and 0; 0 means empty, so the first free position is 1, counted from 0.
    EXPECT_EQ(first->GetNoneZhuDongPos(), 1);
    EXPECT_TRUE(first->GetSkill(7)->open);

    // A repeated index and an unknown one are both passed over, and just hero 2 goes.
    Receive(Opcodes::RESPONSE_HERO_REMOVE, R"("indexs":[2,2,99])");
    EXPECT_EQ(Indexes(data->heroModel->cells), "1 3 ");
}

TEST_F(HeroModelTest, OneEventTellsOfAllWhoRose) {
    std::vector<Value>& risen = Listen(GameEventTypeDefine::ShowLevelUp);
    std::vector<int> opened;
    UIManager::instance = Node::Make("ui")->Add<UIManager>();
    // Defined before the script below, whose replacement function calls it.
    Scripts::Define("noteOpened", [&](std::span<Value> arguments) {
        opened.push_back(arguments[0].Convert<int>());
        return Value();
    });
    // Takes the place of UIManager's Create, so opening a window just notes its id.
    Scripts::Run("hotfix(UIManager, 'Create(int, int)', function(self, id) noteOpened(id) end)", "opened");
    Send({R"({"index":1,"isMainRole":true})", R"({"index":2})"}, 0);
    EXPECT_TRUE(risen.empty());

    // The window opens when the main hero rises at role level 40 with stage 31. Stage 30 is too
    // low, the levels 45 and 20 do not fit, and a rise of another hero alone opens nothing.
    const struct {
        int roleLevel, stage;
        bool mainRole;
        size_t shop;
    } CASES[] = {{40, 31, true, 1}, {40, 30, true, 0}, {45, 31, true, 0}, {20, 31, true, 0}, {40, 31, false, 0}};
    // Goes up by one per case, so hero 2 rises each time over what the case before left behind.
    int level = 2;
    for (const auto& c : CASES) {
        risen.clear();
        opened.clear();
        // Level and stage must be in place before the message, since they are read while it is
        // handled.
        data->roleVo->level = c.roleLevel;
        data->fubenModel->guajiLevel = c.stage;
        std::string main = R"({"index":1,"isMainRole":true,"level":)" + std::to_string(c.mainRole ? level : 1) + "}";
        std::string other = R"({"index":2,"level":)" + std::to_string(level) + "}";
        // Earlier cases have raised the main hero to 5. Put back to 1 and sent as 1, he does not
        // count as risen.
        if (!c.mainRole) Hero(1)->level = 1;
        // The main hero comes second on purpose: the single event must still say that he is among
        // those who rose.
        Send({other.c_str(), main.c_str()});
        ASSERT_EQ(risen.size(), 1u) << c.roleLevel << " " << c.stage;
        EXPECT_EQ(risen[0].Get<bool>(), c.mainRole);
        EXPECT_EQ(opened.size(), c.shop) << c.roleLevel << " " << c.stage;
        ++level;
    }
}

TEST_F(HeroModelTest, HeroesAreFreeUntilTheyStandOrSitSomewhere) {
    Send({R"({"index":1})", R"({"index":2})", R"({"index":3,"suo":true})", R"({"index":4})", R"({"index":5})"}, 0);
    // Hero 1 stands in the main formation, while heroes 1 and 2 stand in formation 7.
    SendFormations(R"("buzhen":[1,0,0,0,0,0],"arys":[{"id":7,"poses":[1,2]}])");
    // Hero 5 is tied up by the seat under "d". The 3 under "b" is no seat, so hero 3 stays free.
    Receive(Opcodes::RESPONSE_HERO_TUJIAN, R"("tujians":[{"a":1,"b":3,"c":0,"d":5,"e":0,"f":0,"g":0,"h":0}])");
    HeroModel& heros = *data->heroModel;
    // Formation -1 looks at all of them, which rules out 1 and 2, while 0 looks at the main one
    // and rules out just 1. Asking for unlocked heroes also drops 3. Formation 5 does not exist
    // and is answered like the main one. Hero 5 is missing throughout because he sits in the hall.
    const struct {
        int formation;
        bool unlocked;
        const char* free;
    } CASES[] = {{-1, false, "3 4 "}, {-1, true, "4 "},   {0, false, "2 3 4 "},
                 {0, true, "2 4 "},   {7, false, "3 4 "}, {5, false, "2 3 4 "}};
    for (const auto& c : CASES)
        EXPECT_EQ(Indexes(heros.GetNoShangZhenHero(false, c.unlocked, c.formation)), c.free) << c.formation;

    // A copy, which later messages keep in step without another look at the formations.
    heros.GetNoShangZhenHero(true, true, -1)->Clear();
    // Hero 3 loses his lock and comes in, hero 4 gets one and goes out, and hero 6 is new and
    // free.
    Send({R"({"index":3})", R"({"index":4,"suo":true})", R"({"index":2,"suo":true})", R"({"index":6})"});
    EXPECT_EQ(Indexes(heros.GetNoShangZhenHero(true, true, -1)), "3 6 ");
    Send({R"({"index":2})"});
    EXPECT_EQ(Indexes(heros.GetNoShangZhenHero(true, true, -1)), "3 6 ") << "unlocked, but in a formation";

    // The seat is empty now, so hero 5 must return to the kept list.
    Receive(Opcodes::RESPONSE_HERO_TUJIAN, R"("tujians":[{"a":1,"b":3,"c":0,"d":0,"e":0,"f":0,"g":0,"h":0}])");
    EXPECT_EQ(Indexes(heros.GetNoShangZhenHero(true, true, -1)), "3 5 6 ");
}

TEST_F(HeroModelTest, WhoIsFreeDependsOnWhatHeIsWantedFor) {
    // Each hero but 8 has one thing that can rule him out: 1 is the main role, 2 is locked, 7 has
    // a special template and 9 a template without a table row. The messages below tie up heroes 3
    // to 6.
    Send({R"({"index":1,"isMainRole":true})", R"({"index":2,"suo":true})", R"({"index":3})", R"({"index":4})",
          R"({"index":5})", R"({"index":6})", R"({"index":7,"templateId":81000043})", R"({"index":8})",
          R"({"index":9,"templateId":99})"});
    tables->CreateData(NewList(), NewList());
    // The table gets the sample's template and 81000043, which leaves 99 unknown.
    for (int known : {Hero(1)->templateId, 81000043}) {
        tables->staticHeroPool->datapool->Add(New<StaticHeroVo>());
        tables->staticHeroPool->datapool->Last()->templeteId = known;
    }
    SendFormations(R"("buzhen":[3,0,0,0,0,0],"arys":[{"id":7,"poses":[4]}])");
    Receive(Opcodes::RESPONSE_TANSUO, R"("reward":"","exp":0,"heroIndexs":[],"als":[{"a":1,"b":5,"c":5,"d":[5]}])");
    Receive(Opcodes::RESPONSE_HERO_TUJIAN, R"("tujians":[{"a":1,"b":3,"c":6,"d":0,"e":0,"f":0,"g":0,"h":0}])");
    // Hero 8 fits every use. Fight bars just 6, who sits in the hall. Explore bars 1, 5, 6 and 7.
    // SitInHall bars 3 in the main formation but not 4 in formation 7, while Assist bars both and
    // allows 1 and 5. RaiseLevel also drops 9 for want of a table row, and GiveUp drops 7 as well.
    const std::pair<HeroUse, const char*> cases[] = {
        {HeroUse::Fight, "1 2 3 4 5 7 8 9 "}, {HeroUse::Explore, "2 3 4 8 9 "}, {HeroUse::SitInHall, "4 7 8 9 "},
        {HeroUse::Assist, "1 5 7 8 9 "},      {HeroUse::RaiseLevel, "7 8 "},    {HeroUse::GiveUp, "8 "}};
    for (auto [use, free] : cases)
        EXPECT_EQ(Indexes(data->heroModel->GetFreeHeroes(use)), free) << static_cast<int>(use);
}

TEST_F(HeroModelTest, FormationsAnswerByTheirId) {
    BuZhenVo& formations = *data->buzhenVo;
    // Before any message the main formation already has its six places, all empty.
    EXPECT_EQ(formations.GetZhenRong(0)->Count(), 6);
    EXPECT_EQ(formations.GetHeroNum(), 0);
    Send({R"({"index":1,"templateId":11})", R"({"index":2,"templateId":12})"}, 0);
    SendFormations(R"("buzhen":[0,1,9,0,0,0],"arys":[{"id":7,"poses":[0,2,1]}])");
    // Index 9 belongs to no known hero but still counts, because filled places are counted and not
    // heroes.
    EXPECT_EQ(formations.GetHeroNum(), 2);
    EXPECT_EQ(formations.GetHeroPos(1, 0), 1);
    EXPECT_EQ(formations.GetHeroPos(1, 7), 2);
    EXPECT_EQ(formations.GetHeroPos(1, 5), 1);  // an unknown one is the main one
    EXPECT_EQ(formations.GetHeroPos(2, 0), -1);
    // With -1 the filled places of all formations come together: 1 and 9 from the main one, 2 and
    // 1 from formation 7. Hero 1 is in there twice.
    EXPECT_EQ(formations.GetZhenRong(-1)->Count(), 4);
    // Template 12 is hero 2, who stands in formation 7 and not in the main one.
    EXPECT_TRUE(formations.HadTemplateHero(12, 7));
    EXPECT_FALSE(formations.HadTemplateHero(12, 0));
}

TEST_F(HeroModelTest, APowerGainNamesTheFirstHeroWhoGained) {
    std::string shown;
    Scripts::Define("noteGain", [&](std::span<Value> arguments) {
        shown = arguments[0].ToText() + " by " + arguments[1].ToText() + ":";
        for (auto& gain : *arguments[2].As<List<Ref<AttributeVo>>>())
            shown += " " + std::to_string(gain->attLogic) + "+" + Number::ToText(gain->attValue);
        return Value();
    });
    // Replaces the display of a gain, so its arguments end up in the text above.
    Scripts::Run("hotfix(BuZhenVo, 'ShowGain', function(gain, hero, gains) noteGain(gain, hero, gains) end)", "gain");
    Send(
        {R"({"index":1,"zhanli":7000})", R"({"index":2,"zhanli":5000,"isMainRole":true})", R"({"index":3,"zhanli":1})"},
        0);
    // Index 77 has no hero and adds nothing, and hero 3 does not stand here, so the sum is 7000 +
    // 5000.
    SendFormations(R"("buzhen":[1,77,2,0,0,0],"arys":[])");
    data->buzhenVo->UpDateZhanLi();
    EXPECT_EQ(data->buzhenVo->GetZhanLi(), 12000);
    // The first calculation has nothing to compare with, so it must not be shown as a gain.
    EXPECT_EQ(shown, "");

    // The first hero is not being looked at, so nobody counts his gains.
    Send({R"({"index":1,"zhanli":7100,"hp":50})",
          R"({"index":2,"zhanli":5400,"isMainRole":true,"hp":1005,"crikang":2,"liliang":3,"mingjie":-4})"});
    data->buzhenVo->UpDateZhanLi();
    // 7100 + 5400 is 500 more than 12000. The gains come in the order of their attribute numbers,
    // and the loss of 4 in mingjie is left out.
    EXPECT_EQ(shown, "500 by 2: 1+3 6+1005 37+2");

    shown = "";
    // The power falls to 10 + 5400, and a loss is not shown.
    Send({R"({"index":1,"zhanli":10})"});
    data->buzhenVo->UpDateZhanLi();
    EXPECT_EQ(data->buzhenVo->GetZhanLi(), 5410);
    EXPECT_EQ(shown, "");

    // Set before the message, because a hero's gains are collected while it is merged. Now hero 1
    // counts, and his rise from 10 to 20 is shown.
    data->uiData->nowTipHero = Hero(1);
    Send({R"({"index":1,"zhanli":20,"shifalv":1})"});
    data->buzhenVo->UpDateZhanLi();
    EXPECT_EQ(shown, "10 by 1: 26+1");
    Hero(1)->ResetDelta();
    EXPECT_EQ(Hero(1)->deltashifalv, 0);
}

TEST_F(HeroModelTest, AssistsKeepTheirRecordAndSlots) {
    ZhuZhanModel& assists = *data->zhuzhanModel;
    // Sends one assist record: the text fills its slots under "c", and the hero is put in under
    // "d" after parsing.
    auto send = [&](const std::string& slots, const char* hero) {
        Ref<Json> message = Json::Parse(
            R"({"pd":1113,"task":{"a":1,"b":2,"c":3},"id":-1,"zuzhanHeros":[{"a":500,"b":1,"c":)" + slots + "}]}");
        Ref<Json> heros = Json::MakeArray();
        heros->Add(Message(HERO, hero));
        message->At("zuzhanHeros")->At(0)->Set("d", heros);
        Receive(message);
    };
    // Positions count from 1. Slot 1 names hero 21, who was not sent, and slot 3 is empty, so both
    // give nothing.
    send("[21,22]", R"({"index":22,"templateId":8})");
    Ref<ZhuZhanVo> record = assists.GetZuZhan(500);
    EXPECT_EQ(record->GetHeroVoByPos(2)->templateId, 8);
    EXPECT_FALSE(record->GetHeroVoByPos(1));
    EXPECT_FALSE(record->GetHeroVoByPos(3));
    // The record stays the same object and its slots are overwritten from the front, so the second
    // still says 22. The heroes, however, are replaced, and 22 can no longer be found.
    send("[30]", R"({"index":30,"templateId":8})");
    EXPECT_EQ(assists.GetZuZhan(500), record);
    EXPECT_EQ(record->posHeroIndexs->At(1), 22);
    EXPECT_FALSE(assists.GetHeroVo(22));
    EXPECT_EQ(assists.GetHerosVo(8)->Count(), 1);
    // A record has four slots, so the fifth value fails at index 4. The four before it have been
    // written by then and stay.
    Thrown::Expect("server message 1113: index 4 in a list of 4");
    send("[1,2,3,4,5]", "{}");
    EXPECT_EQ(record->posHeroIndexs->At(3), 4);
}

TEST_F(HeroModelTest, ATwoHandedWeaponFillsBothKindsOfSlot) {
    tables->staticEquipPool =
        Filled<StaticEquipPool>({EquipLine({{0, "2001"}, {5, "9"}}), EquipLine({{0, "2002"}, {5, "3"}})});
    // The first piece has a template that is not in the table, and the lookup by slot must pass
    // over it. The second is of kind 9, which answers for slots 7 and 9 alike.
    Send({R"({"index":1,"equips":[{"suo":false,"a":6,"b":2009,"c":0,"d":0,"e":0,"f":0,"g":0,"h":0,"atts":[]},
                                  {"suo":false,"a":5,"b":2001,"c":0,"d":0,"e":0,"f":0,"g":0,"h":0,"atts":[]}]})"},
         0);
    EXPECT_EQ(Hero(1)->GetEquip(7)->index, 5);
    EXPECT_EQ(Hero(1)->GetEquip(9)->index, 5);
    EXPECT_FALSE(Hero(1)->GetEquip(3));
    EXPECT_EQ(Hero(1)->GetEquipByIndex(5)->GetWareHeroIndex(), 1);
    // Worn pieces enter their template here, the same list that keeps later bag pieces of that
    // template from being marked as new.
    EXPECT_TRUE(data->equipModel->itemsWare->Contains(2001));

    Receive(Opcodes::RESPONSE_EQUIPSAVE,
            R"("als":[{"pageName":"a","index":3,"equips":[]},{"pageName":"b","index":4,"equips":[]}],
                                                 "indexs":[4,3])");
    // With page 3 in use by the hero, page 4 is the one still free.
    Hero(1)->savePageIndex = 3;
    EXPECT_EQ(data->equipSaveModel->GetEmptyConfig(), 4);
    // Page 4 is first already and stays there; choosing page 3 afterwards brings that one to the
    // front.
    data->equipSaveModel->ChangeIndex(true, 4);
    EXPECT_EQ(data->equipSaveModel->indexs->At(0), 4);
    data->equipSaveModel->ChangeIndex(true, 3);
    EXPECT_EQ(data->equipSaveModel->indexs->At(0), 3);
    // An empty order does not wipe the known one, which keeps both of its entries.
    Receive(Opcodes::RESPONSE_EQUIPSAVE, R"("als":[],"indexs":[])");
    EXPECT_EQ(data->equipSaveModel->indexs->Count(), 2);
}
