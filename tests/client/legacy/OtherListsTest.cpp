/*
 * Exercises three scrolling lists by looking at which entries stand in the window. A script
 * replaces the Create method of the row component, so that each call notes which entry a row node
 * now shows. Seen then combines those notes with the positions of the rows, and Scroll moves the
 * content over several frames so that a list can refit its rows on the way. The last test also
 * covers a clip window that grows with the adaptive width.
 */
#include "client/legacy/AdaptiveScroll.h"
#include "client/legacy/SelfScrollView2.h"
#include "client/legacy/SelfScrollerView.h"
#include "client/legacy/SelfWrapContent.h"
#include "client/ui/controls/AdaptiveUI.h"
#include "engine/draw/Screen.h"
#include "engine/script/Scripts.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TouchArea.h"
#include "tests/client/ui/lists/ListTest.h"

/// The lists that only scripts use: a window 450 high over rows of 100.
class OtherListsTest : public ListTest {
public:
    OtherListsTest() {
        Files::Write(storage + "/app/Item.ui", "Item: SelfScrollerBar Widget size=120x100\n");
        Scripts::Define("noteRow", [this](std::span<Value> arguments) {
            shown[arguments[0].As<SelfScrollerBar>()->GetNode().Get()] = arguments[1].Convert<int>();
            return Value();
        });
        // The hotfix must be in place before a list creates rows, or shown stays empty and Seen
        // reports 0 for them.
        Scripts::Run("hotfix(SelfScrollerBar, 'Create', function(self, data) noteRow(self, data) end)", "rows");
        item = Cast<Template>(Resources::Load("Item"));
    }
    /// The entries whose rows are at least half inside the window, from above.
    std::vector<int> Seen(const Ref<Node>& list) {
        Region window = list->Get<ClipPanel>()->Window();
        std::map<float, int> seen;
        for (const Ref<SelfScrollerBar>& bar : *list->GetBelow<SelfScrollerBar>()) {
            Vector3 place = list->ToLocal(bar->GetNode()->WorldPosition());
            // The centre of a row decides. The extra 1 admits a centre exactly on the edge: 225
            // from the middle of a 450 high window is below 226. Rows already marked for
            // destruction are left out.
            if (!bar->GetNode()->Dying() && std::abs(place.y - window.y) < window.height / 2 + 1)
                seen[-place.y] = shown[bar->GetNode().Get()];
        }
        std::vector<int> entries;
        for (auto& [place, entry] : seen) entries.push_back(entry);
        return entries;
    }
    /// Moves the content up, as a finger does.
    void Scroll(const Ref<Node>& list, float way) {
        // Small steps matter: a way of 500 becomes 25 a frame, a quarter of a row, so no row is
        // jumped over.
        for (int i = 0; i < 20; ++i) {
            list->Get<ScrollView>()->MoveBy({0, way / 20});
            Frames();
        }
    }

    // The entry last given to each row node. A reused node overwrites its former entry.
    std::map<Node*, int> shown;
    Ref<Template> item;
};

TEST_F(OtherListsTest, WrappedRowsFollowTheWindow) {
    Ref<Node> node = Make("list: ClipPanel size=450x450 clipping=yes ScrollView SelfScrollerView");
    Ref<SelfScrollerView> list = node->Get<SelfScrollerView>();
    Ref<List<Value>> entries = NewList();
    for (int i = 0; i < 20; ++i) entries->Add(i);
    list->Init(item, entries, true);
    // That is one bar more than the five rows in the window, though there are 20 entries.
    EXPECT_EQ(list->barCount, 6);
    EXPECT_EQ(list->tsBars->At(0)->Get<SelfScrollerBar>()->boxCollider->Width(), 120) << "a row can be touched";
    EXPECT_EQ(Seen(node), (std::vector<int>{0, 1, 2, 3, 4}));
    Scroll(node, 500);
    EXPECT_EQ(Seen(node), (std::vector<int>{5, 6, 7, 8, 9}));
    list->MoveToIndex(10);
    EXPECT_EQ(Seen(node), (std::vector<int>{10, 11, 12, 13, 14}));
    // An index below zero ends at the first entry.
    list->MoveToIndex(-4);
    EXPECT_EQ(Seen(node).front(), 0);
}

TEST_F(OtherListsTest, RowsAreMadeAheadAndDestroyedBehind) {
    Ref<Node> node =
        Make("list: ClipPanel size=450x450 clipping=yes ScrollView SelfWrapContent\n    container: at=0,175\n");
    Ref<SelfWrapContent> list = node->Get<SelfWrapContent>();
    for (int i = 0; i < 20; ++i) list->SetData("Item", i);
    list->Init();
    EXPECT_EQ(list->container->ChildCount(), 5);
    // An entry without a row yet has an empty cell.
    EXPECT_FALSE(list->cells->At(5));
    Scroll(node, 500);
    EXPECT_EQ(Seen(node), (std::vector<int>{5, 6, 7, 8, 9}));
    EXPECT_LE(list->container->ChildCount(), 7);
    Scroll(node, -300);
    // The content now stands 500 - 300 = 200 up, two rows, so entry 2 is on top again.
    EXPECT_EQ(Seen(node), (std::vector<int>{2, 3, 4, 5, 6}));
    list->Clear();
    Frames();
    EXPECT_EQ(list->container->ChildCount(), 0);
}

TEST_F(OtherListsTest, AStackHasAllRowsAndAWindowGrowsWithTheScreen) {
    Ref<Node> node = Make("list: ClipPanel size=600x300 ScrollView SelfScrollView2 AdaptiveScroll");
    Ref<SelfScrollView2> list = node->Get<SelfScrollView2>();
    for (int i = 0; i < 7; ++i) list->AddChild(item, i);
    list->Init();
    ASSERT_EQ(list->dragObject->ChildCount(), 7);
    EXPECT_EQ(list->dragObject->Child(6)->Position().y, -650);
    Frames();
    EXPECT_EQ(list->panel->BaseClipRegion(), (Region{0, 0, 600, 300}));
    Scripts::Run("hotfix(AdaptiveUI, 'AdaptiveResetUI', function() AdaptiveUI.width = 1080 end)", "width");
    node->Add<AdaptiveUI>();
    node->Get<AdaptiveScroll>()->AdaptiveResetUI();
    // The window scales by 1080 / 720 = 1.5 in both directions, from 600x300 to 900x450.
    EXPECT_EQ(list->panel->BaseClipRegion(), (Region{0, 0, 900, 450}));
    AdaptiveUI::width = AdaptiveUI::ManualWidth;
    Frames();
    // With the screen unchanged, a frame does not work the width out again, so the hotfixed 1080
    // stays away until the resize.
    EXPECT_EQ(AdaptiveUI::width, 720);
    Screen::Resize(720, 1600);
    Frames();
    EXPECT_EQ(AdaptiveUI::width, 1080) << "worked out anew for the new screen";
    // Screen size and width are static state and would otherwise reach into the tests that follow.
    Screen::Resize(720, 1280);
    AdaptiveUI::width = AdaptiveUI::ManualWidth;
}
