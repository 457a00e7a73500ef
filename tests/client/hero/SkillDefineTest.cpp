/*
 * Checks how skill texts are put together from rows of the tables, first by plain calls to
 * SkillDefine and last on a panel with tabs. Skill and Described turn short strings into the rows
 * that those calls take, so that a case reads as one line of input and its text. The tab test
 * replaces three pools of the shared StaticDataPool before it creates the component, which takes
 * its skills from them.
 */
#include "client/hero/SkillDefine.h"

#include "client/config/SkillEffectVo.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/legacy/GroupSkillsComponent.h"
#include "engine/assets/Template.h"
#include "tests/client/config/Filled.h"
#include "tests/client/ui/PanelsTest.h"

class SkillDefineTest : public PanelsTest {
public:
    // The pieces are the words around the values; the values are pairs of start and growth per
    // level, parted by #.
    static Ref<StaticSkillVo> Skill(std::initializer_list<std::string> pieces, const std::string& values) {
        Ref<StaticSkillVo> skill = New<StaticSkillVo>();
        skill->descs = New<List<std::string>>(pieces);
        skill->skillParam = values;
        return skill;
    }
    /// "type|value|... type|value|..."
    static std::string Described(const std::string& effects, int level, int hits = 1) {
        RefList<SkillEffectVo> all = NewList();
        for (const std::string& entry : Text::Split(effects, " ")) {
            Ref<List<std::string>> fields = NewList();
            for (const std::string& field : Text::Split(entry, "|")) fields->Add(field);
            all->Add(New<SkillEffectVo>(fields));
        }
        return SkillDefine::GetEftString(all, level, hits);
    }
};

TEST_F(SkillDefineTest, WordsTakeTheValuesOfALevel) {
    // A value is start plus growth times level, raised by the bonus in percent: 120|10 at level 3
    // gives 150, and a bonus of 50 makes it 225. Before a piece that starts with % a fraction
    // stays, as in 12.5; before other pieces it is cut, so 12.9 shows as 12. An empty piece cuts
    // too: 95|6 at level 1 with 37 percent is 138.37 and shows as 138.
    struct {
        Ref<StaticSkillVo> skill;
        int level;
        float bonus;
        const char* text;
    } cases[] = {
        {Skill({"造成", "%伤害并回复", "生命"}, "120|10#500|50"), 3, 0,
         "造成[17F388]150[-]%伤害并回复[17F388]650[-]生命"},
        {Skill({"造成", "%伤害并回复", "生命"}, "120|10#500|50"), 3, 50,
         "造成[17F388]225[-]%伤害并回复[17F388]975[-]生命"},
        {Skill({"a", "% b", " c", ""}, "12.5|0#12.9|0#1.25|0"), 0, 0, "a[17F388]12.5[-]% b[17F388]12[-] c[17F388]1[-]"},
        {Skill({"a", "% b", "%"}, "995|0#0.25|0.02"), 3, 0, "a[17F388]995[-]% b[17F388]0.31[-]%"},
        {Skill({"a", "%"}, "1234.5678|0"), 0, 0, "a[17F388]1234.568[-]%"},
        {Skill({"a", "", "% b", "c"}, "95|6##40|8"), 1, 37, "a[17F388]138[-]% b[17F388]65[-]c"},
        {Skill({"a", "b"}, "1|0#2.5|0#3|0"), 0, 0, "a[17F388]1[-]b[17F388]2.5[-]"},
        {Skill({"a", "b", "c"}, "1|0"), 0, 0, "a[17F388]1[-]bc"},
        {Skill({"a", "b"}, ""), 0, 0, "ab"},
    };
    // Surplus values are dropped, and missing ones leave the bare words.
    for (auto& expected : cases)
        EXPECT_EQ(SkillDefine::GetSkillDesc(expected.skill, expected.level, expected.bonus), expected.text);
}

TEST_F(SkillDefineTest, EffectsDescribeThemselves) {
    // Kinds 1 and 12 grow differently: 1.2|0.1 at level 3 counts three steps and gives 150%, while
    // 10|5 counts two and gives 20. A chance of 100 is left out of the text, and a kind without
    // words, such as 99, yields nothing.
    struct {
        const char* effects;
        int level, hits;
        const char* text;
    } cases[] = {
        {"1|1.2|0.1 5|50|10", 3, 1, "造成150%物理伤害,并追加70伤害;"},
        {"1|1|0 4|2|0 5|50|10", 1, 2,
         "造成2次伤害,每次100%物理伤害,并追加50伤害;造成2次伤害,每次200%法术伤害,并追加50伤害;"},
        {"2|1.5 12|0.5|0", 1, 1, "恢复150%法术攻击的生命值;"},
        {"2|1.5 12|10|5", 3, 1, "恢复150%法术攻击的生命值,并追加20恢复;"},
        {"3|5|0|0|2|99", 1, 1, "99%概率附加2回合沉默"},
        {"3|1|10|5|2|100", 3, 1, "附加2回合20%中毒;"},
        {"3|42|15|0|3|100", 1, 1, "附加3回合全攻击、速度增加15%,全防御增加30%;"},
        {"3|58|15|0|3|50", 1, 1, "50%概率"},
        {"20|1.5|0|5", 1, 1, "造成150%物理伤害;对龙族造成的伤害增加50%;"},
        {"99|1", 1, 1, ""},
    };
    for (auto& expected : cases) EXPECT_EQ(Described(expected.effects, expected.level, expected.hits), expected.text);

    // 2.996 comes to 3.00 at two decimals, while 2.994 comes to 2.99 and is cut to 2; -1.5 is cut
    // towards zero.
    for (auto [value, rounded] : {std::pair{2.996f, 3}, {2.994f, 2}, {0.999f, 1}, {-1.5f, -1}})
        EXPECT_EQ(SkillDefine::changeTwoDecimal(value), rounded);
    EXPECT_EQ(SkillDefine::GetTargetString(1, 3, "友方"), "对自身");
    EXPECT_EQ(SkillDefine::GetTargetString(1, 3, "敌方"), "对敌方");
    EXPECT_EQ(SkillDefine::GetTargetString(17, 2, "敌方"), "对身上有Buff数量最多的2名敌方");
    EXPECT_EQ(SkillDefine::GetTargetString(18, 2, "敌方") + SkillDefine::GetTargetString(0, 2, "敌方"), "");
}

TEST_F(SkillDefineTest, AHeroShowsHisSkillsInTabs) {
    auto skill = [](int id, const std::string& name) {
        std::map<int, std::string> cells{{0, std::to_string(id)}, {1, name}, {11, name + " hits"}, {12, name}};
        for (int pairs : {4, 5, 6, 7, 8, 9}) cells[pairs] = "0|0";
        return Line(22, cells);
    };
    StaticDataPool& tables = *StaticDataPool::instance;
    tables.staticSkillPool = Filled<StaticSkillPool>({skill(1, "own"), skill(2, "artifact")});
    // Links hero 80 to skill 2, which the second tab then shows.
    tables.staticShenQiPool = Filled<StaticShenQiPool>({Line(9, {{0, "80"}, {1, "2"}})});
    tables.staticJueXingPool = New<StaticJueXingPool>();
    Ref<StaticHeroVo> hero = New<StaticHeroVo>();
    hero->templeteId = 80;
    hero->skills = New<List<int>>(std::initializer_list<int>{1});
    Ref<Node> panel = Template::Read(
                          "panel: ClipPanel GroupSkillsComponent\n"
                          "    selectGroup: SelectGroup\n"
                          "        own: Tab index=0 at=-200,0\n"
                          "        artifact: Tab index=1\n"
                          "        awakening: Tab index=2 at=200,0\n"
                          "    imgSkillIcon: Image\n    txtSkillName: Label\n    txtSkillDesc: Label\n",
                          "test")
                          ->Instantiate(panels->center);
    Ref<GroupSkillsComponent> skills = panel->Get<GroupSkillsComponent>();
    skills->Create(hero);
    Frames();
    EXPECT_EQ(skills->txtSkillName->GetText(), "own");
    EXPECT_EQ(skills->txtSkillDesc->GetText(), "own hits");
    // The pool of awakenings is empty, so this tab refuses the click and the first one stays.
    Click(panel->FindBelow("awakening"));
    EXPECT_EQ(skills->nowIndex, 0);
    Click(panel->FindBelow("artifact"));
    EXPECT_EQ(skills->txtSkillName->GetText(), "artifact");
}
