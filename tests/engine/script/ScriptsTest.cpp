/*
 * Runs short Lua scripts against the engine's classes and compares what they report with an
 * expected text. A script reports through note, which adds each value and a space to the fixture's
 * noted; Taken hands that text over and empties it, so an expectation covers only what came since
 * the last one. Several tests use hotfix to put a script function in a method's place, then call
 * the method from C++ or Lua. Globals made by one Run are there for the next Run of the same test,
 * while locals are not.
 */
#include "client/config/StaticStringPool.h"
#include "client/core/TimeLine.h"
#include "client/core/forms/AITool.h"
#include "client/legacy/ByteCode.h"
#include "client/prelude.h"
#include "client/ui/GlobalDefine.h"
#include "engine/script/Hooks.h"
#include "engine/script/Scripts.h"
#include "tests/GameTest.h"

#include <lua.hpp>

// The script function note captures this, so it is defined anew for each test and writes into that
// test's own fixture. A nil adds no text but still its space, so it shows as a lone blank in the
// expected texts.
class ScriptsTest : public GameTest {
public:
    ScriptsTest() {
        Scripts::Define("note", [this](std::span<Value> values) {
            for (const Value& value : values) noted += value.ToText() + " ";
            return Value();
        });
    }
    // The second argument names the script in error texts: a mistake in the first line is told as
    // "test:1".
    void Run(const std::string& text) { Scripts::Run(text, "test"); }
    std::string Taken() { return std::exchange(noted, ""); }
    std::string noted;
};

// Lists count from zero, unlike Lua's own tables: after Add the list holds 1, "x" and true, so
// items[1] is "x", while Count and # both give 3.
TEST_F(ScriptsTest, SeesClassesAndObjects) {
    Run(R"(
        note(PANEL_ID.SetPanel, GlobalDefine.GetLayer(1500), GlobalDefine.CanEventLayer)
        local node = Node.Make("a", nil)
        node.Position = {x = 3, y = 4}
        note(node.Name, node.Position.y, node.ChildCount)
        local data = TimeLineData()
        data.runTime = 2.5
        data.param = node
        note(data.runTime, data.param == node)
        local items = list{1, "x"}
        items:Add(true)
        note(items:Count(), items[1], #items)
    )");
    EXPECT_EQ(Taken(), "59 1000 20 a 4 0 2.5 true 3 x 3 ");
}

TEST_F(ScriptsTest, ReachesTheComponentsOfANode) {
    // A component that is absent gives nil, but a name of no class and a class that is no
    // component are errors. The extra parentheses around pcall cut its results down to the success
    // flag, which keeps the error text out of noted.
    Run(R"(
        local node = Node.Make("a", nil)
        node:Add(Label).Text = "gold"
        note(node:Get(Label).Text, node:Get("Widget") == node:Get(Label), node:Get(Sprite) == nil)
        note((pcall(node.Get, node, "Lable")), (pcall(node.Add, node, TimeLineData)))
    )");
    EXPECT_EQ(Taken(), "gold true true false false ");
}

TEST_F(ScriptsTest, ListensAndIsForgottenLikeAnybody) {
    New<EventCenter>();
    // heard has to be a global: the script that removes the listener is a separate run and must
    // hand over the very same function for the listener to be found.
    Run(R"(
        function heard(value) note("heard", value) end
        EventCenter.instance:AddListener(7, heard)
    )");
    Events().CallEvent(7, "x");
    Run("EventCenter.instance:RemoveListener(7, heard)");
    Events().CallEvent(7, "y");
    EXPECT_EQ(Taken(), "heard x ");
}

// Inside a replacement, original calls the method's own code, so GetLayer(1500) becomes 1000 + 1.
// The event is noted before original passes it on, hence "event 3" comes before "called". Giving
// nil instead of a function puts the method back.
TEST_F(ScriptsTest, TakesTheMethodsPlace) {
    Ref<EventCenter> bus = New<EventCenter>();
    Run(R"(
        hotfix(GlobalDefine, "GetLayer", function(id) return original(id) + 1 end)
        hotfix(EventCenter, "CallEvent", function(self, id, value) note("event", id) original(self, id, value) end)
        EventCenter.instance:AddListener(3, function() note("called") end)
    )");
    EXPECT_EQ(GlobalDefine::GetLayer(1500), 1001);  // for the program's own calls too
    bus->CallEvent(3, {});
    EXPECT_EQ(Taken(), "event 3 called ");
    Run("hotfix(GlobalDefine, 'GetLayer', nil) hotfix(EventCenter, 'CallEvent', nil)");
    EXPECT_EQ(GlobalDefine::GetLayer(1500), 1000);

    // The name "new" stands for the constructor. What the function writes into self is still there
    // when New returns, so runTime is 9 rather than its usual 0.
    Run(R"(hotfix(TimeLineData, "new", function(self) self.runTime = 9 end))");
    EXPECT_EQ(New<TimeLineData>()->runTime, 9);
    Run(R"(hotfix(TimeLineData, "new", nil))");
    EXPECT_EQ(New<TimeLineData>()->runTime, 0);
}

// The parameter types in the name choose one form of Create. The replacement gets the default
// filled in: a call with 18 alone arrives with UIManager.OwnLayer as its layer.
TEST_F(ScriptsTest, LeftOutArgumentsGetTheirDefaults) {
    Run(R"(
        hotfix(UIManager, 'Create(int, int)', function(self, id, layer) note(id, layer == UIManager.OwnLayer) end)
        local ui = UIManager()
        ui:Create(18)
        ui:Create(18, 3)
    )");
    EXPECT_EQ(Taken(), "18 true 18 false ");
}

TEST_F(ScriptsTest, PicksTheFormThatTakesTheGivenValues) {
    // Each form is replaced by a function that notes its own label, so the text shows which one
    // was chosen. audio is a global because every case below runs as a script of its own.
    Run(R"(
        hotfix(AudioManager, 'PlayYinXiao(string, Ref<List<Ref<AudioClip>>>, bool)', function(self, name, from, switch)
            note("name", name, switch)
        end)
        hotfix(AudioManager, 'PlayYinXiao(string, string, bool)', function(self, folder, name, switch)
            note("folder", folder, name, switch)
        end)
        hotfix(AudioManager, 'PlayYinXiao(Ref<AudioClip>)', function() note("clip") end)
        audio = AudioManager()
    )");
    // Two strings choose the folder form, with true as the default switch. One string, or a string
    // followed by nil, chooses the form with a list, since nil does not pass for a string. An
    // empty called means that no form takes the value and the call must fail.
    struct {
        const char* arguments;
        const char* called;
    } cases[] = {
        {"'a', 'b', false", "folder a b false "},
        {"'a', 'b'", "folder a b true "},
        {"'a'", "name a true "},
        {"'a', nil, false", "name a false "},
        {"audio.clips", ""},
        {"AudioClip()", "clip "},
    };
    for (auto& [arguments, called] : cases) {
        SCOPED_TRACE(arguments);
        try {
            Run(std::string("audio:PlayYinXiao(") + arguments + ")");
        } catch (const ScriptError&) {
            // Only a case without an expected form may end here; any other error fails its own
            // case and the loop goes on.
            EXPECT_STREQ(called, "");
        }
        EXPECT_EQ(Taken(), called);
    }
}

TEST_F(ScriptsTest, ReadingANameRunsOnlyAccessors) {
    // A method without parameters that acts as an accessor runs when its name is read, so
    // ShowShare gives false and not a function. GetDayByYear needs arguments and stays a function.
    // Day 400 after the start of 1970 lies in 1971, and Day can also be assigned. The names
    // selected and Selected differ only in case, yet the first is the untouched field and the
    // second the replaced accessor.
    Run(R"(
        local ui = UIManager()
        hotfix(UIManager, 'Destroy(int)', function(self, id) note("closed", id) end)
        ui:Destroy(18)

        local date = MyDateTime(86400 * 400)
        date.Day = 9
        note(date.Year, date.Day, type(date.GetDayByYear))
        hotfix(PlatConfig, "ShowShare", function() return false end)
        note(PlatConfig.ShowShare)

        local box = SelfCheckBox()
        hotfix(SelfCheckBox, 'Selected()', function() return true end)
        note(box.selected, box.Selected)
    )");
    EXPECT_EQ(Taken(), "closed 18 1971 9 function false false true ");
}

// Lua strings cannot change in place, so an argument taken by reference comes back as a result.
// The lowest byte goes first: 0x64636261 at index 1 of six dots gives ".abcd.". The other way
// round, what a replacement returns is written into the caller's string; x + 1 raises only the
// lowest byte, from a to b.
TEST_F(ScriptsTest, ReferenceArgumentsComeBackAsResults) {
    Run(R"(note(ByteCode.putInt("......", 0x64636261, 1)))");
    EXPECT_EQ(Taken(), ".abcd. ");

    Run(R"(hotfix(ByteCode, "putInt", function(bytes, x, index) return original(bytes, x + 1, index) end))");
    std::string bytes = "....";
    ByteCode::putInt(bytes, 0x64636261, 0);
    EXPECT_EQ(bytes, "bbcd");
}

TEST_F(ScriptsTest, SetsTheFieldsThatScriptsOfPlayersUse) {
    // Each field gets a value of the type it already has and is read back. A type outside the
    // small table gives nil, and the field's name is then noted, so a failure names its field. The
    // 5 comes from the last line alone: nowLianXu was set through a JianDingEquipNew object and is
    // read from the class JianDingEquip.
    Run(R"(
        for class, fields in pairs {
            [ZhaoMuPanel] = "ifClick", [JianDingEquipNew] = "LianXuJianDing JianDing100 nowLianXu",
            [YuanZhengBuZhenPanel] = "moving", [YuanZhengBuZhenHero] = "mv startTime", [LaXiangFuBenBar] = "clicked",
            [DaTiPanel] = "strDay strHour strMin strSec", [DaTiRankingBar] = "strDay strHour strMin strSec",
            [RankingBossBar] = "numFrame"
        } do
            local object = class()
            for field in fields:gmatch("%w+") do
                local value = ({boolean = true, number = 5, string = "x"})[type(object[field])]
                object[field] = value
                if value == nil or object[field] ~= value then note(field) end
            end
        end
        note(JianDingEquip.nowLianXu)
    )");
    EXPECT_EQ(Taken(), "5 ");
}

TEST_F(ScriptsTest, CallsAStaticMethodOnAnInstance) {
    // The colon passes date as an extra first argument, which must not be taken for the year.
    // February has 29 days in 2024 and 28 in 2023.
    Run(R"(
        local date = MyDateTime()
        note(date:GetMonthDayByYear(2024, 2), date.GetMonthDayByYear(2023, 2), MyDateTime.GetMonthDayByYear(2023, 1))
    )");
    EXPECT_EQ(Taken(), "29 28 31 ");
}

TEST_F(ScriptsTest, MakesAndWalksDictionaries) {
    Ref<StaticStringPool> texts = New<StaticStringPool>();
    // The first line names the columns. The second row for "a" replaces the text of the first but
    // keeps its place, so walking gives a, then b, and key[1] is "b".
    texts->AddData(New<List<std::string>>(std::initializer_list<std::string>{"id,str", "a,old", "b,two", "a,one"}));
    ScriptTable::Globals()->Set("texts", texts);
    Run(R"(
        for key, row in pairs(texts.datapool) do note(key, row.str) end
        note(#texts.datapool, texts.datapool.key[1], texts.datapool:Has("c"))

        local own = MyDictionary()
        own:Set("c", StaticStringVo{"c", "three"})
        texts.datapool = own
        own:Set("d", "no row")
        note((pcall(function() texts.datapool = own end)))
    )");
    EXPECT_EQ(Taken(), "a one b two 2 b false false ");
    // The second assignment failed because "no row" is not a row, and it must not have harmed what
    // the first one brought in.
    EXPECT_EQ(texts->GetStaticDataVo("c"), "three");
}

TEST_F(ScriptsTest, ARowsConstructorHookRunsAfterItsColumnsWereRead) {
    // By the time the function runs, str already holds the second cell; adding cells[2], counted
    // from zero, makes "one, two". An object made without a row gets no cells. The arguments are
    // worked out before the outer note runs, so "no cells" comes first, and the doubled space is
    // the empty id.
    Run(R"(
        hotfix(StaticStringVo, "new", function(self, cells)
            if cells then self.str = self.str .. cells[2] else note("no cells") end
        end)
        note(StaticStringVo{"a", "one, ", "two"}.str, StaticStringVo().id, (pcall(StaticStringVo, {"a"})))
    )");
    EXPECT_EQ(Taken(), "no cells one, two  false ");
    // Rows read by the program go through the same function: "three" from the column plus "four"
    // from the cells.
    Cells cells;
    cells.Cut("b,three,four");
    EXPECT_EQ(ReadRow<StaticStringVo>(cells)->str, "threefour");
}

TEST_F(ScriptsTest, FailuresAreToldAndEndOnlyTheirCall) {
    // told is a part of the message that must appear, so that a script failing for some other
    // reason does not pass.
    struct {
        const char* script;
        const char* told;
    } cases[] = {
        {"x = = 1", "test:1"},
        {"error({})", "table"},
        {"local n = nil; n.x = 1", "test:1"},
        {"Node.Make('a', nil):NoSuchMethod()", "NoSuchMethod"},
        {"hotfix(GlobalDefine, 'Missing', function() end)", "Missing"},
        {"local l = list{1}; return l[5]", "index 5"},
        {"Node.Make('a', nil).Name = list{}", "string"},
        {"io.open('x')", "io"},
        {"MyDateTime().Year = 3", "can only be read"},
        {"MyDateTime().UpdateTime = 3", "no field UpdateTime"},
        {"MyDateTime().UpdateTime(Node.Make('a', nil), 3)", "needs a MyDateTime as self, found Node"},
        {"MyDateTime().UpdateTime(3)", "needs a MyDateTime as self, found int"},
        {"hotfix(MyDateTime, 'Month', function() original(list{}) end) return MyDateTime().Month", "as self"},
        {"getmetatable(list{}).__gc(Node)", "boolean"},
        {"hotfix({class = list{}}, 'Show', nil)", "no class"},
        {"hotfix(Node, 'Destroy', function() end)", "cannot be replaced"},
    };
    for (auto& [script, told] : cases) {
        try {
            Run(script);
            // Reached only when the script raised no error.
            ADD_FAILURE() << script;
        } catch (const ScriptError& error) {
            EXPECT_NE(std::string(error.what()).find(told), std::string::npos) << script << ": " << error.what();
        }
    }
    // A failing script in a method's place ends that call like any error of the method; its own code does not run.
    Run("hotfix(GlobalDefine, 'GetLayer', function(id) error('no') end)");
    EXPECT_THROW(GlobalDefine::GetLayer(1), ScriptError);
    // Closing the scripts takes the replacements away with them, so the method's own code answers
    // again.
    Scripts::Close();
    EXPECT_EQ(GlobalDefine::GetLayer(1), 1);
}

TEST_F(ScriptsTest, ATableThatHoldsItselfIsAnError) {
    // The table holds itself twice, so a walk that merely stopped at some depth would double its
    // work with every level.
    EXPECT_THROW(Run("local t = {} t[1] = t t[2] = t note(t)"), ScriptError);
    // Deep nesting alone is no error: 60 tables around {7} still become a list with one item.
    Run("local t = {7} for i = 1, 60 do t = {t} end note(#list(t))");
    EXPECT_EQ(Taken(), "1 ");
}

/// Where the game takes a script's table apart, or adds to one, nothing would catch an error.
TEST_F(ScriptsTest, TablesThatRefuseUnknownNamesEndNothing) {
    // Reading a missing name of the returned color, or adding a global, raises an error from here
    // on. refuse is itself a new global, so it has to be assigned before the guard is set on _G.
    Run(R"(
        refuse = {__index = function(_, name) error("no " .. name) end}
        hotfix(AITool, "GetRareColor", function() return setmetatable({r = 0.5}, refuse) end)
        getmetatable(_G).__newindex = function(_, name) error("nobody declares " .. name) end
    )");
    // Only r is in the table; the other parts keep their defaults, and asking for them must not
    // run the refusing __index.
    EXPECT_EQ(AITool::GetRareColor(1), (Color{.r = 0.5f}));
    // Both Set and Define have to add their names past the guard, which would otherwise raise an
    // error outside any script call.
    ScriptTable::Globals()->Set("late", 7);
    Scripts::Define("later", [](std::span<Value>) { return Value(8); });
    Run("getmetatable(_G).__newindex = nil note(late, later())");
    EXPECT_EQ(Taken(), "7 8 ");
}

TEST_F(ScriptsTest, SurroundingsSeeGlobalsAndKeepTheirOwn) {
    Run("shared = 5");
    Ref<ScriptTable> own = New<ScriptTable>();
    own->Set("self", "panel");
    // Names the script does not find in its own table, such as shared and note, come from the
    // globals, while awake and own are written into the table only.
    Scripts::Run("local mine = shared; function awake() note(self, mine) end  own = 1", "panel", own);
    own->GetFunction("awake")();
    EXPECT_EQ(Taken(), "panel 5 ");
    Run("note(own)");  // not among the globals
    EXPECT_EQ(Taken(), " ");
    EXPECT_FALSE(own->GetFunction("missing"));
}

TEST_F(ScriptsTest, AResultThatIsAnErrorLeavesNothingOnTheStack) {
    Run("function endless() local list = {} list[1] = list return list end");
    Ref<Callable> endless = ScriptTable::Globals()->Get("endless").As<Callable>();
    const int before = lua_gettop(ScriptState());
    // The Lua call itself succeeds; the error comes when its result, a list holding itself, is
    // turned into a value. The result must be taken off the stack on that way out too, or each
    // such failure would leave the stack higher.
    EXPECT_THROW(endless->Run({}), ScriptError);
    EXPECT_EQ(lua_gettop(ScriptState()), before);
}
