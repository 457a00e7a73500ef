/*
 * Lays out small pages for one screen height, then makes the screen longer, adds a notch and
 * compares where the nodes end up. Make builds the nodes from text, Lengthen changes screen and
 * notch and lets a frame pass, and Edges turns a place into text. The top edge goes from 640 to
 * 800, of which the notch takes 60, and the bottom goes from -640 to -800. Screen and notch are
 * shared by the tests, so each test must put them back.
 */
#include "engine/ui/Anchor.h"

#include "engine/assets/Template.h"
#include "engine/base/Number.h"
#include "engine/ui/ScrollView.h"
#include "tests/engine/ui/UiTest.h"

namespace {
float notch = 0;

/// A screen that becomes 320 units longer and gets a notch of 60 while its nodes are there.
class AnchorTest : public UiTest {
protected:
    AnchorTest() {
        Anchor::AskNotch([] { return notch; });
    }
    void TearDown() override {
        // These settings outlive the fixture; without this the next test would begin on the long
        // screen with its notch.
        notch = 0;
        Screen::OpenHidden(Screen::DesignWidth, Screen::DesignHeight);
        Anchor::AskNotch(nullptr);
        UiTest::TearDown();
    }

    void Make(const std::string& text) { node = Template::Read(text, "test.ui")->Instantiate(panel); }
    void Lengthen() {
        Screen::OpenHidden(Screen::DesignWidth, 1600);
        notch = 60;
        Frames(1);
    }
    /// Upper and lower edge in the world, or the place of a group.
    std::string Edges(const char* path) {
        Ref<Node> at = node->Find(path);
        float y = at->WorldPosition().y;
        Ref<Widget> widget = at->Get<Widget>();
        if (!widget) return Number::ToText(y);
        // The region's y is its middle, so each edge lies half the height away from it.
        Region covers = widget->Covers();
        return Number::ToText(y + covers.y + covers.height / 2) + " " +
               Number::ToText(y + covers.y - covers.height / 2);
    }

    Ref<Node> node;
};
}

TEST_F(AnchorTest, NodesFollowTheScreen) {
    Make(R"(
page:
    ground: Widget margin=0
    first: from=notch at=0,-40
    last: from=bottom at=0,40
    middle: hold=middle
    fixed: Widget size=10x10
    list: Widget size=100x1000 hold=both
        head: from=top at=0,-10
        foot: hold=bottom at=0,-480
        plain: at=0,0
    body: hold=top
        shelf: Widget size=100x200 pivot=Top hold=both at=0,100
        below: hold=bottom at=0,-200
)");
    Lengthen();
    EXPECT_EQ(Edges("ground"), "800 -800");
    EXPECT_EQ(Edges("first"), "700");
    EXPECT_EQ(Edges("last"), "-760");
    // The upper end gains 160 - 60 = 100 and the lower end loses 160, so the middle moves by half
    // of -60.
    EXPECT_EQ(Edges("middle"), "-30");
    EXPECT_EQ(Edges("fixed"), "5 -5");
    EXPECT_EQ(Edges("list"), "600 -660");
    EXPECT_EQ(Edges("list/head"), "590");
    // The foot sinks by 160 in the world, -480 - 160 = -640, although its list has moved and grown
    // too.
    EXPECT_EQ(Edges("list/foot"), "-640");
    EXPECT_EQ(Edges("body"), "100");
    EXPECT_EQ(Edges("body/shelf"), "200 -260");
    EXPECT_EQ(Edges("body/below"), "-360");

    notch = 0;
    Screen::OpenHidden(Screen::DesignWidth, Screen::DesignHeight);
    Frames(1);
    EXPECT_EQ(Edges("first"), "600");
    EXPECT_EQ(Edges("list"), "500 -500");
    EXPECT_EQ(Edges("list/foot"), "-480");
}

TEST_F(AnchorTest, WhatAListScrollsKeepsToItsTop) {
    Make("page:\n    list: ClipPanel clipping=yes ScrollView size=100x400 hold=both\n        row: at=0,180\n");
    Lengthen();
    EXPECT_EQ(node->Find("list")->Get<ClipPanel>()->Height(), 400 + 260);
    // The list's upper edge rose from 200 to 300, and the row stays 20 below it.
    EXPECT_EQ(Edges("list/row"), "280");
}

TEST_F(AnchorTest, APageThatIsShownLaterStandsRight) {
    Make(
        "page:\n    hidden: active=no\n        first: from=notch at=0,-40\n        list: Widget size=100x1000 "
        "hold=both\n");
    Lengthen();
    node->Find("hidden")->Active(true);
    Frames(1);
    EXPECT_EQ(Edges("hidden/first"), "700");
    EXPECT_EQ(Edges("hidden/list"), "600 -660");
}

TEST_F(AnchorTest, ANodeMayChangeItsPlace) {
    Make("page:\n    stage: hold=middle\n        sky: hold=top at=0,100\n");
    Lengthen();
    node->Find("stage")->Get<Anchor>()->HoldTo(1);
    // No frame passes between the change and this check.
    EXPECT_EQ(Edges("stage"), "100");
    EXPECT_EQ(Edges("stage/sky"), "200");
}
