/*
 * Checks a scroll list that keeps rows alive only around its window, in both directions of
 * movement. The constructor builds a list, and a test fills it, moves it by jump, glide or
 * simulated finger, and then asks where the content stands and which rows are live. Way and Place
 * turn one forward distance into either axis and back, so the same numbers serve both runs. Jumps
 * show at once, whereas drags, flings and glides need time to pass before the result is read.
 */
#include "client/ui/lists/EndlessScrollView.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/legacy/TestSelfScrollerView.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollBarVo.h"
#include "client/ui/lists/TweenScrollView.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Input.h"
#include "engine/ui/ScrollView.h"
#include "tests/client/ui/lists/ListTest.h"

/// The same list downwards and sideways: a window 450 long over rows of 100. Places count from the content's start.
class EndlessScrollViewTest : public ListTest, public testing::WithParamInterface<bool> {
public:
    EndlessScrollViewTest() {
        list = Make(std::string("list: EndlessScrollView size=450x450 movement=") +
                    (Vertical() ? "Vertical" : "Horizontal"))
                   ->Get<EndlessScrollView>();
        list->moveEndCallBack = [this] { ++ends; };
    }

    static bool Vertical() { return GetParam(); }
    /// A way along the list: forward is down or right.
    static Vector2 Way(float length) { return Vertical() ? Vector2{0, -length} : Vector2{length, 0}; }
    // Undoes the sign that Way puts in: an offset of Way(100) is (0, -100) downwards and (100, 0)
    // sideways, and both read as 100.
    float Place() const { return Vertical() ? -list->panel->ClipOffset().y : list->panel->ClipOffset().x; }

    void Fill(int count, const char* path = "Row") {
        list->Remove();
        for (int i = 0; i < count; ++i) list->AddChild(path, i);
    }
    /// The live rows as "3-8", and that each stands where it belongs and shows its number.
    std::string Rows() const {
        std::vector<int> indices;
        for (const Ref<EndlessScrollerBar>& bar : *list->bars) {
            indices.push_back(bar->index);
            Vector3 position = bar->GetNode()->Position();
            // A row's node stands at its middle: row 3 starts at 300 and is 100 long, so 350.
            // Height serves sideways too, because the rows checked here are square.
            float middle = bar->vo->start + static_cast<float>(bar->widget->Height()) / 2;
            EXPECT_EQ(Vertical() ? -position.y : position.x, middle);
            EXPECT_EQ(Cast<TestSelfScrollerBar>(bar)->txt->GetText(), std::to_string(bar->index));
        }
        std::sort(indices.begin(), indices.end());
        for (size_t i = 1; i < indices.size(); ++i) EXPECT_EQ(indices[i], indices[i - 1] + 1);
        return indices.empty() ? "" : std::to_string(indices.front()) + "-" + std::to_string(indices.back());
    }
    /// A finger on a visible row that moves the content.
    void Pull(float forward, int frames = 20) {
        // The content follows the finger, so the finger goes against the way the window should
        // travel. The row after the top one is held, since the top one's middle may already be
        // outside the window; that row must be live.
        Drag(list->GetBar(list->TopIndex() + 1)->GetNode(), Way(forward) * -1, frames);
    }

    Ref<EndlessScrollView> list;
    int ends = 0;
};
INSTANTIATE_TEST_SUITE_P(Ways, EndlessScrollViewTest, testing::Bool(),
                         [](auto& way) { return way.param ? "Down" : "Sideways"; });

TEST_P(EndlessScrollViewTest, JumpsAndMakesTheRowsAroundItsWindow) {
    Fill(100);
    list->Init();
    EXPECT_EQ(Rows(), "0-4");
    // The last place is 100 * 100 - 450 = 9550, where 99 and 500 stop; -3 stops at 0. At 5000 the
    // window covers rows 50 to 54, and row 49 is live as well because it ends exactly on the
    // window's edge.
    struct {
        int index;
        float place;
        const char* rows;
        int top, bottom;
        bool end;
    } cases[] = {
        {50, 5000, "49-54", 50, 54, false}, {99, 9550, "95-99", 95, 99, true}, {-3, 0, "0-4", 0, 4, false},
        {500, 9550, "95-99", 95, 99, true}, {1, 100, "0-5", 1, 5, false},
    };
    int reached = 0;
    for (auto& expected : cases) {
        list->MoveToIndex(expected.index);
        EXPECT_EQ(Place(), expected.place) << expected.index;
        EXPECT_EQ(Rows(), expected.rows) << expected.index;
        EXPECT_EQ(list->TopIndex(), expected.top) << expected.index;
        EXPECT_EQ(list->BottomIndex(), expected.bottom) << expected.index;
        EXPECT_EQ(list->CheckEnd(), expected.end) << expected.index;
        reached += expected.end;
    }
    EXPECT_EQ(ends, reached);
    // Between two rows the one whose middle is in the window comes first, then the move adds its neighbours.
    list->MoveToOffset(Way(1049));
    // The window reaches from 1049 to 1499, so row 14 is the last; two units further it reaches
    // 1501 and row 15 comes in.
    EXPECT_EQ(Rows(), "10-14");
    list->MoveToOffset(Way(1051));
    EXPECT_EQ(Rows(), "10-15");
    list->MoveToOffset(Way(1e6f));
    EXPECT_EQ(Place(), 9550);
}

TEST_P(EndlessScrollViewTest, ShortAndEmptyListsStayInPlace) {
    list->Init();
    list->MoveToEnd();
    list->MoveToIndex(4);
    EXPECT_EQ(Rows(), "");
    EXPECT_EQ(list->TopIndex(), -1);
    EXPECT_EQ(list->BottomIndex(), 0);
    EXPECT_TRUE(list->CheckEnd());
    EXPECT_FALSE(list->AddChild("NoSuchRow", 1));

    Fill(3);
    // Three rows take 300 of the 450, so there is nowhere to go: jump, glide and pull all have to
    // end at 0.
    list->MoveToOffset(Way(200));
    EXPECT_EQ(Place(), 0);
    EXPECT_EQ(Rows(), "0-2");
    list->SpringOffset(Way(50), 0.1f);
    Pull(60);
    Seconds(1);
    EXPECT_EQ(Place(), 0);
}

TEST_P(EndlessScrollViewTest, AFlungListKeepsItsRowsUntilItStands) {
    Fill(1000);
    list->Init();
    // Pulling 300 in only 5 frames leaves speed at the release. Row 0 must still be live then,
    // although the window has moved on.
    Pull(300, 5);
    std::string flying = Rows();
    EXPECT_EQ(flying.substr(0, 2), "0-");
    float released = Place();
    ASSERT_TRUE(Until([&] { return ends == 1; }, 10));
    EXPECT_GT(Place(), released + 100);
    EXPECT_GT(list->TopIndex(), 3);
    // One row may stand right at each edge.
    EXPECT_LE(list->bars->Count(), 7);
    // Called for the checks inside it; the text is not needed.
    Rows();
    Seconds(1);
    EXPECT_EQ(ends, 1);

    // Back beyond the start: the content springs back to it.
    list->MoveToIndex(1);
    Pull(-400, 5);
    Seconds(2);
    EXPECT_NEAR(Place(), 0, 0.5f);
    EXPECT_EQ(list->TopIndex(), 0);
}

TEST_P(EndlessScrollViewTest, NewContentStaysAtItsStartAfterAFling) {
    Fill(100);
    list->Init();
    Pull(300, 4);
    // Makes sure the fling still runs, otherwise the second Fill and Init would have nothing to
    // stop.
    EXPECT_NE(list->scrollView->momentum, Vector2());
    Fill(100);
    list->Init();
    Seconds(1);
    EXPECT_EQ(Place(), 0);
}

TEST_P(EndlessScrollViewTest, AJerkOfTheFingerLeavesNoHole) {
    Fill(100);
    list->Init();
    for (float way : {380.0f, 380.0f, -380.0f}) {
        // The finger jumps from 190 on one side of the list's middle to 190 on the other in one
        // step. Ten frames follow with it still down, so the rows must be made during the drag and
        // not on release.
        Vector2 finger = list->GetNode()->WorldPosition().Flat() + Way(way / 2);
        Input::MovePointer(Screen::ToPixel(finger));
        Input::PressPointer();
        Frames(1);
        Input::MovePointer(Screen::ToPixel(finger - Way(way)));
        Frames(10);
        for (float place = Place() + 1; place < Place() + 450; place += 50)
            EXPECT_TRUE(list->GetBar(static_cast<int>(place) / 100)) << "at " << place << ", there are " << Rows();
        Input::ReleasePointer();
        Seconds(1);
    }
}

TEST_P(EndlessScrollViewTest, RowsAreUsedAgain) {
    Fill(100);
    list->Init();
    Ref<Node> third = list->GetBar(3)->GetNode();
    Fill(100);
    EXPECT_FALSE(third->Active());
    list->MoveToIndex(3);
    EXPECT_TRUE(list->GetBar(3)->GetNode() == third);
    EXPECT_EQ(third->Name(), "3: Row");

    // Not for entries of another template.
    Fill(100, "Tall");
    list->MoveToIndex(3);
    EXPECT_EQ(list->TopIndex(), 3);
    // Three Tall rows come before it: 3 * 150 = 450 downwards, 3 * 100 = 300 sideways.
    EXPECT_EQ(Place(), Vertical() ? 450 : 300);
    EXPECT_FALSE(third->Active());
    EXPECT_EQ(third->Name(), "3: Row");
}

TEST_P(EndlessScrollViewTest, GlidesToAnEntryAndByADistance) {
    std::vector<int> started, finished;
    list->SetSpringOnStarted([&](Value top) { started.push_back(top.Get<int>()); });
    list->SetSpringOnFinished([&](Value top) { finished.push_back(top.Get<int>()); });
    Fill(100);
    list->Init();
    list->SpringToIndex(4, 0.5f);
    Seconds(0.25f);
    EXPECT_NEAR(Place(), 200, 25);
    Seconds(0.5f);
    EXPECT_EQ(Place(), 400);
    // SpringToIndex reports only its finish, with the new top row; SpringOffset below reports its
    // start as well, with the row it leaves from.
    EXPECT_TRUE(started.empty());
    EXPECT_EQ(finished, std::vector<int>{4});
    EXPECT_EQ(Rows(), "3-8");

    list->SpringOffset(Way(-1000), 0.2f);
    Seconds(0.5f);
    EXPECT_EQ(Place(), 0);
    EXPECT_EQ(started, std::vector<int>{4});
    EXPECT_EQ(finished.back(), 0);
    // It is there already.
    list->SpringOffset(Way(-10), 0.2f);
    EXPECT_EQ(started.size(), 1u);
    // An entry may be brought to the window's start even if nothing follows it.
    list->MoveToEnd();
    list->SpringToIndex(99, 0.1f);
    Seconds(1);
    EXPECT_EQ(Place(), 9900);
}

TEST_P(EndlessScrollViewTest, AFinishedGlideMayBeginTheNext) {
    Fill(100);
    list->Init();
    // The callback starts a glide while the first is being finished, so the list must be done with
    // the old one before it calls. Row 1 does not match the condition, which ends the chain.
    list->SetSpringOnFinished([&](Value top) {
        if (top.Get<int>() == 2) list->SpringToIndex(1, 0.1f);
    });
    list->SpringToIndex(2, 0.1f);
    Seconds(1);
    EXPECT_EQ(Place(), 100);
}

TEST_P(EndlessScrollViewTest, TurnsWholePages) {
    list->pageCurl = true;
    list->pageDis = 400;
    list->sensitive = 40;
    list->panel->BaseClipRegion({0, 0, 400, 400});
    list->Resize();
    Fill(10, "Page");
    struct {
        float pull;
        float place;
    } cases[] = {{30, 0}, {100, 400}, {-100, 0}, {600, 800}, {-30, 800}, {-900, 0}};
    list->Init();
    // The pulls build on each other. 30 is below sensitive, 40, and falls back to 0; 100 turns one
    // page; 600 from 0 settles on 800; -900 from 800 would pass the start and stops at 0.
    for (auto& [pull, place] : cases) {
        // A page fills the window, so the top row is held here; Pull would take the next one,
        // which is outside.
        Drag(list->GetBar(list->TopIndex())->GetNode(), Way(pull) * -1, 20);
        Seconds(1);
        EXPECT_EQ(Place(), place) << pull;
    }
    // Held on its way and let go, the list goes to the nearest page.
    list->SpringToIndex(5, 1);
    Seconds(0.85f);
    Drag(list->GetBar(list->TopIndex())->GetNode(), Way(-20), 20);
    Seconds(1);
    // The page depends on how far the glide had come, so only a whole multiple of 400 beyond 1200
    // is asked for.
    EXPECT_EQ(std::fmod(Place(), 400.0f), 0);
    EXPECT_GT(Place(), 1200);
}

TEST_P(EndlessScrollViewTest, ATouchedRowTellsOfItself) {
    Fill(100);
    list->MoveToIndex(10);
    Frames();
    std::vector<Ref<Node>> touched;
    Events().AddListener(GameEventTypeDefine::SCROLL_BAR_CLICK, [&](Value row) { touched.push_back(row.As<Node>()); });
    Click(list->GetBar(12)->GetNode());
    ASSERT_EQ(touched.size(), 1u);
    EXPECT_TRUE(touched[0] == list->GetBar(12)->GetNode());
}

TEST_P(EndlessScrollViewTest, AHiddenListIsFilledBeforeItIsFirstShown) {
    Ref<Node> page = Make(std::string("page: active=no\n    list: EndlessScrollView size=450x450 movement=") +
                          (Vertical() ? "Vertical" : "Horizontal"));
    list = page->Find("list")->Get<EndlessScrollView>();
    Fill(100);
    list->MoveToIndex(20);
    page->Active(true);
    Frames();
    EXPECT_EQ(Place(), 2000);
    EXPECT_EQ(Rows(), "19-24");
    list->Remove();
    EXPECT_EQ(list->panel->GetNode()->Position(), Vector3());
}

TEST_F(ListTest, AListOnAPageThatWasNeverShownAnswers) {
    // Each call builds a new hidden list, so no check profits from what an earlier call has set
    // up.
    auto hidden = [this] {
        return Make("page: active=no\n    list: EndlessScrollView size=450x450")->GetFirstBelow<EndlessScrollView>();
    };
    EXPECT_NO_THROW(hidden()->Resize());
    EXPECT_NO_THROW(hidden()->SpringOffset({0, 10}, 1));
    EXPECT_TRUE(hidden()->CheckEnd());
    EXPECT_EQ(hidden()->BottomIndex(), 0);
}
