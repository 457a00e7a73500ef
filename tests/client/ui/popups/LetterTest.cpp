/*
 * Puts long texts into two panels that are already open and checks that one can be dragged and
 * that the window of the other grows with its text.
 */
#include "client/ui/PanelId.h"
#include "engine/ui/ScrollView.h"
#include "tests/PlayerTest.h"

class LetterTest : public PlayerTest {};

TEST_F(LetterTest, ALongTextScrolls) {
    Open<BasePanel>(PANEL_ID::AgreementPanel);
    std::string text;
    for (int line = 0; line < 60; ++line) text += "One more line of an agreement.\n";
    // Sixty lines are far more than the window holds, so there is something to drag.
    Find("AgreementPanel/txtMsg")->Get<Label>()->SetText(text);
    Frames(2);
    Ref<ClipPanel> window = Find("AgreementPanel/scroller")->Get<ClipPanel>();
    Drag(Find("AgreementPanel/face"), {0, 300});
    EXPECT_LT(window->ClipOffset().y, -200);
}

TEST_F(LetterTest, AWindowTakesTheHeightOfATextThatComesLater) {
    GameMain::instance->inReview = true;  // the test brings the news
    Open<BasePanel>(PANEL_ID::SystemGongGaoPanel);
    Ref<ClipPanel> window = Find("SystemGongGaoPanel/scroller")->Get<ClipPanel>();
    // Measured before the text comes, so the growth is judged without a fixed height.
    const float empty = window->Height();
    std::string text;
    for (int line = 0; line < 30; ++line) text += "One more line of news.\n";
    Find("SystemGongGaoPanel/txtMsg")->Get<Label>()->SetText(text);
    Frames(3);
    EXPECT_GT(window->Height(), empty + 300);
}
