/*
 * Checks that components driven by Lua scripts behave as those scripts expect. The fixture writes
 * scripts and UI templates into a temporary app folder, instantiates them through Resources, and
 * lets frames pass so that the script functions run. Results come back as text from global Lua
 * variables, because a panel's own variables live in a separate table. The later tests call
 * ScriptCallTool directly for old names, textures and sprites.
 */
#include "client/legacy/LuaBasePanel.h"
#include "client/net/Opcodes.h"

#include "client/core/LuaTestScript.h"
#include "client/core/ScriptCallTool.h"
#include "client/prelude.h"
#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/script/Scripts.h"
#include "tests/Thrown.h"
#include "tests/client/ClientTest.h"
#include "tests/client/core/PackageFolder.h"

namespace {
class LuaBasePanelTest : public ClientTest {
public:
    LuaBasePanelTest() { Resources::SetFolder(storage + "/app"); }

    // Writes a script and a template that names it, then instantiates the template. The child node
    // button is injected under the name ok, so a script reaches it as ok and reads its Name as
    // button.
    Ref<Node> Open(const std::string& name, const std::string& script) {
        Files::Write(storage + "/app/lua/" + name + ".lua", script);
        Files::Write(storage + "/app/UI/" + name + ".ui",
                     name + ": Widget LuaBasePanel luaTextUrl=lua/" + name +
                         " injections=button\n    button: Widget Injection name=ok\n");
        return Cast<Template>(Resources::Load("UI/" + name))->Instantiate(nullptr);
    }
    static std::string Global(const std::string& name) { return ScriptCallTool::getLuaEnv()->Get(name).ToText(); }
};
}

TEST_F(LuaBasePanelTest, RunsTheScriptsFunctionsInATableOfItsOwn) {
    Scripts::Run("log = ''", "test");
    // A plain assignment stays in the panel's table, while reading falls back to the globals:
    // awake reads the global empty log but writes a log of its own. The other functions write
    // through _G to reach the shared one.
    Ref<Node> first = Open("First", R"(
        mine = 'mine'
        function awake() log = log .. 'awake ' .. ok.Name .. ' ' .. tostring(self.luaTextUrl) .. ' ' end
        function start() _G.log = _G.log .. 'start ' end
        function update() count = (count or 0) + 1 end
        function ondestroy() _G.log = _G.log .. count .. ' updates' end)");
    Ref<Node> second = Open("Second", "function awake() _G.seen = tostring(mine) end");
    Frames(3);
    EXPECT_EQ(Global("seen"), "nil");
    EXPECT_EQ(first->Get<LuaBasePanel>()->scriptEnv->Get("log").ToText(), "awake button lua/First ");
    first->Destroy();
    second->Destroy();
    Frames();
    // Three frames before Destroy and the one after it make 4 updates, so the node still updates
    // in the frame in which it goes.
    EXPECT_EQ(Global("log"), "start 4 updates");
    EXPECT_TRUE(problems.empty());
}

TEST_F(LuaBasePanelTest, HearsEventsOnceAndOnlyWhileItLives) {
    Scripts::Run("heard = ''", "test");
    Ref<Node> panel = Open("Hearing", R"(
        function awake()
            self:AddEvent(1001, function(text) _G.heard = _G.heard .. 'first ' .. text end)
            self:AddEvent(1001, function(text) _G.heard = _G.heard .. 'second ' end)
        end)");
    Events().CallEvent(Opcodes::RESPONSE_ROLE_INFO, "A");
    panel->Destroy();
    Frames();
    Events().CallEvent(Opcodes::RESPONSE_ROLE_INFO, "B");
    EXPECT_EQ(Global("heard"), "first A");
}

TEST_F(LuaBasePanelTest, AScriptWithoutSignatureLeavesThePanelEmpty) {
    Thrown::Expect("no valid signature");
    // The package holds the same script as the loose file that Open writes. With a bad signature
    // in the package, neither copy may run awake.
    PackageFolder(storage + "/bundle").Add("lua/signed.ab", "function awake() _G.awoke = true end", "no signature");
    Open("Signed", "function awake() _G.awoke = true end");
    EXPECT_EQ(Global("awoke"), Value().ToText());
    EXPECT_TRUE(Logged("no valid signature"));
}

TEST_F(LuaBasePanelTest, ATemplatesScriptsRunTwiceAtFirstAndOnceLater) {
    Files::Write(storage + "/app/lua/a.lua", "ran = (ran or '') .. 'a'");
    Files::Write(storage + "/app/lua/b.lua", "ran = (ran or '') .. 'b'");
    Files::Write(storage + "/app/UI/t.ui", "t: LuaTestScript scripts=lua/a,lua/b scriptObjs=lua/b\n");
    Ref<Template> original = Cast<Template>(Resources::Load("UI/t"));
    Ref<Node> made = original->Instantiate(nullptr);
    Frames();
    // This reads as ab, ab and b: the scripts list twice, and the one entry of scriptObjs once.
    EXPECT_EQ(Global("ran"), "ababb");
    made->Active(false);
    made->Active(true);
    // Switching the node off and on adds a single ab, so scriptObjs is not run again.
    EXPECT_EQ(Global("ran"), "ababbab");

    // Each copy has lists of its own.
    made->Get<LuaTestScript>()->scripts->Clear();
    EXPECT_EQ(original->Instantiate(nullptr)->Get<LuaTestScript>()->scripts->Count(), 2);
}

TEST_F(LuaBasePanelTest, OldNamesStillWork) {
    // The chain is true if both tables are the same, CreateUIObject exists, and the misspelled and
    // the correct opcode are both 24.
    ScriptCallTool::DoLuaScript(
        "same = LuaScriptTool == ScriptCallTool and Tools.CreateUIObject ~= nil and "
        "Opcodes.REQEUST_LEVELUP == 24 and Opcodes.REQUEST_LEVELUP == 24");
    EXPECT_EQ(Global("same"), Value(true).ToText());
}

TEST_F(LuaBasePanelTest, ScriptsChangePictures) {
    Ref<Node> node = Node::Make("picture");
    Ref<Image> image = node->Add<Image>();
    Files::Write(storage + "/app/t/pic.png", Picture::FromPixels(2, 2, std::string(16, '\xff'), "")->EncodePng());
    image->Size(50, 60);
    // A width of 0 leaves the image at 50, although the picture itself is 2 wide.
    ScriptCallTool::ChangeTexture(image, "t/pic", "", 0, 7);
    EXPECT_EQ(image->GetPicture()->Width(), 2);
    EXPECT_EQ(image->Width(), 50);
    // A missing picture clears the old one, yet the given size is still applied.
    ScriptCallTool::ChangeTexture(image, "t/none", "", 10, 20);
    EXPECT_FALSE(image->GetPicture());
    EXPECT_EQ(image->Height(), 20);

    Ref<Sprite> sprite = Node::Make("sprite")->Add<Sprite>();
    // An atlas file is text lines of a name, a tab and x, y, width and height, followed directly
    // by the PNG bytes.
    Files::Write(storage + "/app/t/many.atlas", "a\t0 0 1 1\nb\t1 1 1 1\n" + *Files::Read(storage + "/app/t/pic.png"));
    ScriptCallTool::ChangeSprite(sprite, "t/many", "", "b");
    // The path "null" keeps the present atlas and changes the sprite name alone, unlike a path
    // that is not found, which removes the atlas.
    ScriptCallTool::ChangeSprite(sprite, "null", "", "a");
    ASSERT_TRUE(sprite->GetAtlas());
    EXPECT_EQ(sprite->GetAtlas()->Find("b")->area.x, 1);
    EXPECT_EQ(sprite->SpriteName(), "a");
    ScriptCallTool::ChangeSprite(sprite, "t/none", "", "b");
    EXPECT_FALSE(sprite->GetAtlas());
}
