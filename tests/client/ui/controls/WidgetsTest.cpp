/*
 * Builds small controls from template text, drives them with clicks, drags and direct calls, and
 * checks their pictures, texts and callbacks. Made() hangs them in a panel at the client's centre
 * and runs frames, so they have started before a test touches them. Tabs, the check box and the
 * slide bar share a rule: a value set by code changes the picture without a callback, while the
 * player's touch is told.
 */
#include "client/legacy/SelfProgressBar.h"
#include "client/legacy/TimeWarch.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/controls/RateBar.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelfCheckBox.h"
#include "client/ui/controls/SelfSlideBar.h"
#include "engine/assets/Template.h"
#include "tests/client/ui/PanelsTest.h"

/// The small controls, built from the blocks that screens use.
class WidgetsTest : public PanelsTest {
public:
    Ref<Node> Made(const std::string& text) {
        // text becomes the panel's children, so its lines must be indented by at least four
        // spaces.
        Ref<Node> made = Template::Read("panel: ClipPanel clipping=no\n" + text, "test")->Instantiate(panels->center);
        Frames();
        return made;
    }
};

TEST_F(WidgetsTest, OneTabOfARowIsChosen) {
    Ref<Node> panel = Made(
        "    tabs: SelectGroup\n"
        "        a: Tab index=5 at=-200,0\n"
        "        b: Tab index=6\n"
        "        c: Tab index=7 at=200,0\n");
    Ref<SelectGroup> group = panel->GetFirstBelow<SelectGroup>();
    std::string heard;
    group->callBack = [&](int index) { heard += "chosen " + std::to_string(index) + " "; };
    group->callBackReclick = [&](int index) { heard += "again " + std::to_string(index) + " "; };
    group->callBackDisable = [&](int index) { heard += "off " + std::to_string(index) + " "; };
    Ref<SelectBtn> a = panel->FindBelow("a")->Get<SelectBtn>(), b = panel->FindBelow("b")->Get<SelectBtn>(),
                   c = panel->FindBelow("c")->Get<SelectBtn>();
    c->Enable(false);
    group->SetIndex(5);
    EXPECT_TRUE(a->select->Active());
    EXPECT_FALSE(b->select->Active());
    EXPECT_EQ(heard, "");
    // The three taps hit the tab already chosen, a new one and a disabled one, which has its own
    // callback and leaves the choice at 6.
    Click(a->GetNode());
    Click(b->GetNode());
    Click(c->GetNode());
    EXPECT_EQ(heard, "again 5 chosen 6 off 7 ");
    EXPECT_EQ(group->nowSelect, 6);
    EXPECT_FALSE(a->select->Active());
    EXPECT_TRUE(b->select->Active());
}

TEST_F(WidgetsTest, ATabCanBeChosenBeforeTheRowStarts) {
    // Not built with Made(), whose frames would already start the row.
    Ref<Node> panel =
        Template::Read("panel: ClipPanel\n    tabs: SelectGroup\n        a: Tab index=0\n        b: Tab index=1\n",
                       "test")
            ->Instantiate(panels->center);
    panel->GetFirstBelow<SelectGroup>()->SetIndex(1);
    EXPECT_TRUE(panel->FindBelow("b")->Get<SelectBtn>()->select->Active());
}

TEST_F(WidgetsTest, ABoxTellsItsNumber) {
    Ref<SelfCheckBox> box = Made("    sound: CheckBox value=3\n")->GetFirstBelow<SelfCheckBox>();
    std::vector<int> heard;
    int refused = 0;
    box->callback = [&](int value) { heard.push_back(value); };
    box->disableCallback = [&] { ++refused; };
    box->Selected(true);
    EXPECT_TRUE(heard.empty());
    Click(box->GetNode());
    EXPECT_FALSE(box->Selected());
    EXPECT_FALSE(box->select->Active());
    Click(box->GetNode());
    EXPECT_TRUE(box->select->Active());
    // The number names the box, not its state: 3 comes for off and for on.
    EXPECT_EQ(heard, (std::vector{3, 3}));
    // Disabling changes the picture but keeps the state: the tap is refused, and Selected() is
    // still true at the end.
    box->Enable(false);
    EXPECT_FALSE(box->select->Active());
    EXPECT_TRUE(box->disable->Active());
    Click(box->GetNode());
    EXPECT_EQ(refused, 1);
    EXPECT_TRUE(box->Selected());
}

TEST_F(WidgetsTest, AHandleFollowsTheFingerAlongItsTrack) {
    Ref<SelfSlideBar> bar = Made(
                                "    bar: Widget size=200x20 pivot=Left at=-100,50 SelfSlideBar\n"
                                "        btn: Widget size=40x40 touch=yes\n")
                                ->GetFirstBelow<SelfSlideBar>();
    int changing = 0, changed = 0;
    bar->OnChanging = [&] { ++changing; };
    bar->OnChanged = [&] { ++changed; };
    // 100 along a track of 200 is one half, and the 30 upwards are dropped. The moves are told
    // repeatedly, the end of the drag once.
    Drag(bar->btn, {100, 30});
    Frames(2);
    EXPECT_NEAR(bar->NowValue(), 0.5f, 0.02f);
    EXPECT_EQ(bar->btn->Position().y, 0);
    EXPECT_GT(changing, 1);
    EXPECT_EQ(changed, 1);
    Drag(bar->btn, {300, 0});
    Frames(2);
    EXPECT_EQ(bar->NowValue(), 1);
    // A drag stops at the end of the track, but a set value above 1 counts as 0.
    bar->NowValue(1.5f);
    EXPECT_EQ(bar->NowValue(), 0);
    EXPECT_EQ(bar->btn->Position().x, 0);
    bar->NowValue(0.25f);
    EXPECT_EQ(bar->btn->Position().x, 50);
    Frames(2);
    EXPECT_EQ(changed, 2);
}

TEST_F(WidgetsTest, BarsShowTheirShare) {
    Ref<SelfProgressBar> bar = Made(
                                   "    bar: SelfProgressBar startSize=20\n        imgBar: Sprite size=10x10\n"
                                   "        imgPre: Sprite size=10x10\n        txtProgress: Label\n")
                                   ->GetFirstBelow<SelfProgressBar>();
    struct {
        int value, most;
        bool percent;
        int room, width;
        const char* text;
    } cases[] = {{150, 100, true, 200, 220, "100/100"},
                 {1, 3, true, 90, 50, "33/100"},
                 {1, 3, false, 90, 50, "1/3"},
                 {5, 0, true, 90, 0, "0/100"}};
    for (auto& expected : cases) {
        // A full bar is startSize plus room, 20 + 200 = 220, and a value above most is capped. A
        // third of 90 gives 20 + 30 = 50. With a most of 0 the width is 0, without even startSize.
        bar->SetValue(expected.value, expected.most, expected.percent, expected.room);
        EXPECT_EQ(bar->imgBar->Width(), expected.width) << expected.text;
        EXPECT_EQ(bar->txtProgress->GetText(), expected.text);
    }
    bar->SetPre(5);
    EXPECT_EQ(bar->imgPre->Width(), 0);

    Ref<RateBar> rate =
        Made("    rate: RateBar\n        bar: Sprite size=10x10\n        txt: Label\n")->GetFirstBelow<RateBar>();
    // A most of 0 is taken as 1. The text changes at once, while the width needs time to reach the
    // full 720.
    rate->UpdateView(5, 0);
    EXPECT_EQ(rate->txt->GetText(), "5/1");
    EXPECT_LT(rate->bar->Width(), 720);
    Seconds(0.4f);
    EXPECT_EQ(rate->bar->Width(), 720);
    rate->UpdateViewNow(1, 4);
    rate->Add(1);
    Seconds(0.4f);
    EXPECT_EQ(rate->bar->Width(), 360);
    // Unlike growth, the fall to 0 shows at once, without any waiting.
    rate->Delete(2);
    EXPECT_EQ(rate->bar->Width(), 0);
    EXPECT_EQ(rate->txt->GetText(), "0/4");
}

TEST_F(WidgetsTest, ALabelCountsDown) {
    Ref<TimeWarch> watch = Made("    time: Label TimeWarch\n")->GetFirstBelow<TimeWarch>();
    int ended = 0;
    struct {
        int64_t seconds;
        const char* text;
    } cases[] = {{59, "00:00:59"},    {3600, "01:00:00"},    {32707, "09:05:07"},
                 {36000, "10:00:00"}, {90061, "1天1:01:01"}, {183845, "2天3:04:05"}};
    for (auto& expected : cases) {
        // Parts of a second are cut off, so the extra 500 ms keep the frame below from costing a
        // second. From a day on, the hours lose their leading zero: 90061 is 86400 + 3661, or one
        // day and 1:01:01.
        watch->SetStartTime(
            Data().GetServerTime() + expected.seconds * 1000 + 500, [&] { ++ended; }, "in ", "!");
        Frames();
        EXPECT_EQ(watch->txt_time->GetText(), "in " + std::string(expected.text) + "!");
    }
    // Setting a new time replaced the one before, so none of them came to its end.
    EXPECT_EQ(ended, 0);
    watch->SetStartTime(Data().GetServerTime() + 900, [&] { ++ended; });
    Frames(5);
    EXPECT_EQ(watch->txt_time->GetText(), "00:00");
    EXPECT_EQ(ended, 1);
}
