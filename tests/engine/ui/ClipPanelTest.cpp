/*
 * Checks how panels collect, order, cut, fade and redraw what lies below them, and which touch
 * area a place hits. Put and Window build small trees of coloured images and panels below the
 * fixture's root. The order is read as names from a panel's draw list, while cutting and alpha are
 * read from the pixels of a captured screen. Figure counts its own drawing, which shows when
 * shapes were kept from an earlier capture.
 */
#include "engine/ui/ClipPanel.h"

#include "engine/ui/Image.h"
#include "engine/ui/TouchArea.h"
#include "tests/Thrown.h"
#include "tests/engine/storage/LogLines.h"
#include "tests/engine/ui/DrawnTest.h"

namespace {
/// Counts how often it is asked for its shapes.
class Figure : public Drawable {
public:
    // Figures that say they move are asked for their shapes at each capture in which they can be
    // seen; the others are asked once and their shapes are kept.
    bool moving = false;
    int drawn = 0;

    void Draw(Brush& brush) override {
        ++drawn;
        brush.mesh.Use(nullptr);
        brush.Rectangle(-5, -5, 5, 5, {}, {}, Color::White(), Color::White());
    }
    bool Moving() const override { return moving; }
    // Has to agree with the square in Draw, since it tells whether the figure lies in a window at
    // all.
    Region Covers() const override { return {0, 0, 10, 10}; }
};

class ClipPanelTest : public DrawnTest {
protected:
    Ref<Image> Put(const std::string& name, const Ref<Node>& parent, const Color& color, Vector2 place = {},
                   int depth = 0) {
        Ref<Image> image = Make<Image>(name, parent, place, depth);
        image->SetPicture(Plain(1, 1, color));
        return image;
    }
    /// A panel with a window of 100 x 100 on a node of its own.
    Ref<ClipPanel> Window(const std::string& name, const Ref<Node>& parent, Vector2 place, int depth) {
        Ref<Node> node = Node::Make(name, parent);
        node->Position(place);
        Ref<ClipPanel> window = node->Add<ClipPanel>();
        window->Depth(depth);
        window->Clipping(true);
        window->BaseClipRegion({0, 0, 100, 100});
        return window;
    }
    // Puts a space after each name, so an empty list gives an empty text and the expected texts
    // end with a space.
    static std::string Names(const Ref<ClipPanel>& of) {
        std::string names;
        for (const Ref<Drawable>& drawable : *of->DrawList()) names += drawable->GetNode()->Name() + " ";
        return names;
    }
};
const Color red{1, 0, 0, 1}, blue{0, 0, 1, 1};
}

TEST_F(ClipPanelTest, DrawsByDepthThenWidgetsThenFiguresThenAge) {
    Make<Figure>("figure", root, {}, 5);
    Ref<Image> old = Put("old", root, red, {}, 5);
    Ref<Node> group = Node::Make("group", root);
    Put("young", group, red, {}, 5);
    Put("low", group, red, {}, -3);
    // The difference to the lowest depth is 4000000000, more than an int holds, so depths cannot
    // be ordered by subtracting them.
    Ref<Image> high = Put("high", root, red, {}, 2000000000);
    Put("lowest", root, red, {}, -2000000000);
    // At depth 5 the images come before the figure, though the figure is the oldest.
    EXPECT_EQ(Names(panel), "lowest low old young figure high ");

    old->GetNode()->Place(5);
    EXPECT_EQ(Names(panel), "lowest low old young figure high ") << "the place in the tree does not matter";
    high->Depth(5);
    // Now three images share depth 5, and high comes last of them because it was made last.
    EXPECT_EQ(Names(panel), "lowest low old young high figure ");
    group->Active(false);
    EXPECT_EQ(Names(panel), "lowest old high figure ");
    high->Enabled(false);
    old->GetNode()->Destroy();
    EXPECT_EQ(Names(panel), "lowest figure ") << "what dies is not drawn once more";
    // The copy is inactive like its group until it is switched on; the images listed next are the
    // copies, as the group itself stays off.
    Node::Copy(group, root)->Active(true);
    EXPECT_EQ(Names(panel), "lowest low young figure ");
}

TEST_F(ClipPanelTest, DrawablesBelongToTheNearestPanel) {
    Ref<ClipPanel> inner = Window("inner", root, {}, 1);
    Ref<Image> image = Put("image", inner->GetNode(), red);
    EXPECT_EQ(Names(panel) + "|" + Names(inner), "|image ");
    EXPECT_EQ(image->Panel(), inner);
    image->GetNode()->Parent(root);
    EXPECT_EQ(Names(panel) + "|" + Names(inner), "image |");
    image->GetNode()->Parent(inner->GetNode());
    inner->Enabled(false);
    // Without its own panel the image goes to the next one above, and it returns once that panel
    // is enabled again.
    EXPECT_EQ(Names(panel), "image ");
    inner->Enabled(true);
    EXPECT_EQ(Names(panel) + "|" + Names(inner), "|image ");
}

TEST_F(ClipPanelTest, ScrollingAndMovingThingsRebuildNothing) {
    Ref<ClipPanel> list = Window("list", root, {}, 1);
    Ref<Figure> still = Make<Figure>("still", list->GetNode());
    Ref<Figure> moving = Make<Figure>("moving", list->GetNode(), {20, 0});
    Ref<Figure> outside = Make<Figure>("outside", list->GetNode(), {0, -500});
    Ref<Figure> above = Make<Figure>("above", root);
    moving->moving = outside->moving = true;
    Screen::Capture();
    for (int i = 1; i <= 10; ++i) {
        list->GetNode()->Position({0, i * 4.0f});
        // The offset takes back what the node moved, so the window stays at the same place on the
        // screen while its content slides through.
        list->ClipOffset({0, i * -4.0f});
        Screen::Capture();
    }
    EXPECT_EQ(still->drawn, 1);
    EXPECT_EQ(above->drawn, 1);
    // One capture before the loop and ten in it make 11.
    EXPECT_EQ(moving->drawn, 11);
    // With the offset at -40 the window covers -90 to 10 of the list's own places, far from -500.
    EXPECT_EQ(outside->drawn, 0);
    Ref<Picture> picture = Screen::Capture();
    EXPECT_EQ(Shown(picture, {0, 40}), "ffffff");
    EXPECT_EQ(Shown(picture, {10, 0}), "000000");

    list->GetNode()->Position({0, 460});
    list->ClipOffset({0, -460});
    picture = Screen::Capture();
    // The figure now stands at -500 + 460 = -40, inside the window from -50 to 50.
    EXPECT_EQ(outside->drawn, 1) << "scrolled into the window";
    EXPECT_EQ(Shown(picture, {0, 460}), "000000") << "scrolled out of it";
    EXPECT_EQ(Shown(picture, {0, -40}), "ffffff");
}

TEST_F(ClipPanelTest, WindowsCutEachOtherAndFollowTheirDepth) {
    Put("back", root, {0, 1, 0, 1}, {}, 100)->Size(720, 1280);
    Ref<ClipPanel> outer = Window("outer", root, {100, 0}, 1);
    Ref<ClipPanel> inner = Window("inner", outer->GetNode(), {50, 0}, 2);
    Put("red", outer->GetNode(), red)->Size(500, 500);
    Put("blue", inner->GetNode(), blue)->Size(500, 500);
    Ref<Picture> picture = Screen::Capture();
    // The outer window spans 50 to 150 and the inner one 100 to 200, so blue is left only from 100
    // to 150. The places checked are the pixels on both sides of these borders.
    EXPECT_EQ(Shown(picture, {49, 0}), "00ff00");
    EXPECT_EQ(Shown(picture, {50, 0}), "ff0000");
    EXPECT_EQ(Shown(picture, {100, 49}), "0000ff");
    EXPECT_EQ(Shown(picture, {149, -50}), "0000ff");
    EXPECT_EQ(Shown(picture, {150, 0}), "00ff00");
    EXPECT_TRUE(inner->Shows({149, 0}));
    EXPECT_FALSE(inner->Shows({151, 0}));

    inner->Depth(0);
    // The inner panel is now below the outer one, and red covers it although its node lies deeper
    // in the tree.
    EXPECT_EQ(Shown({120, 0}), "ff0000");
    panel->Depth(5);
    EXPECT_EQ(Shown({120, 0}), "00ff00") << "panels are ordered by their own depth alone";
}

TEST_F(ClipPanelTest, AlphaPassesDownThroughNodesAndPanels) {
    Ref<Image> group = Put("group", root, red, {300, 0});
    // Moves the window back to the middle, so that the group's own red image at 300 stays away
    // from the pixel that is read.
    Ref<ClipPanel> inner = Window("inner", group->GetNode(), {-300, 0}, 1);
    Ref<Image> image = Put("image", inner->GetNode(), blue);
    EXPECT_EQ(Shown({5, 5}), "0000ff");
    group->Alpha(0.5f);
    // Half of 255 is 127.5, which rounds to 128, or 80 in hexadecimal.
    EXPECT_EQ(Shown({5, 5}), "000080");
    inner->Alpha(0.5f);
    panel->Alpha(0.5f);
    // Three halves multiply to 0.125, and 0.125 * 255 rounds to 32, or 20 in hexadecimal.
    EXPECT_EQ(Shown({5, 5}), "000020");
    group->Alpha(0);
    EXPECT_EQ(Shown({5, 5}), "000000");
    group->Alpha(1);
    image->Alpha(2);
    // The image's alpha counts as 1 at most: the two panels leave 0.25, which gives 40, where a
    // factor of 2 would give 80.
    EXPECT_EQ(Shown({5, 5}), "000040");
}

TEST_F(ClipPanelTest, EveryClipMoveCallsItsHandlersAtOnce) {
    Thrown::Expect("broken row");
    std::string heard;
    Ref<ClipPanel> list = Window("list", root, {}, 1);
    auto hear = [&](const std::string& who) {
        // The name is copied because the callback is called after this function has returned; the
        // list of what was heard is shared by all of them.
        return Callback<void(Ref<ClipPanel>)>([&heard, who](Ref<ClipPanel> moved) {
            heard += who + std::to_string(static_cast<int>(moved->ClipOffset().y)) + " ";
        });
    };
    // Kept in a variable because the same callback is needed again to remove it.
    Callback<void(Ref<ClipPanel>)> beside = hear("b");
    list->OnClipMove(hear("replaced"));
    list->AddClipMove(beside);
    list->OnClipMove(hear("a"));
    list->ClipOffset({0, 5});
    // The same offset again is no move and calls nobody.
    list->ClipOffset({0, 5});
    // OnClipMove has a single place, so "a" took over from "replaced", while AddClipMove puts
    // handlers next to it.
    EXPECT_EQ(heard, "a5 b5 ");

    heard.clear();
    LogLines log;
    list->OnClipMove([](Ref<ClipPanel>) { throw std::runtime_error("broken row"); });
    list->ClipOffset({0, 6});
    EXPECT_EQ(heard, "b6 ") << "one handler's error is not the others'";
    EXPECT_TRUE(log.Has("broken row"));
    list->RemoveClipMove(beside);
    // An empty callback clears the single place, so the last move is heard by nobody.
    list->OnClipMove({});
    list->ClipOffset({0, 7});
    EXPECT_EQ(heard, "b6 ");
}

TEST_F(ClipPanelTest, TouchesMeanWhatLiesOnTop) {
    auto area = [&](const std::string& name, const Ref<Node>& parent, int depth) {
        Ref<Image> image = Put(name, parent, red, {}, depth);
        image->GetNode()->Add<TouchArea>();
        return image;
    };
    auto hit = [](Vector2 place) {
        Ref<TouchArea> found = ClipPanel::HitTest(place);
        // A place that hits nothing gives an empty name.
        return found ? found->GetNode()->Name() : "";
    };
    Ref<Image> low = area("low", root, 1);
    Ref<Image> high = area("high", root, 7);
    // Without a widget of its own a node counts with the lowest one below it.
    Ref<Node> row = Node::Make("row", root);
    row->Add<TouchArea>();
    Put("icon", row, red, {}, 5);
    Put("frame", row, red, {}, 9);
    // The row counts with its icon at 5 and so lies under 7; with its frame at 9 it would have
    // been on top.
    EXPECT_EQ(hit({}), "high");
    high->Depth(3);
    EXPECT_EQ(hit({}), "row");
    row->Get<TouchArea>()->Enabled(false);
    EXPECT_EQ(hit({}), "high");
    high->GetNode()->Layer(21);
    EXPECT_EQ(hit({}), "low");

    Ref<ClipPanel> window = Window("window", root, {60, 0}, 1);
    area("behind glass", window->GetNode(), 0)->GetNode()->Scale({10, 10, 1});
    // The window's panel lies above the other one, which decides before the depths 0 and 1 of the
    // images do.
    EXPECT_EQ(hit({11, 0}), "behind glass");
    // The window begins at 60 - 50 = 10.
    EXPECT_EQ(hit({9, 0}), "low") << "cut away there";
    EXPECT_EQ(hit({-51, 0}), "");
}
