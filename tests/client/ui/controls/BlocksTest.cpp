/*
 * Builds blocks from template text and checks how they look and behave: captions against their
 * backgrounds, rows and columns, repeated lines, stars, a countdown and grid rows. Show()
 * instantiates a text without a parent and runs frames, so that layouts have settled when a test
 * reads them. Luminance() and Contrast() follow the WCAG formula for readable text, whose ratio
 * runs from 1 to 21.
 */
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/controls/Countdown.h"
#include "client/ui/controls/StarRow.h"
#include "client/ui/lists/EndlessScrollBarVo.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/assets/TemplateText.h"
#include "tests/client/ClientTest.h"

#include <cmath>

namespace {
class Blocks : public ClientTest {
public:
    Ref<Node> Show(const std::string& text) {
        Ref<Node> node = Template::Read(text, "Test.ui")->Instantiate(nullptr);
        Frames();
        return node;
    }
};

// Expects parts from 0 to 1, turns them from sRGB into linear light and weights them; alpha does
// not count.
float Luminance(const Color& color) {
    auto linear = [](float part) {
        return part <= 0.04045f ? part / 12.92f : std::pow((part + 0.055f) / 1.055f, 2.4f);
    };
    return 0.2126f * linear(color.r) + 0.7152f * linear(color.g) + 0.0722f * linear(color.b);
}

// Takes the larger of the ratio and its inverse, so the order of the colours does not matter.
float Contrast(const Color& a, const Color& b) {
    float ratio = (Luminance(a) + 0.05f) / (Luminance(b) + 0.05f);
    return std::max(ratio, 1 / ratio);
}
}

TEST_F(Blocks, CaptionsStandOutFromWhatLiesBehindThem) {
    struct Case {
        std::string block, label, sprite;
    };
    std::vector<Case> cases{{"Tab", "captionOn", "tab_on"},
                            {"Tab", "captionOff", "tab"},
                            {"RoundTab", "captionOn", "round_on"},
                            {"RoundTab", "captionOff", "round"}};
    for (std::string color : {"gold", "green", "red", "blue", "purple", "grey", "brown"})
        cases.push_back({"Button color=" + color, "caption", "btn_" + color});
    for (std::string color : {"gold", "green", "red", "blue", "purple"}) {
        // The second line brings its own indent, so count becomes a child of the node that the
        // test names a.
        cases.push_back({"Groove\n    count: Text", "count", "fill_" + color});
        cases.push_back({"Tag color=" + color, "caption", "tag_" + color});
    }
    Ref<Atlas> atlas = Cast<Atlas>(Resources::Load("public"));
    for (const Case& shown : cases) {
        Color ink = Show("a: " + shown.block)->FindBelow(shown.label)->Get<Label>()->TextColor();
        PictureArea area = atlas->Find(shown.sprite)->area;
        // Starts at the highest possible ratio, 1.05 / 0.05, and sinks to the worst pixel of the
        // middle column between 30 and 70 percent of the height.
        float least = 21;
        for (int y = area.height * 3 / 10; y < area.height * 7 / 10; ++y)
            least = std::min(least, Contrast(ink, atlas->GetPicture()->At(area.x + area.width / 2, area.y + y)));
        EXPECT_GE(least, 4.5f) << shown.sprite;
    }
}

TEST_F(Blocks, ARowFollowsItsChildren) {
    // c counts with its scaled width of 50, so the row is 100 + 40 + 50 + 2 * 10 = 210 wide and
    // starts at -105. That puts the middle of a at -55, the left edge of b, its pivot, at 5 and
    // the middle of c at 80.
    Ref<Node> row = Show(
        "row: Row gap=10\n    a: Widget size=100x10\n    b: Widget size=40x10 pivot=Left\n"
        "    c: Widget size=100x10 scale=0.5\n");
    auto places = [&] {
        return std::vector{row->Child(0)->Position().x, row->Child(1)->Position().x, row->Child(2)->Position().x};
    };
    EXPECT_EQ(places(), (std::vector<float>{-55, 5, 80}));
    // A hidden child gives up its room and is not moved itself: the other two take 160, from -80
    // on, and b stays at 5.
    row->Child(1)->Active(false);
    Frames();
    EXPECT_EQ(places(), (std::vector<float>{-30, 5, 55}));

    // A column is not centred like a row: it starts at 0 and goes down, so the middle of b is at
    // -40 - 10 - 10.
    Ref<Node> column = Show("column: Column gap=10\n    a: Widget size=10x40 pivot=Top\n    b: Widget size=10x20\n");
    EXPECT_EQ(column->Child(0)->Position().y, 0);
    EXPECT_EQ(column->Child(1)->Position().y, -60);
}

TEST_F(Blocks, ALineIsRepeatedWithItsNumber) {
    // Names count from first, places from 0: cell5 stands in column 1 of row 1, at -100 + 100 and
    // 50 - 80. {i} is replaced in names and texts alike.
    Ref<Node> grid = Show(
        "grid: Widget\n    cell: Widget repeat=5 first=1 columns=3 at=-100,50 step=100,-80\n"
        "        txt{i}: Text text=No.{i}\n");
    ASSERT_EQ(grid->ChildCount(), 5);
    EXPECT_EQ(grid->Find("cell3")->Position(), Vector3(100, 50, 0));
    EXPECT_EQ(grid->Find("cell5")->Position(), Vector3(0, -30, 0));
    EXPECT_EQ(grid->Find("cell5/txt5")->Get<Label>()->GetText(), "No.5");
    EXPECT_THROW(Show("grid: Widget\n    cell: Widget repeat=many\n"), TemplateError);
}

TEST_F(Blocks, StarsShineAreGreyOrHide) {
    Ref<Node> stars = Show("stars: Stars count=6");
    stars->Get<StarRow>()->Show(2, 3);
    std::string seen;
    for (const Ref<Sprite>& star : *stars->GetBelow<Sprite>(Node::Include::Active))
        seen += star->Tint() == Color::White() ? "*" : "-";
    EXPECT_EQ(seen, "**-");
}

TEST_F(Blocks, ACountdownWritesOnceASecondAndEndsOnce) {
    Ref<Countdown> countdown = Show("time: Timer")->GetFirstBelow<Countdown>();
    int written = 0, ended = 0;
    countdown->format = [&](int seconds) { return ++written, std::to_string(seconds); };
    countdown->onEnd = [&] { ++ended; };
    countdown->Until(Data().GetServerTime() + 3000, "^ s");
    EXPECT_EQ(countdown->GetNode()->Get<Label>()->GetText(), "3 s");
    Seconds(5);
    EXPECT_EQ(countdown->GetNode()->Get<Label>()->GetText(), "0 s");
    // Written for 3, 2, 1 and 0, the first already inside Until(). The two seconds after the end
    // add neither a text nor a call.
    EXPECT_EQ(written, 4);
    EXPECT_EQ(ended, 1);
}

TEST_F(Blocks, TheLastRowOfAGridMayBeShort) {
    Ref<List<int>> items = NewList();
    Ref<EndlessScrollView> list = Template::Read("list: EndlessScrollView size=640x900", "list.ui")
                                      ->Instantiate(nullptr)
                                      ->Get<EndlessScrollView>();
    GridRows::Add(list, "UI/SetPanel/HeadIconBar", items, 3, 0);
    EXPECT_TRUE(list->datas->IsEmpty());
    for (int i = 0; i < 7; ++i) items->Add(i);
    GridRows::Add(list, "UI/SetPanel/HeadIconBar", items, 3, 0);
    // Seven items at three a row begin rows at 0, 3 and 6. The last row holds one item, and asking
    // for its second gives none.
    ASSERT_EQ(list->datas->Count(), 3);
    EXPECT_EQ(GridRows::At(list->datas->At(1)->data, 0).Get<int>(), 3);
    EXPECT_EQ(GridRows::At(list->datas->Last()->data, 0).Get<int>(), 6);
    EXPECT_TRUE(GridRows::At(list->datas->Last()->data, 1).IsNone());

    list->Remove();
    GridRows::Add(list, "UI/SetPanel/HeadIconBar", items, 3, 4);
    EXPECT_EQ(list->datas->Count(), 7) << "empty rows fill the window";
}
