/*
 * Drives the small popups through the panel manager, as the game would: questions, toasts, running
 * announcements, the waiting sign and a text that closes by itself. A test opens a popup, lets
 * frames or seconds pass, and then looks for it below the common center node or asks whether its
 * panel id is open. Time moves only through Frames and Seconds, so the two sides of a time limit
 * can be checked closely. Answers to questions are gathered in a list of the fixture, whose order
 * and length show which callback ran and how often.
 */
#include "client/core/GameMain.h"
#include "client/ui/PanelId.h"
#include "client/ui/popups/ConfirmPanel.h"
#include "client/ui/popups/PaoMaDengPanel.h"
#include "client/ui/popups/PublicTipPanel.h"
#include "client/ui/popups/TipsPanel.h"
#include "client/ui/popups/WaitingPanel.h"
#include "engine/scene/Input.h"
#include "tests/PlayerTest.h"

class PopupsTest : public PlayerTest {
public:
    // The callbacks add a word and the value given for their button, so OK leaves "yes a" and
    // cancel leaves "no b". They capture the fixture, which must therefore outlive the question.
    // The frame lets the panel settle before it is tapped.
    Ref<ConfirmPanel> Ask() {
        Panels().CreateConfirmPanel(
            "Really?", [this](Value chosen) { answers.push_back("yes " + chosen.Get<std::string>()); },
            std::string("a"), [this](Value chosen) { answers.push_back("no " + chosen.Get<std::string>()); },
            std::string("b"));
        Frames();
        return Panels().nowConfirmPanel;
    }
    template <class T>
    Ref<T> First() {
        return Panels().center->GetFirstBelow<T>();
    }

    std::vector<std::string> answers;
};

TEST_F(PopupsTest, AQuestionIsAnsweredOnce) {
    Ref<ConfirmPanel> question = Ask();
    EXPECT_EQ(question->txtDesc->GetText(), "Really?");
    Tap(question->btnOK);
    EXPECT_FALSE(IsOpen(PANEL_ID::ConfirmPanel));
    Tap(Ask()->btnCancel);
    EXPECT_EQ(answers, (std::vector<std::string>{"yes a", "no b"}));
    // The back key is a "no".
    Ask();
    Input::PressKey(Input::Key::Back);
    Frames();
    EXPECT_FALSE(IsOpen(PANEL_ID::ConfirmPanel));
    EXPECT_EQ(answers.size(), 3u);
    EXPECT_EQ(answers.back(), "no b");
    // A new question takes the place of an open one.
    Ask();
    // Null callbacks must be harmless to tap. The count of answers stays at 3 afterwards, so the
    // question that was replaced got neither a yes nor a no.
    Panels().CreateConfirmPanel("Or this?", nullptr, {}, nullptr, {});
    Tap(Panels().nowConfirmPanel->btnOK);
    EXPECT_FALSE(IsOpen(PANEL_ID::ConfirmPanel));
    EXPECT_EQ(answers.size(), 3u);
}

TEST_F(PopupsTest, ANewQuestionComesInFrontOfAWindowOverTheOldOne) {
    Ref<ConfirmPanel> question = Ask();
    Ref<Node> window = Panels().Create(PANEL_ID::BuyPanel);
    // The window must really lie above the old question first, or the comparison after the second
    // question would prove nothing.
    ASSERT_GT(window->Get<BasePanel>()->GetMaxDepth(), question->GetMaxDepth());
    Panels().CreateConfirmPanel("The link is lost.", nullptr, {}, nullptr, {});
    EXPECT_GT(Panels().nowConfirmPanel->GetMaxDepth(), window->Get<BasePanel>()->GetMaxDepth());
    Frames();
    Tap(Panels().nowConfirmPanel->btnOK);
    EXPECT_FALSE(IsOpen(PANEL_ID::ConfirmPanel));
}

TEST_F(PopupsTest, AQuestionStaysInFrontOfWhatOpensLater) {
    Ref<ConfirmPanel> question = Ask();
    Panels().Create(PANEL_ID::XueZhanRulePanel);
    // Taken while the other panel is open; opening that panel a second time must not lift the
    // question any further.
    const int depth = question->GetMaxDepth();
    Panels().Destroy(PANEL_ID::XueZhanRulePanel);
    Panels().Create(PANEL_ID::XueZhanRulePanel);
    EXPECT_EQ(question->GetMaxDepth(), depth) << "a question that waits for long would leave its layer";
    Frames();
    Tap(question->btnOK);
    EXPECT_EQ(answers.size(), 1u);
    // With the question answered, the back key reaches the panel behind it, which gets 60 frames
    // to close.
    Input::PressKey(Input::Key::Back);
    Frames(60);
    EXPECT_FALSE(IsOpen(PANEL_ID::XueZhanRulePanel));
}

TEST_F(PopupsTest, AToastRisesAndGoes) {
    // Type 27 replaces one particular text with a translated one and leaves "hello" alone, while
    // type 0 shows even that particular text as it came.
    struct {
        int type;
        std::string text, shown;
    } cases[] = {{0, "通关1-100才能发言", "通关1-100才能发言"},
                 {27, "通关1-100才能发言", Tr("diwupi0101")},
                 {27, "hello", "hello"}};
    for (auto& expected : cases) {
        Panels().CreateTipsPanel(expected.text, expected.type);
        Ref<TipsPanel> toast = First<TipsPanel>();
        ASSERT_TRUE(toast);
        EXPECT_EQ(toast->txtDesc->GetText(), expected.shown);
        EXPECT_EQ(toast->spBg->Width(), toast->txtDesc->Width() + 120);
        float place = toast->GetNode()->Position().y;
        Seconds(1);
        EXPECT_GT(toast->GetNode()->Position().y, place + 20);
        // After 3.5 seconds in all the toast is gone, so the next case finds its own toast and not
        // this one.
        Seconds(2.5f);
        EXPECT_FALSE(First<TipsPanel>());
    }
}

TEST_F(PopupsTest, AnnouncementsFollowEachOther) {
    Panels().CreatePaoMaDengPanel("");
    Panels().CreatePaoMaDengPanel("second");
    Ref<PaoMaDengPanel> first = First<PaoMaDengPanel>();
    ASSERT_TRUE(first);
    EXPECT_EQ(first->container->Width(), 350);
    // The way is 720, twice the starting place of 360, plus the width of 350. At 90 units a second
    // these 1070 units take about 11.9 seconds.
    EXPECT_NEAR(first->waitTime, 1070 / 90.0f, 0.001f);
    Frames();
    EXPECT_NEAR(first->container->GetNode()->Position().x, 360, 3);
    // The second announcement starts at about half of the first one's time, near 5.94 seconds. At
    // 5.8 seconds there is still one, at x = 360 - 522 = -162, and at 6 seconds there are two.
    Seconds(5.8f);
    EXPECT_EQ(Panels().center->GetBelow<PaoMaDengPanel>()->Count(), 1);
    EXPECT_NEAR(first->container->GetNode()->Position().x, 360 - 5.8f * 90, 5);
    Seconds(0.2f);
    EXPECT_EQ(Panels().center->GetBelow<PaoMaDengPanel>()->Count(), 2);
    Seconds(6);
    // The reference turns false once its panel is destroyed, here after about 12 seconds.
    EXPECT_FALSE(first);
    EXPECT_EQ(First<PaoMaDengPanel>()->txtDesc->GetText(), "second");
    Seconds(20);
    EXPECT_FALSE(First<PaoMaDengPanel>());
    EXPECT_TRUE(Panels().paoMaDengList->IsEmpty());
}

TEST_F(PopupsTest, AnAnnouncementRunsAboveTheTitleOfAnOpenWindow) {
    Panels().CreatePaoMaDengPanel("Hear, hear");
    Frames();
    Ref<Node> announcement = First<PaoMaDengPanel>()->spBg->GetNode();
    const float alone = announcement->WorldPosition().y;
    Panels().Create(PANEL_ID::EMAILPANEL);
    Frames();
    EXPECT_GT(announcement->WorldPosition().y, Find("EmailPanel/ribbon")->WorldPosition().y);
    Panels().Destroy(PANEL_ID::EMAILPANEL);
    Frames();
    EXPECT_EQ(announcement->WorldPosition().y, alone);
}

TEST_F(PopupsTest, WaitingShowsOnlyWhenItTakesLong) {
    Ref<Node> node = Node::Make("waiting", Panels().center);
    Ref<TweenAlpha> tween = node->Add<TweenAlpha>();
    tween->Enabled(false);
    Ref<WaitingPanel> waiting = node->Add<WaitingPanel>();
    waiting->tw = tween;
    Frames();
    EXPECT_FALSE(node->Active());
    waiting->Show();
    Seconds(0.3f);
    EXPECT_TRUE(node->Active());
    // Show is called twice and Hide once: a single Hide is enough, and the sign does not count its
    // callers.
    waiting->Show();
    waiting->Hide({});
    Seconds(1);
    EXPECT_FALSE(node->Active());
    EXPECT_FALSE(tween->Enabled());
    waiting->Show();
    Seconds(1);
    EXPECT_TRUE(tween->Factor() > 0);
    // Without any Hide the sign goes by itself, at the latest 5.1 seconds after Show.
    Seconds(4.1f);
    EXPECT_FALSE(node->Active());
}

TEST_F(PopupsTest, ATextClosesItself) {
    for (auto [language, width] : {std::pair{LanguageDefine::English, 280}, {LanguageDefine::SimplifiedChinese, 190}}) {
        GameMain::instance->nowLanguage = language;
        Ref<PublicTipPanel> text = Panels().Open<PublicTipPanel>();
        text->Create("Level 100!");
        Frames();
        EXPECT_EQ(text->txtDesc->Width(), width);
        // The panel is still open just before three seconds and closed just after them, in both
        // languages.
        Seconds(2.9f);
        EXPECT_TRUE(IsOpen(PANEL_ID::ShiFalv100TipPanel));
        Seconds(0.2f);
        EXPECT_FALSE(IsOpen(PANEL_ID::ShiFalv100TipPanel));
    }
}
