/*
 * Covers how items and heroes are chosen as material, from the cells that are tapped or held to
 * the shared choice in uiData. The count in the bag is never lowered by choosing: what is left is
 * worked out from the bag and the units taken, so either side may change without spoiling the
 * other. ChosenItems joins stacks of one item into a single entry but remembers how much came from
 * which stack. The tests send bag reports, take and give back units, and read the cells to see
 * that they agree.
 */
#include "client/hero/HeroDefine.h"
#include "client/hero/materials/ChosenItems.h"
#include "client/hero/materials/ShengJiItemBar.h"
#include "client/hero/materials/ShengJiItemCell.h"
#include "client/hero/materials/ShengJiPackageHero.h"
#include "client/hero/materials/ShengJiPackageHeroBar.h"
#include "client/hero/materials/ShengJiSelectHero.h"
#include "client/hero/materials/ShengJiSelectItem.h"
#include "client/model/DataPool.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/UIDataModel.h"
#include "client/net/Opcodes.h"
#include "tests/client/hero/HeroesTest.h"

class MaterialsTest : public HeroesTest {
public:
    static constexpr int Notes = 4000010;

    /// The server tells how many notes lie in a slot.
    Ref<PackageVo> Stack(int slot, int count) {
        // Stands for a server report on one slot. A later call for the same slot replaces its
        // count, and a count of 0 empties it.
        Receive(Opcodes::RESPONSE_PACKAGE, R"("a":[{"a":)" + std::to_string(slot) + R"(,"b":)" + std::to_string(Notes) +
                                               R"(,"c":)" + std::to_string(count) + "}]");
        return Data().packageModel->GetItemByIndex(slot);
    }
    static void Press(const Ref<Component>& cell, bool down) { Listener::Of(cell->GetNode())->SendPress(down); }
    // Fetched anew on each call, since a test may put another list in its place.
    static RefList<PackageVo> Entries() { return Data().uiData->shengjiSelectItems; }
};

TEST_F(MaterialsTest, HoldingTakesUnitsEverFasterAndGivesThemBack) {
    Ref<PackageVo> stack = Stack(901, 3);
    Ref<ShengJiItemCell> cell = Place<ShengJiItemCell>();
    cell->Create(stack);
    Press(cell, true);
    // Steps fall at 0.2, 0.65 and 1.05 seconds.
    const std::pair<float, const char*> steps[] = {{0.15f, "3"}, {0.1f, "2"},  {0.35f, "2"}, {0.15f, "1"},
                                                   {0.25f, "1"}, {0.15f, "0"}, {1, "0"}};
    for (auto [seconds, left] : steps) {
        Seconds(seconds);
        EXPECT_EQ(cell->txtNum->GetText(), left);
    }
    Press(cell, false);
    EXPECT_TRUE(cell->bgSelect->Active());
    // All three units are chosen, yet the bag's own count has not moved.
    EXPECT_EQ(stack->num, 3);

    Ref<ShengJiSelectItem> slot = Place<ShengJiSelectItem>({0, 200});
    slot->CreateItem(Entries()->First(), false);
    Tap(slot);
    // A tap gives back one unit, and the wait proves that it does not go on repeating after the
    // release.
    Seconds(2);
    EXPECT_EQ(ChosenItems::Left(stack), 1);
    // Holding repeats the giving back until the entry is used up and leaves the list.
    Hold(slot, 2);
    EXPECT_TRUE(Entries()->IsEmpty());
    EXPECT_EQ(ChosenItems::Left(stack), 3);
}

TEST_F(MaterialsTest, TwoStacksOfOneItemKeepTheirOwnCounts) {
    Ref<PackageVo> first = Stack(901, 3), second = Stack(902, 5);
    // Asked for ten, it takes the three there are and returns that number.
    EXPECT_EQ(ChosenItems::Take(first, 10), 3);
    EXPECT_EQ(ChosenItems::Take(second, 2), 2);
    // Both stacks hold the same item, so they share one entry, which carries the slot of the first
    // and the sum 3 + 2.
    ASSERT_EQ(Entries()->Count(), 1);
    Ref<PackageVo> entry = Entries()->First();
    EXPECT_EQ(entry->index, 901);
    EXPECT_EQ(entry->num, 5);

    // A row that comes into view only now.
    Ref<ShengJiItemBar> row = Place<ShengJiItemBar>();
    row->Create(Pack(first, second));
    row->UpdateYiJian({});
    EXPECT_EQ(Shown(row), "0\n3");
    // Units return to the stack taken from last: two refill the second stack to 5, and the third
    // goes to the first, which then shows 1.
    for (int i = 0; i < 3; ++i) ChosenItems::GiveBack(entry);
    row->Updated(entry);
    EXPECT_EQ(Shown(row), "1\n5");
    EXPECT_FALSE(row->cell2->bgSelect->Active());
}

TEST_F(MaterialsTest, ABagReportCannotMakeCountsWrong) {
    Ref<PackageVo> stack = Stack(901, 5);
    ChosenItems::Take(stack, 4);
    // Four stay taken while the report changes the total: 7 - 4 leaves 3. With only 2 in the bag
    // the result is 0 and not -2.
    EXPECT_EQ(ChosenItems::Left(Stack(901, 7)), 3);
    EXPECT_EQ(ChosenItems::Left(Stack(901, 2)), 0);
    // The entry still asks for four, so it is cut down to the two that exist.
    ChosenItems::FitToBag();
    Ref<PackageVo> entry = Entries()->First();
    EXPECT_EQ(entry->num, 2);

    // The old entry now belongs to no choice. Giving back from it must fail and must not add units
    // to the stack.
    Data().uiData->shengjiSelectItems = NewList();
    EXPECT_FALSE(ChosenItems::GiveBack(entry));
    EXPECT_EQ(ChosenItems::Left(stack), 2);

    ChosenItems::Take(stack, 1);
    Stack(901, 0);
    // The slot was reported empty, so the entry disappears instead of staying with a count of 0.
    ChosenItems::FitToBag();
    EXPECT_TRUE(Entries()->IsEmpty());
}

TEST_F(MaterialsTest, HeroesAreChosenUpToTheLimitAndDroppedByTheirSlot) {
    Ref<HeroVo> first = Own(A), second = Own(B), seated = Own(C);
    Ref<HeroTuJianVo> hall = New<HeroTuJianVo>();
    hall->heroIndex1 = seated->index;
    Data().heroTuJianGuanModel->cells->Add(hall);
    Data().uiData->shengjiSelectMaxNum = 2;
    RefList<HeroVo> chosen = Data().uiData->shengjiSelectHeros;
    Ref<ShengJiPackageHeroBar> row = Place<ShengJiPackageHeroBar>();
    row->Create(Pack(first, second, seated));

    Tap(row->cell3);
    EXPECT_EQ(Tips(), Tr("diqipi0036"));
    // Cell 4 holds nobody, and the two taps on cell 1 choose and release the same hero, so nothing
    // remains chosen.
    for (const auto& cell : {row->cell4, row->cell1, row->cell1}) Tap(cell);
    EXPECT_TRUE(chosen->IsEmpty());
    // The second hero reaches the limit of 2. One more tap on his cell then brings the tip about
    // the limit and does not release him.
    for (const auto& cell : {row->cell1, row->cell2, row->cell2}) Tap(cell);
    EXPECT_EQ(Tips(), Tr("diqipi0037"));
    EXPECT_TRUE(row->cell2->bgSelect->Active());

    Ref<ShengJiSelectHero> slot = Place<ShengJiSelectHero>({0, 200});
    slot->Create(second, false);
    // The slot is the way to drop a hero at the limit, and the row's mark has to follow without
    // being created again.
    Tap(slot);
    EXPECT_FALSE(row->cell2->bgSelect->Active());
    EXPECT_EQ(chosen->Count(), 1);
}

TEST_F(MaterialsTest, ASlotShowsOnlyWhatCountsForItsHero) {
    Ref<HeroVo> mainRole = Data().heroModel->GetMainRole();
    mainRole->level = 1;
    struct {
        Ref<HeroVo> hero;
        const char* shown;
        bool letters;
    } cases[] = {{Own(HeroDefine::Material), "", false}, {Own(A), "Lv.1\n+0", true}, {mainRole, "Lv.1", false}};
    // One slot serves all the cases, so each also shows that the texts and letters of the hero
    // before are cleared.
    Ref<ShengJiSelectHero> slot = Place<ShengJiSelectHero>();
    for (const auto& c : cases) {
        slot->Create(c.hero, false);
        EXPECT_EQ(Shown(slot), c.shown);
        EXPECT_EQ(slot->colorImage->Live(), c.letters) << c.shown;
    }
    // The slot still shows the main character, who has no stars here.
    EXPECT_FALSE(slot->xxs->First()->Active());
}
