#include "client/ui/PanelId.h"
#include "engine/ui/ScrollView.h"
#include "tests/PlayerTest.h"

class LetterTest : public PlayerTest {};

TEST_F(LetterTest, ALongTextScrolls) {
    Open<BasePanel>(PANEL_ID::AgreementPanel);
    std::string text;
    for (int line = 0; line < 60; ++line) text += "One more line of an agreement.\n";
    Find("AgreementPanel/txtMsg")->Get<Label>()->SetText(text);
    Frames(2);
    Ref<ClipPanel> window = Find("AgreementPanel/scroller")->Get<ClipPanel>();
    Drag(Find("AgreementPanel/face"), {0, 300});
    EXPECT_LT(window->ClipOffset().y, -200);
}

TEST_F(LetterTest, TheNewsThatComesAfterItsWindowFindsRoom) {
    Open<BasePanel>(PANEL_ID::SystemGongGaoPanel);
    EXPECT_EQ(Find("SystemGongGaoPanel/scroller")->Get<ClipPanel>()->Height(), 780);
}
