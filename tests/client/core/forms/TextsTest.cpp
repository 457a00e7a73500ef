/*
 * Pins down the texts that players read: shortened numbers, countdowns, attributes of equipment
 * and skills. It also covers the check of identity numbers, a calculator for sums given as text,
 * and the choice of the better equipment. Most cases are tables of input and expected text. The
 * equipment tests need the static tables filled first, which their fixture does with three rows.
 */
#include "client/config/SkillAttributeVo.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticStringPool.h"
#include "client/core/forms/AITool.h"
#include "client/legacy/MakeJjcc.h"
#include "client/legacy/PublicTool.h"
#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"

#include <gtest/gtest.h>

namespace {
Ref<AttributeVo> Attribute(int kind, double value) {
    Ref<AttributeVo> attribute = New<AttributeVo>();
    attribute->attLogic = kind;
    attribute->attValue = value;
    return attribute;
}
std::string Joined(const Ref<List<std::string>>& texts) {
    std::string joined;
    for (const std::string& text : *texts) joined += text + ";";
    return joined;
}
}

TEST(AIToolTest, WritesNumbersAsPlayersReadThem) {
    // Numbers are cut, not rounded: 345,678,901 reads 345M. Positive ones below a million are
    // written out, and billions get separators again once they pass a thousand.
    struct {
        int64_t number;
        const char* shown;
    } cases[] = {{987, "987"},       {999999, "999,999"},       {1000000, "1M"}, {345678901, "345M"},
                 {2345678901, "2B"}, {2345678901234, "2,345B"}, {-234567, "0M"}};
    for (auto& [number, shown] : cases) EXPECT_EQ(AITool::ZipNumber(number), shown);
    EXPECT_EQ(AITool::SplitNumber(7654321), "7,654,321");
    // A wide character takes the room of two narrow ones, so a limit of 2 is used up by "abcd" and
    // the dots follow although nothing was cut. With 3 there is room left.
    EXPECT_EQ(AITool::SetSelfLengthString("abcd", 2), "abcd...");
    EXPECT_EQ(AITool::SetSelfLengthString("abcd", 3), "abcd");
    EXPECT_EQ(AITool::SetSelfLengthString("一二三", 2), "一二...");
    // An emoji must be kept or dropped as a whole.
    EXPECT_EQ(AITool::SetSelfLengthString("😀😀😀", 2), "😀😀...");

    // 万 is 10,000 and 亿 is 100,000,000. One decimal is kept by cutting, so 12345 reads 1.2万, and a
    // zero decimal is left out. Above ten million the 万 lose their decimal, and 99,999,999 already
    // reads 1亿. Negative numbers stay plain.
    struct {
        int number;
        const char* shown;
    } chinese[] = {{9999, "9999"},       {10000, "1万"},       {12345, "1.2万"},  {99999, "9.9万"},
                   {5678901, "567.8万"}, {12345678, "1234万"}, {99999999, "1亿"}, {234567890, "2.3亿"},
                   {2000000000, "20亿"}, {-50000, "-50000"}};
    for (auto& [number, shown] : chinese) EXPECT_EQ(PublicTool::NumToString(number), shown);
}

TEST(AIToolTest, CountdownsReadAlikeInEveryLanguage) {
    DataPool::instance = New<DataPool>();
    Data().SetServerTime(1700000000000);
    struct {
        int seconds;
        const char *units, *clock;
    } cases[] = {{-2, "00h00m00s", "00:00:00"},
                 {0, "00h 00m 00s", "00:00:00"},
                 {3725, "01h 02m 05s", "01:02:05"},
                 {90061, "1d 01h 01m 01s", "2 days"}};
    for (auto& [seconds, units, clock] : cases) {
        // The extra 900 ms check that parts of a second are dropped. With 0 seconds the target
        // still lies ahead, with -2 it is 1100 ms past, and the first format then has no spaces.
        const int64_t target = 1700000000900 + seconds * 1000ll;
        EXPECT_EQ(AITool::GetCountDownString(target), units);
        EXPECT_EQ(AITool::GetCountDownString2(target), clock);
    }
}

TEST(AIToolTest, ChecksTheFormOfIdentityNumbers) {
    // The last character is a check digit, where X stands for ten and may be written in either
    // case.
    for (const char* good : {"110105199003070017", "11010519491231002X", "11010519491231002x"})
        EXPECT_TRUE(AITool::CheckIDCard(good)) << good;
    // In turn: a wrong check digit, an unknown area, 30 February, one character short, nothing,
    // and a letter inside.
    for (const char* bad : {"110105199003070018", "100105199003070017", "110105199002300017", "11010519900307001", "",
                            "1101051990030700一"})
        EXPECT_FALSE(AITool::CheckIDCard(bad)) << bad;
    // The older form has 15 digits, with a two-digit year and no check digit. Its date is still
    // checked, so month 13 fails.
    EXPECT_TRUE(AITool::CheckIDCard("110105900307001"));
    EXPECT_FALSE(AITool::CheckIDCard("110105901307001"));
}

TEST(AIToolTest, WorksOutSums) {
    // Operators of equal rank go from left to right: 8/2/2 is 2. A lone number comes back as it
    // was written. A third is held with 15 digits before it is multiplied, hence the row of nines.
    struct {
        const char* sum;
        const char* result;
    } cases[] = {{"1+2*3*4", "25"}, {"8/2/2", "2"}, {"1-2-3", "-4"}, {"2*(3+4)", "14"},
                 {"((2))", "2"},    {"1 + 2", "3"}, {"5.0", "5.0"},  {"1/3*3", "0.999999999999999"}};
    for (auto& [sum, result] : cases) EXPECT_EQ(MakeJjcc::sizeyunsuan(sum), result) << sum;
    // A negative result is fine at the end, as in 1-2-3, but not as the value of a bracket, and a
    // sum may not begin with a minus.
    for (const char* wrong : {"2*(1-3)", "-1+2", "a+1", "1+2)"})
        EXPECT_THROW(MakeJjcc::sizeyunsuan(wrong), BadNumber) << wrong;
}

class AttributeTextsTest : public testing::Test {
public:
    AttributeTextsTest() {
        New<StaticDataPool>();
        Tables().staticStringPool = New<StaticStringPool>();
        Ref<StaticEquipPool> equips = New<StaticEquipPool>();
        Tables().staticEquipPool = equips;
        // Row 2 has the best colour at the lowest level, and row 3 lies 11 levels above it. The
        // sorting test rests on these distances.
        for (auto [id, color, level, type] : {std::tuple(1, 4, 60, 1), {2, 5, 50, 9}, {3, 4, 61, 7}}) {
            Ref<StaticEquipVo> row = New<StaticEquipVo>();
            row->id = id;
            row->color = color;
            row->zhuangdeng = level;
            row->wareType = type;
            equips->datapool->Add(row);
        }
    }
    Ref<EquipVo> Equip(int id, int strength) {
        Ref<EquipVo> equip = New<EquipVo>();
        equip->equipTemlateId = id;
        equip->strengLevel = strength;
        return equip;
    }
};

TEST_F(AttributeTextsTest, RaisesWhatStrengtheningRaises) {
    Ref<EquipVo> equip = Equip(1, 20);
    equip->attributes = New<List<Ref<AttributeVo>>>();
    equip->attributes->Add(Attribute(6, 250));
    equip->attributes->Add(Attribute(12, 7.9));
    // Each level of strength adds one percent: 250 at level 20 gives 300. The critical rate is not
    // raised, and its 7.9 is cut to 7.
    EXPECT_EQ(AITool::GetEquipAttribute(equip), "生命+300(可强化)\n暴击率+7%\n");
    equip->strengLevel = 50;
    EXPECT_EQ(Joined(AITool::GetAttributeArr(Attribute(15, 10), equip, false)), "破防;15;");
    // With the last argument true the strength is left out and the bare 10 is shown.
    EXPECT_EQ(Joined(AITool::GetAttributeArr(Attribute(15, 10), equip, true)), "破防;10;");

    // A seal holds back what the role's level does not reach yet.
    DataPool::instance = New<DataPool>();
    Data().roleVo = New<RoleVo>();
    Data().roleVo->level = 30;
    equip->strengLevel = 10;
    equip->fengying = true;
    // Strength 10 makes 110 out of 100, shown in brackets. At role level 30, against the item's
    // 60, just 55 of it counts.
    EXPECT_EQ(Joined(AITool::GetAttributeArr(Attribute(6, 100), equip, false)), ";55(110);");
    // The pool is global and would outlive this test, leaving a player behind for others.
    DataPool::instance = nullptr;
}

TEST_F(AttributeTextsTest, SkillTextsRunOn) {
    RefList<SkillAttributeVo> effects = NewList();
    for (const char* kind : {"17", "63", "99"})
        effects->Add(
            New<SkillAttributeVo>(New<List<std::string>>(std::initializer_list<std::string>{kind, "1.5", "0.5"})));
    // At level 3 the values 1.5 and 0.5 come to 3 percent. The texts follow each other without a
    // separator, and kind 99 adds none.
    EXPECT_EQ(AITool::GetStaticAttribute(effects, 3), "忽视物理防御+3%每次攻击，降低目标当前速度的3%，直到战斗结束。");
}

TEST_F(AttributeTextsTest, SortsEquipment) {
    EXPECT_EQ(AITool::SortEquip(Equip(2, 0), Equip(1, 0)), -1);  // the better quality first
    EXPECT_EQ(AITool::SortEquip(Equip(1, 5), Equip(1, 3)), 1);
    EXPECT_EQ(AITool::SortEquip(Equip(1, 3), Equip(1, 5)), 0);
    RefList<EquipVo> offered = NewList();
    offered->Add(Equip(2, 0));
    offered->Add(Equip(1, 0));
    // Level 60 is exactly ten above 50, which is not enough to beat the better colour.
    EXPECT_EQ(AITool::GetPowerfulEquip(offered)->equipTemlateId, 2);
    offered->Add(Equip(3, 0));  // meant for a level more than ten above
    EXPECT_EQ(AITool::GetPowerfulEquip(offered)->equipTemlateId, 3);
}
