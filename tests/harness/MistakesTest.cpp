/*
 * Makes mistakes on purpose and checks the words in which they are told. A test builds a small
 * page from template lines or calls the client directly, lets the mistake happen, and then reads
 * the collected problems through Told, which also empties them. Callbacks that throw go through
 * Thrown as well, where a throw has to be announced and an announced throw has to come.
 */
#include "client/core/resources/ResourceManager.h"
#include "client/ui/PanelTemplates.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/effects/NormalEffect.h"
#include "client/ui/figures/Armature.h"
#include "engine/assets/Template.h"
#include "engine/base/Guard.h"
#include "engine/script/Scripts.h"
#include "harness/StandIns.h"
#include "tests/PlayerTest.h"
#include "tests/Thrown.h"

#include <gtest/gtest-spi.h>

/// Each mistake is made on purpose, and has to be told.
class MistakesTest : public PlayerTest {
public:
    /// A panel over all others with these lines below its root.
    static Ref<Node> Page(const std::string& lines) {
        // This first line is the root, so the lines passed in need four spaces to be its children
        // and eight to be grandchildren, which gives paths such as page/frame/txt.
        return Template::Read("page: ClipPanel clipping=no depth=29000\n" + lines, "page.ui")
            ->Instantiate(Panels().center);
    }
    std::string Told() { return Text::Join(std::exchange(problems, {}), "\n"); }
};

TEST_F(MistakesTest, UnknownNamesAreToldOnce) {
    // The second pass repeats the same mistakes, yet the text expected below holds each line once.
    // HasResource merely asks, so its miss leaves no line at all.
    for (int time = 0; time < 2; ++time) {
        EXPECT_EQ(Tr("nokey0001"), "");
        EXPECT_FALSE(ResourceManager::instance->GetHeroIcon("nobody"));
        EXPECT_FALSE(ResourceManager::instance->HasResource("PicRes/heroIcon/maybe"));
        AudioManager::instance->PlayYinYue(std::string("silence"));
    }
    EXPECT_EQ(Told(),
              "there is no text nokey0001\nthere is no resource PicRes/heroIcon/nobody\n"
              "there is no resource music/silence");
    // A text that starts with @ is a key, so a template with an unknown one is told just like a
    // call of Tr.
    Page("    title: Label text=@nokey0002\n");
    EXPECT_EQ(Told(), "there is no text nokey0002");
    EXPECT_FALSE(Make("Effects/nothing", Panels().center));
    EXPECT_NE(Told().find("Effects/nothing"), std::string::npos);
}

TEST_F(MistakesTest, AnUnknownFigureOrEffectIsTold) {
    // Told empties the list, so each call judges the mistakes made since the call before.
    auto told = [&](const char* name) { return Told().find(name) != std::string::npos; };
    EXPECT_FALSE(Armature::Build("Figures", "nobody", Panels().center));
    EXPECT_TRUE(told("Figures/nobody"));
    Page("    hero: Figure data=Figures/noone\n");
    EXPECT_TRUE(told("Figures/noone"));
    New<NormalEffect>("nothing", Panels().center, 0.f, 0.f, 1.f, 0, 0);
    EXPECT_TRUE(told("Effects/heroEffects/nothing"));
}

TEST_F(MistakesTest, AStandInIsToldUnlessItIsListed) {
    // Stops the test here if the list is empty, since the next line reads its last element.
    ASSERT_FALSE(StandIns::Listed().empty());
    const int id = *StandIns::Listed().rbegin();
    auto told = [&] {
        Panels().Create(id);
        Frames();
        Panels().Destroy(id);
        // The second lets the closing finish, so that whatever it tells is taken out by the same
        // call of Told and does not reach the next one.
        Seconds(1);
        return Told().find("panel " + std::to_string(id) + " opens as a stand-in") != std::string::npos;
    };
    EXPECT_FALSE(told());
    // This changes the list that the program itself reads, so the id has to be put back below, or
    // later tests in this process would find it missing.
    StandIns::Listed().erase(id);
    EXPECT_TRUE(told());
    StandIns::Listed().insert(id);
}

TEST(ThrownTest, ACallbackThatThrewFailsATestWithoutAFixture) {
    Guarded([] { throw std::runtime_error("on purpose"); }, [] { return "timer"; });
    EXPECT_NONFATAL_FAILURE(Thrown::Check(), "a callback threw: timer: on purpose");
    // Exactly one failure is accepted below, so the throw from above must be forgotten by now and
    // only the announced one that did not come may be told.
    Thrown::Expect("never");
    EXPECT_NONFATAL_FAILURE(Thrown::Check(), "no callback threw: never");
}

TEST_F(MistakesTest, WhatIsWrongOnTheScreenIsTold) {
    const std::string frame = "    frame: Sprite atlas=public spriteName=pill kind=Sliced size=120x60\n";
    const std::string words = "text=\"Many more words than fit\"";
    // Page lines and a part of the message they must bring; an empty message means that nothing
    // may be told. The same words pass at 0,-80, clear of the frame, and are told when they lie
    // across its border.
    const std::pair<std::string, std::string> cases[] = {
        {frame + "        txt: Label text=Fits\n", ""},
        {frame + "        txt: Label at=0,-80 " + words + "\n", ""},  // a caption below it
        {frame + "        txt: Label " + words + "\n",
         "page/frame/txt: the text \"Many more words than fit\" leaves its frame frame"},
        {"    txt: Label at=340,0 " + words + "\n",
         "page/txt: the text \"Many more words than fit\" leaves the screen"},
        {"    txt: Label overflow=Shrink size=400x30 " + words + "\n", ""},
        {"    txt: Label overflow=Shrink size=60x20 " + words + "\n", "shrinks to size"},
        {"    icon: Sprite atlas=public spriteName=nothing\n", "page/icon: there is no sprite nothing in public"},
        {"    btn: Widget touch=yes\n", ""},
        {"    btn: Widget\n", "page/btn: has a click handler, but takes no touches"}};
    for (const auto& [lines, expected] : cases) {
        Ref<Node> page = Page(lines);
        // Only the two btn pages get a handler, and of these the one without touch=yes has to be
        // told.
        if (Ref<Node> button = page->Find("btn")) Listener::Of(button)->onClick = [](Ref<Node>) {};
        ScreenCheck().Run();
        std::string told = Told();
        // An empty string is found in any text, so the cases that expect silence need their own
        // test.
        EXPECT_TRUE(expected.empty() ? told.empty() : told.find(expected) != told.npos) << lines << told;
        // The page has to be gone before the next check runs over the screen, or its mistakes
        // would be told again under another case.
        page->Destroy();
        Frames();
    }
}

TEST_F(MistakesTest, AThrowingCallbackAndAnUnansweredRequestAreTold) {
    Listener::Of(Page("    btnBad: Widget touch=yes\n")->Find("btnBad"))->onClick = [](Ref<Node>) {
        throw std::runtime_error("on purpose");
    };
    // Announced before the tap, because a throw that nobody expects counts as a failure of the
    // test.
    Thrown::Expect("on purpose");
    Tap("btnBad");
    EXPECT_EQ(Told(), "click on \"btnBad\": on purpose");

    LetSandboxAnswer();
    // A number that nothing answers: the packet is still sent, and the missing answer is told as a
    // problem.
    GameMain::Send(New<BasePacket>(987654));
    EXPECT_EQ(Sent(), "987654");
    ExpectProblem("987654");
}

TEST_F(MistakesTest, ATapFailsWhenSomethingElseTakesTheTouch) {
    Page("    btnBelow: Widget touch=yes\n    veil: Widget depth=5 size=40x40 touch=yes\n");
    try {
        Tap("btnBelow");
        // Reached only when Tap returns, so a tap that goes through the veil cannot pass for a
        // success.
        FAIL();
    } catch (const ScriptError& error) {
        EXPECT_STREQ(error.what(), "cannot tap btnBelow: page/veil takes the touch");
    }
}

TEST_F(MistakesTest, TheListOfStandInsIsExact) {
    // Checked both ways: a panel without a template has to be in the list, and one that has a
    // template must not be.
    for (int id : PanelTemplates::All())
        EXPECT_EQ(StandIns::IsOne(id), StandIns::Listed().contains(id))
            << id << " " << PanelTemplates::Path(id)
            << (StandIns::IsOne(id) ? " has no template" : " has a template: delete its line in harness/stand-ins.txt");
}
