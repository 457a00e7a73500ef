/*
 * Drags, flings and springs clipped lists with a simulated finger and checks the clip offset that
 * results. MakeList builds the clipped window, its view and its rows. The tests then send presses
 * and moves, let frames pass, and compare Offset with numbers that follow from the number of rows.
 * Rows report clicks through Hear, so a drag that wrongly counts as a tap shows up as heard text.
 * The last test drives SpringPanel directly, without a finger.
 */
#include "engine/ui/Listener.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/SpringPanel.h"
#include "tests/engine/ui/UiTest.h"

namespace {
/// A window of 400 x 400 in the middle, with rows of 100 from its upper edge down.
class ScrollViewTest : public UiTest {
protected:
    // The content is 100 x rows long and the window shows 400 of it, so a vertical offset runs
    // from 0 down to -(100 x rows - 400). With 10 rows the end is at -600, with 100 rows at -9600.
    Ref<ScrollView> MakeList(int rows, const Ref<Node>& parent,
                             ScrollView::Movement movement = ScrollView::Movement::Vertical) {
        Ref<Node> node = Node::Make("list", parent);
        Ref<ClipPanel> clip = node->Add<ClipPanel>();
        clip->Clipping(true);
        clip->BaseClipRegion({0, 0, 400, 400});
        Ref<ScrollView> list = node->Add<ScrollView>();
        list->movement = movement;
        bool upright = movement == ScrollView::Movement::Vertical;
        for (int i = 0; i < rows; ++i) {
            // The first row has its middle at 150 and so reaches from 100 to 200, the upper edge
            // of the window. Horizontal lists begin at the left edge in the same way.
            Vector2 place = upright ? Vector2{0, 150.0f - 100 * i} : Vector2{-150.0f + 100 * i, 0};
            Ref<Node> row = MakeArea("row" + std::to_string(i), node, place, upright ? 400 : 100, upright ? 100 : 400);
            Listener::Of(row)->onClick = [this](Ref<Node> clicked) { Hear(clicked->Name()); };
        }
        return list;
    }
    // The offset is the negative of the node's position: pushing the content up by 250 gives -250.
    static float Offset(const Ref<ScrollView>& list) { return list->Panel()->ClipOffset().y; }
};

TEST_F(ScrollViewTest, ContentFollowsTheFingerAndTheWindowStays) {
    Ref<ScrollView> list = MakeList(20, panel);
    int moves = 0;
    list->Panel()->OnClipMove([&](Ref<ClipPanel> clip) {
        ++moves;
        // The node and the clip region must move by opposite amounts in the same step; otherwise
        // the window would drift over the screen with its content.
        EXPECT_EQ(clip->ClipOffset().y, -clip->GetNode()->Position().y);
    });
    Press({0, 0});
    // Ten moves of 25 add up to 250. The first one begins the drag, and its 25 units are not lost,
    // since the offset reaches the full -250.
    for (int i = 1; i <= 10; ++i) MoveTo({3, 25.0f * i});
    Frames(20);
    EXPECT_TRUE(list->Dragging());
    EXPECT_FLOAT_EQ(Offset(list), -250);
    EXPECT_EQ(moves, 9);  // the frame in which the drag begins only tells of it
    Release();
    EXPECT_FALSE(list->Dragging());
    // The finger had rested for 20 frames before it was lifted, so no speed is left and the list
    // stays where it was let go.
    Frames(30);
    EXPECT_FLOAT_EQ(Offset(list), -250);
    EXPECT_EQ(TakeHeard(), "");
    // After a shift of 250 the middle of the window shows what was at -250, and 150 - 100 x 4 =
    // -250 is row4.
    Tap({0, 0});
    EXPECT_EQ(TakeHeard(), "row4");
}

TEST_F(ScrollViewTest, ContentStretchesAtItsEndsAndSpringsBack) {
    Ref<ScrollView> list = MakeList(10, panel);
    int stopped = 0;
    list->onStopped = [&] { ++stopped; };
    // Pulling down at the upper end leads out of the bounds, where the content follows at half the
    // way: 100 gives 50.
    DragTo({0, 0}, {0, -100});
    EXPECT_NEAR(Offset(list), 50, 0.1);
    MoveTo({0, -40});  // the way back is the same
    EXPECT_NEAR(Offset(list), 20, 0.1);
    // Above the starting point the content is within its bounds again and follows fully, so 30
    // gives -30. The stretch depends on where the finger is, not on the way it took.
    MoveTo({0, 30});
    EXPECT_NEAR(Offset(list), -30, 0.1);
    MoveTo({0, -100});
    Frames(20);
    Release();
    // onStopped is due when the content has come to rest, not when the finger leaves, so it is
    // still 0 here and 1 after the spring back.
    EXPECT_EQ(stopped, 0);
    Frames(120);
    EXPECT_NEAR(Offset(list), 0, 0.01);
    EXPECT_EQ(stopped, 1);

    list->MoveBy({0, 580});
    // From 580 the finger pushes 120 further, to 700. The 100 beyond the end at 600 count half,
    // which makes 650.
    DragTo({0, -100}, {0, 20});  // 600 is the end
    EXPECT_NEAR(Offset(list), -650, 0.1);
    Release();
    Frames(120);
    EXPECT_NEAR(Offset(list), -600, 0.5);

    list->ResetPosition();
    EXPECT_FLOAT_EQ(Offset(list), 0);
}

TEST_F(ScrollViewTest, FlingRunsEquallyFarAtAnyFrameRate) {
    std::vector<float> ends, edges;
    for (double rate : {25.0, 60.0, 120.0}) {
        Ref<ScrollView> list = MakeList(100, panel);
        Press({0, -200});
        // The finger runs at 1500 units a second for 0.2 seconds, which is 300 units at any rate:
        // 5 steps at 25 frames a second, 12 at 60 and 24 at 120.
        for (int i = 1; i <= static_cast<int>(rate * 0.2); ++i) {
            Input::MovePointer(Screen::ToPixel({0, static_cast<float>(-200 + 1500 * i / rate)}));
            Frames(1, 1 / rate);
        }
        Input::ReleasePointer();
        Frames(1, 1 / rate);
        // Measured one frame after the release, so that the difference holds the free run and not
        // the way under the finger.
        float left = Offset(list);
        Frames(static_cast<int>(rate * 4), 1 / rate);
        ends.push_back(left - Offset(list));

        // Against the end it overshoots a little and comes back.
        list->MoveBy({0, 9500 + Offset(list)});
        list->momentum = {0, 2000};
        float farthest = 0;
        for (int i = 0; i < rate * 2; ++i) {
            Frames(1, 1 / rate);
            farthest = std::max(farthest, -Offset(list));
        }
        edges.push_back(farthest);
        EXPECT_NEAR(Offset(list), -9600, 0.5);
        list->GetNode()->Destroy();
        Frames();
    }
    // Without this a list that did not run at all would pass, because three zeros are equally far.
    EXPECT_GT(ends[0], 400);
    // The run at 60 frames a second is the measure; the others may differ from it by 5 percent.
    for (float end : ends) EXPECT_NEAR(end, ends[1], ends[1] * 0.05f);
    for (float edge : edges) EXPECT_NEAR(edge, 9670, 20);
}

TEST_F(ScrollViewTest, NestedListsShareTheFinger) {
    Ref<ScrollView> outer = MakeList(10, panel);
    Ref<ScrollView> inner = MakeList(10, outer->GetNode(), ScrollView::Movement::Horizontal);
    inner->GetNode()->Position({0, 0});
    // The frames after the release let both lists settle before the offsets are compared.
    auto drag = [&](Vector2 way) {
        DragTo({0, 0}, way);
        Release();
        Frames(60);
    };
    // The direction of the drag decides which list takes it: 80 sideways against 10 upwards
    // belongs to the inner one, and 50 upwards against 10 sideways to the outer one.
    drag({-80, 10});
    EXPECT_FLOAT_EQ(inner->Panel()->ClipOffset().x, 80);
    EXPECT_FLOAT_EQ(Offset(outer), 0);
    drag({10, 50});
    EXPECT_FLOAT_EQ(inner->Panel()->ClipOffset().x, 80);
    EXPECT_FLOAT_EQ(Offset(outer), -50);

    // Switched off, a view neither moves nor stops the touches.
    outer->Enabled(false);
    drag({10, 50});
    EXPECT_FLOAT_EQ(Offset(outer), -50);
    Tap({0, 0});
    EXPECT_NE(TakeHeard(), "");
}

TEST_F(ScrollViewTest, ContentThatFitsStandsStill) {
    Ref<ScrollView> outer = MakeList(10, panel);
    // Four rows of 100 fill the window of 400 exactly, so there is nothing to scroll.
    Ref<ScrollView> inner = MakeList(4, outer->GetNode());
    DragTo({0, 0}, {0, 60});
    EXPECT_FLOAT_EQ(Offset(inner), 0);
    EXPECT_FLOAT_EQ(Offset(outer), -60);  // the list around it takes the drag
    Release();

    // Hidden rows don't count; one that is added does at once.
    Ref<Node> node = inner->GetNode();
    EXPECT_FLOAT_EQ(inner->Bounds().height, 400);
    // The new row reaches from -200 to -300 and makes the content 500 high, more than the window,
    // so the view may move without being told of the change.
    Ref<Node> row = MakeArea("more", node, {0, -250}, 400, 100);
    EXPECT_FLOAT_EQ(inner->Bounds().height, 500);
    EXPECT_TRUE(inner->Moves(true));
    row->Active(false);
    EXPECT_FLOAT_EQ(inner->Bounds().height, 400);
    EXPECT_FALSE(inner->Moves(true));
}

TEST_F(ScrollViewTest, GoesOnWhileItsRowsAreMadeAnew) {
    Ref<ScrollView> list = MakeList(10, panel);
    Press({0, 0});
    // The press is already a drag when the touched row disappears. The drag belongs to the list
    // and must outlast the row, and the whole way of 120 counts.
    MoveTo({0, 40});
    MoveTo({0, 50});
    for (int i = 0; i < 10; ++i) list->GetNode()->Child(i)->Active(false);
    for (int i = 0; i < 10; ++i) list->GetNode()->Child(i)->Active(true);
    MoveTo({0, 120});
    EXPECT_FLOAT_EQ(Offset(list), -120);
    Release();
    EXPECT_FALSE(list->Dragging());
    EXPECT_EQ(heard, "");
}

TEST_F(ScrollViewTest, DragEndsOnceWhenTheListIsHiddenAndItIsInItsBoundsAfterwards) {
    Ref<ScrollView> list = MakeList(10, panel);
    list->onDragStarted = [this] { Hear("start"); };
    list->onDragFinished = [this] { Hear("end"); };
    DragTo({0, 0}, {0, -100});
    panel->Active(false);
    // Hiding the panel ends the drag at once; the release that follows must not end it a second
    // time.
    EXPECT_EQ(heard, "start end");
    Frames(5);
    Release();
    panel->Active(true);
    // The spring does not run while the list is hidden, so the stretch of 50 is still there and is
    // undone after the list is shown again.
    EXPECT_NEAR(Offset(list), 50, 0.1);
    Frames(120);
    EXPECT_NEAR(Offset(list), 0, 0.01);
    EXPECT_EQ(heard, "start end");
}

TEST_F(ScrollViewTest, SpringEndsAtItsTargetAndCallsBackOnce) {
    Ref<Node> node = MakeList(10, panel)->GetNode();
    Ref<SpringPanel> spring = node->Add<SpringPanel>();
    // Switched off until Begin gives it a target. It is added beforehand so that onFinished is in
    // place when Begin takes up the spring on this node.
    spring->Enabled(false);
    int finished = 0;
    spring->onFinished = [&] {
        // Starts the next motion from within the callback of the first. The count guards against
        // going on forever: the second end, at 40, begins nothing.
        if (++finished == 1) SpringPanel::Begin(node, {0, 40, 0}, 10);
    };
    SpringPanel::Begin(node, {0, 300, 0}, 10);
    Frames(6);
    EXPECT_GT(node->Position().y, 100);
    EXPECT_LT(node->Position().y, 299);
    Frames(180);
    EXPECT_EQ(finished, 2);
    EXPECT_NEAR(node->Position().y, 40, 0.001);
    EXPECT_NEAR(node->Get<ClipPanel>()->ClipOffset().y, -40, 0.001);

    SpringPanel::Begin(node, {0, 300, 0}, 10);
    Frames(3);
    // Stop tells whether a spring was running. It leaves the content where it is and does not
    // count as reaching the target, so finished stays 2.
    EXPECT_TRUE(SpringPanel::Stop(node));
    float y = node->Position().y;
    Frames(60);
    EXPECT_EQ(node->Position().y, y);
    EXPECT_EQ(finished, 2);
}
}
