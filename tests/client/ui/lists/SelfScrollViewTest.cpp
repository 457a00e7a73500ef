/*
 * Checks a scroll list that shows long content with a handful of rows: it moves dragObject with
 * the finger and puts rows that leave the window to use at the other side. A test fills the list,
 * drags or jumps, lets it settle, and compares Place, the distance moved, with Rows, the range
 * from startIndex up to but not including endIndex. The two must agree, as a row's place follows
 * from its index.
 */
#include "client/ui/lists/SelfScrollView.h"

#include "client/legacy/TestSelfScrollerView.h"
#include "client/ui/lists/ScrollChildArray.h"
#include "tests/client/ui/lists/ListTest.h"

/// The same list downwards and sideways: a window 450 long over rows of 100.
class SelfScrollViewTest : public ListTest, public testing::WithParamInterface<bool> {
public:
    SelfScrollViewTest() {
        list =
            Make(std::string("list: SelfScrollView size=450x450 movement=") + (Vertical() ? "Vertical" : "Horizontal"))
                ->Get<SelfScrollView>();
        list->moveEndCallBack = [this] { ++ends; };
        bar = Cast<Template>(Resources::Load("Bar"));
        Frames();
    }

    static bool Vertical() { return GetParam(); }
    void Fill(int count) {
        list->Remove();
        for (int i = 0; i < count; ++i) list->AddChild(bar, i, {0, 0, -1});
    }
    /// How far the window is from the content's start.
    float Place() const {
        Vector3 position = list->dragObject->Position();
        return Vertical() ? position.y : -position.x;
    }
    /// Where a row stands, from the content's start to the row's middle.
    float PlaceOf(int row) const {
        Vector3 position = list->al->list->At(row)->Position();
        // Positions count from the middle of the 450 window, hence the 225: row 0 stands at y 175
        // downwards or x -175 sideways, and both give 50.
        return Vertical() ? 225 - position.y : position.x + 225;
    }
    /// The live rows as "3-8", and that each stands where it belongs and shows its number.
    std::string Rows() const {
        for (int i = 0; i < list->al->length; ++i) {
            EXPECT_NEAR(PlaceOf(i), static_cast<float>((list->startIndex + i) * 100 + 50), 0.01f);
            EXPECT_EQ(list->al->list->At(i)->Get<ViewBarTest>()->txt->GetText(), std::to_string(list->startIndex + i));
        }
        EXPECT_EQ(list->endIndex - list->startIndex, list->al->length);
        return std::to_string(list->startIndex) + "-" + std::to_string(list->endIndex - 1);
    }
    void Pull(float forward, int frames = 20) {
        // The third live row is held, so at least three rows are needed.
        Drag(list->al->list->At(2)->Find("txt")->Parent(), Vertical() ? Vector2{0, forward} : Vector2{-forward, 0},
             frames);
    }

    Ref<SelfScrollView> list;
    Ref<Template> bar;
    int ends = 0;
};
INSTANTIATE_TEST_SUITE_P(Ways, SelfScrollViewTest, testing::Bool(),
                         [](auto& way) { return way.param ? "Down" : "Sideways"; });

TEST_P(SelfScrollViewTest, FollowsTheFingerWithAFewRows) {
    Fill(1000);
    Ref<Node> first = list->al->list->At(0);
    EXPECT_EQ(list->al->length, 6);
    EXPECT_EQ(Rows(), "0-5");
    Pull(230);
    EXPECT_NEAR(Place(), 230, 1);
    EXPECT_EQ(Rows(), "1-6");
    // Row 0's node now stands last, at place 5, as row 6: it was moved, not made anew.
    EXPECT_TRUE(list->al->Contain(first) == 5);
    Seconds(1);
    EXPECT_NEAR(Place(), 230, 1);
    EXPECT_EQ(ends, 1);
    Pull(-150);
    EXPECT_EQ(Rows(), "0-5");
    // Beyond the start it goes with the finger and comes back.
    Pull(-300);
    Seconds(1);
    EXPECT_EQ(Place(), 0);
    EXPECT_EQ(Rows(), "0-5");
    EXPECT_EQ(list->dragObject->ChildCount(), 6);
}

TEST_P(SelfScrollViewTest, AFastFlickBeyondAnEndShowsTheLastRows) {
    Fill(20);
    // The content can move 20 * 100 - 450 = 1550. The flick asks for more than that within two
    // frames, so many rows have to change at once.
    Pull(2000, 2);
    Seconds(1);
    EXPECT_EQ(Place(), 1550);
    EXPECT_EQ(Rows(), "14-19");
    Pull(-2000, 2);
    Seconds(1);
    EXPECT_EQ(Place(), 0);
    EXPECT_EQ(Rows(), "0-5");
}

TEST_P(SelfScrollViewTest, Jumps) {
    Fill(100);
    struct {
        int index;
        float place;
        const char* rows;
    } cases[] = {{0, 50, "0-5"}, {10, 1050, "10-15"}, {95, 9550, "94-99"}, {500, 9550, "94-99"}};
    // A jump brings the row's middle to the window's start: 10 * 100 + 50 = 1050. Row 95 gives
    // 9550, which is also the last place possible, so 500 stops there too.
    for (auto& [index, place, rows] : cases) {
        list->MoveToIndex(index);
        EXPECT_EQ(Place(), place) << index;
        EXPECT_EQ(Rows(), rows) << index;
    }
    EXPECT_EQ(ends, 4);
    list->MoveToEnd();
    EXPECT_TRUE(list->ifEnd);
    EXPECT_EQ(Place(), 9550);
    Pull(-100);
    EXPECT_FALSE(list->ifEnd);
}

TEST_P(SelfScrollViewTest, OnlyATouchOnItsOwnRowsMovesIt) {
    Fill(100);
    Ref<Node> other = Make("other: ClipPanel depth=9 Widget size=100x100 touch=yes at=0,0");
    Frames();
    Drag(other, Vertical() ? Vector2{0, 100} : Vector2{-100, 0});
    EXPECT_EQ(Place(), 0);
    list->SetCheck(false);
    Drag(other, Vertical() ? Vector2{0, 100} : Vector2{-100, 0});
    EXPECT_NEAR(Place(), 100, 1);
}

TEST_P(SelfScrollViewTest, AShortListStands) {
    list->MoveToIndex(3);
    list->MoveToEnd();
    Fill(4);
    Pull(100);
    Seconds(1);
    EXPECT_EQ(Place(), 0);
    EXPECT_EQ(Rows(), "0-3");
    EXPECT_EQ(ends, 0);
}

TEST_P(SelfScrollViewTest, FewRowsMayStandInTheMiddle) {
    struct {
        int most;
        std::vector<float> places;
    } cases[] = {{3, {125, 225, 325}}, {4, {75, 175, 275, 375}}};
    for (auto& [most, places] : cases) {
        // As many rows as maxChild are centred: three take 300 of 450 and leave 75 on each side,
        // so the first middle is at 75 + 50 = 125. With four it is 25 + 50 = 75.
        list->maxChild = most;
        Fill(most);
        for (int i = 0; i < most; ++i) EXPECT_EQ(PlaceOf(i), places[i]) << most;
    }
}

TEST_P(SelfScrollViewTest, TheFirstRowsSlideIn) {
    list->startTweenType = SelfScrollView::StartTweenType::TweenPostion;
    Fill(3);
    EXPECT_EQ(PlaceOf(0), 50 + 550);
    Seconds(0.4f);
    // The first row is home while the third is still on its way, so the last check has to wait
    // longer.
    EXPECT_EQ(PlaceOf(0), 50);
    EXPECT_GT(PlaceOf(2), 250);
    Seconds(1.2f);
    EXPECT_EQ(PlaceOf(2), 250);
}

TEST_P(SelfScrollViewTest, RowsWithoutALengthDoNoHarm) {
    Files::Write(storage + "/app/Flat.ui", "Flat: ViewBarTest Widget size=0x0 touch=yes\n    txt: Label\n");
    bar = Cast<Template>(Resources::Load("Flat"));
    Fill(30);
    list->MoveToIndex(5);
    list->MoveToEnd();
    // A row without size offers the finger nothing to touch, so the touch check is turned off to
    // let the pull reach the list.
    list->SetCheck(false);
    Pull(200);
    EXPECT_EQ(Place(), 0);
}
