/*
 * Runs short Lua scripts through ScriptDriver and checks the number it returns along with what the
 * scripts did to the program. The fixture sets up buttons whose handlers write into clicked, and
 * Run writes the script to a file first, so messages can name road.lua and a line.
 */
#include "harness/ScriptDriver.h"

#include "engine/draw/Picture.h"
#include "engine/storage/Files.h"
#include "engine/ui/TouchArea.h"
#include "tests/GameTest.h"
#include "tests/Thrown.h"

namespace {
class ScriptDriverTest : public GameTest {
public:
    ScriptDriverTest() {
        Ref<Node> panel = Node::Make("panel");
        panel->Add<ClipPanel>();
        for (const char* name : {"hidden", "button"}) {
            // Both nodes are called button, and only the second is active. Had the script clicked
            // the first, clicked would hold the word hidden.
            Ref<Node> node = Node::Make("button", panel);
            node->Add<Widget>();
            node->Add<TouchArea>();
            node->Active(std::string(name) == "button");
            Listener::Of(node)->onClick = [=, this](Ref<Node>) { clicked += name; };
        }
    }
    int Run(const std::string& script) {
        Files::Write(storage + "/road.lua", script);
        return ScriptDriver::Run(storage + "/road.lua");
    }
    std::string clicked;
};
}

TEST_F(ScriptDriverTest, AScriptUsesTheProgramAndEndsIt) {
    const std::string picture = storage + "/picture.png";
    // Two clicks are expected although the script has three: quit ends it before the last.
    EXPECT_EQ(Run("frames(2) click('panel/button') click(find('button')) assert(find('none') == nil)\n"
                  "screenshot('" +
                  picture +
                  "')\n"
                  "quit(4)\nclick('button')"),
              4);
    EXPECT_EQ(clicked, "buttonbutton");
    EXPECT_TRUE(Picture::Decode(*Files::Read(picture), picture));
}

TEST_F(ScriptDriverTest, AFailingScriptSaysWhy) {
    Thrown::Expect("there is no none to be seen");
    EXPECT_EQ(Run("frames(1)\nclick('none')"), 1);
    ASSERT_EQ(problems.size(), 1u);
    EXPECT_NE(problems[0].find("road.lua:2"), std::string::npos);
    // A script that cannot be found gives 1 like one that fails, and one that runs out without
    // quit gives 0.
    EXPECT_EQ(ScriptDriver::Run(storage + "/no.lua"), 1);
    EXPECT_EQ(Run("frames(1)"), 0);
}
