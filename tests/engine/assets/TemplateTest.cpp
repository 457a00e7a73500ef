/*
 * Builds nodes from template text and from files under a content folder, then checks components,
 * references, touch areas, draw order and error messages. The constructor writes a Button block
 * into the test's storage and points Resources there; single tests add further files before they
 * use them. Templates given as text go through Make, while whole files go through Resources::Load,
 * whose failures show up in the fixture's list of problems instead of as exceptions.
 */
#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/assets/TemplateText.h"
#include "engine/storage/Files.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TouchArea.h"
#include "engine/ui/Tween.h"
#include "tests/GameTest.h"
#include "tests/Thrown.h"

class TemplateTest : public GameTest {
public:
    // The params line holds the defaults: a Button without arguments says OK and measures 200x80.
    // Each $name in the lines below it takes the value given by the user of the block, or else the
    // default.
    TemplateTest() {
        Files::Write(storage + "/content/blocks/Button.ui",
                     "params text=OK size=200x80\n"
                     "button: Widget size=$size touch=yes\n"
                     "    txt: Label text=$text depth=2\n");
        Resources::SetFolder(storage + "/content");
    }
    Ref<Node> Make(const std::string& text) { return Template::Read(text, "test.ui")->Instantiate(nullptr); }
};

TEST_F(TemplateTest, BuildsWhatIsWritten) {
    // A property belongs to the component written before it, so the order within a line matters.
    // btnOK fills the parameter text of its block, and txt/fontSize reaches past the parameters to
    // the block's child.
    Ref<Node> node = Make(R"(
# a form
form: Widget size=600x400
    field: InputField characterLimit=16 label=shown Widget width=300 depth=3
        shown: Label text="two words\nof text" textColor=FF0000
    btnOK: Button text=Go at=0,-100 txt/fontSize=30
    hidden: active=no
    fading: Widget at=5,0 TweenAlpha from=0.5 to=0
)");
    EXPECT_EQ(node->Find("btnOK")->Position(), Vector3(0, -100));
    EXPECT_EQ(node->Get<Widget>()->Width(), 600);
    Ref<InputField> field = node->Find("field")->Get<InputField>();
    EXPECT_EQ(field->characterLimit, 16);
    // References turn to the copy, not to the original of the template.
    EXPECT_TRUE(field->label->GetNode() == node->Find("field/shown"));
    EXPECT_EQ(field->label->GetText(), "two words\nof text");
    EXPECT_EQ(field->label->TextColor(), Color::Bytes(255, 0, 0));
    Ref<Node> button = node->Find("btnOK");
    EXPECT_EQ(button->Find("txt")->Get<Label>()->GetText(), "Go");
    EXPECT_EQ(button->Find("txt")->Get<Label>()->FontSize(), 30);
    // The size was not given at btnOK, so the touch area has the block's default width.
    EXPECT_EQ(button->Get<TouchArea>()->Width(), 200);
    EXPECT_FALSE(node->Find("hidden")->Active());
    // A tween's start, and not a side of the parent to count from.
    EXPECT_FLOAT_EQ(node->Find("fading")->Get<TweenAlpha>()->from, 0.5f);
    EXPECT_EQ(node->Find("fading")->Position(), Vector3(5, 0));
}

TEST_F(TemplateTest, APlaceGivenToABlocksPartReplacesItsOwn) {
    Files::Write(storage + "/content/blocks/Title.ui",
                 "title: Widget size=200x80\n    words: Widget margin=0,2,0,14\n");
    // The new margins replace the block's 0,2,0,14 as a whole: the middle moves to (20-10)/2 = 5
    // and the height is 80-10-20 = 50. The block's own margins would have given 6 and 64.
    Ref<Node> node = Make("card:\n    title: Title words/margin=0,10,0,20\n");
    EXPECT_EQ(node->Find("title/words")->Position(), Vector3(0, 5));
    EXPECT_EQ(node->Find("title/words")->Get<Widget>()->Height(), 50);
}

TEST_F(TemplateTest, ABlocksTouchAreaCanBeSwitchedOff) {
    Ref<Node> node = Make(R"(
card: Widget size=400x300 touch=yes
    sign: Button touch=no
    ground: Widget touch=no
)");
    EXPECT_TRUE(node->Get<TouchArea>()->Enabled());
    // The block already brings a touch area, so touch=no leaves it there but disabled. The plain
    // widget below never gets one.
    EXPECT_FALSE(node->Find("sign")->Get<TouchArea>()->Enabled());
    EXPECT_FALSE(node->Find("ground")->Get<TouchArea>());
}

TEST_F(TemplateTest, TellsFileAndLineOfMistakes) {
    // Each text holds one mistake, and told is a part of the message it must cause. Only that part
    // is compared, so the rest of the wording may change.
    struct {
        const char* text;
        const char* told;
    } cases[] = {
        {"", "empty"},
        {"a\nb", "line 2: a template has one root"},
        {"a:\n  b: NoSuchThing", "line 2: there is no component or block NoSuchThing"},
        {"a: Widget width=wide", "line 1: width"},
        {"a: Widget colour=red", "line 1: nothing on a has a colour"},
        {"a: Widget text=\"open", "line 1: a quote"},
        {"a: InputField label=gone", "there is no Label at gone"},
        {"a: Widget click=Jump", "nobody above has a method Jump"},
    };
    for (auto& [text, told] : cases) {
        try {
            Make(text);
            // Reached only when the faulty text was accepted.
            ADD_FAILURE() << text;
        } catch (const TemplateError& error) {
            EXPECT_NE(std::string(error.what()).find(told), std::string::npos) << error.what();
        }
    }
}

TEST_F(TemplateTest, BrokenFilesCostOneLogLine) {
    Files::Write(storage + "/content/UI/Broken.ui", "a: NoSuchThing");
    Files::Write(storage + "/content/UI/Broken.png", "no picture");
    EXPECT_FALSE(Resources::Load("UI/Broken"));
    // Both the template and the picture of that name are unusable, yet the load reports a single
    // problem.
    EXPECT_EQ(problems.size(), 1u);
    EXPECT_FALSE(Resources::Load("UI/Missing"));
}

TEST_F(TemplateTest, WhatIsBroughtForwardTakesItsPartsAlong) {
    Ref<Node> root = Make(R"(
root: ClipPanel depth=7
    face: Sprite depth=50
        caption: Label
        dot: Sprite depth=1
    ground: Sprite
)");
    std::string order;
    for (const Ref<Drawable>& drawn : *root->Get<ClipPanel>()->DrawList()) order += drawn->GetNode()->Name() + " ";
    // Depth counts among siblings: face at 50 comes after ground though it is written first, and
    // its children follow it directly. Were depth compared across the whole panel, caption and dot
    // would be drawn before face.
    EXPECT_EQ(order, "ground face caption dot ");
}

TEST_F(TemplateTest, OneThatNamesItselfIsAnError) {
    Thrown::Expect("names itself");
    // Self refers to itself directly, Ping by way of Pong. Either way the message must name the
    // file the load began with.
    Files::Write(storage + "/content/Self.ui", "self: SelfScrollView instant=Self\n");
    Files::Write(storage + "/content/Ping.ui", "ping: SelfScrollView instant=Pong\n");
    Files::Write(storage + "/content/Pong.ui", "pong: SelfScrollView instant=Ping\n");
    for (const char* path : {"Self", "Ping"}) {
        // Without this, problems[0] would still be the message of the path before.
        problems.clear();
        Resources::Load(path);
        ASSERT_FALSE(problems.empty()) << path;
        EXPECT_NE(problems[0].find(std::string(path) + ".ui names itself"), std::string::npos) << problems[0];
    }
}
