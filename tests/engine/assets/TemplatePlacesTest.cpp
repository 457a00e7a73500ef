/*
 * Checks where template nodes end up when their text gives a size, a side to count from or
 * margins. Make turns the text into nodes; Covered then looks one up by name and gives its area in
 * world units. The expected numbers follow from the parent's size, with the root's middle as
 * origin.
 */
#include "engine/assets/Template.h"
#include "engine/assets/TemplateText.h"
#include "engine/draw/Screen.h"
#include "tests/GameTest.h"

class TemplatePlacesTest : public GameTest {
public:
    Ref<Node> Make(const std::string& text) { return Template::Read(text, "Test.ui")->Instantiate(nullptr); }
    // Adds the node's position to the area its widget covers around it, so a changed pivot leaves
    // the result alone. The x and y are the middle of the area, not a corner.
    static Region Covered(const Ref<Node>& root, const std::string& name) {
        Ref<Node> node = root->FindBelow(name);
        Region covers = node->Get<Widget>()->Covers();
        Vector2 at = node->WorldPosition().Flat();
        return {covers.x + at.x, covers.y + at.y, covers.width, covers.height};
    }
};

TEST_F(TemplatePlacesTest, ChildrenKeepToSidesAndFillWhatIsLeft) {
    Ref<Node> root = Make(
        "card: Widget size=400x200\n"
        "    corner: Widget size=10x10 from=topRight at=-5,-5\n"
        "    foot: Widget size=10x10 from=bottom\n"
        "    all: Widget margin=10,20,30,40\n"
        "        within: Widget margin=5 pivot=Left\n");
    // The top right of a 400x200 card is (200, 100); the offset -5,-5 makes it 195, 95.
    EXPECT_EQ(Covered(root, "corner"), (Region{195, 95, 10, 10}));
    EXPECT_EQ(Covered(root, "foot"), (Region{0, -100, 10, 10}));
    // Margins go left, top, right, bottom: width 400-10-30 = 360, height 200-20-40 = 140, middle
    // (10-30)/2 = -10 and (40-20)/2 = 10.
    EXPECT_EQ(Covered(root, "all"), (Region{-10, 10, 360, 140}));
    EXPECT_EQ(Covered(root, "within"), (Region{-10, 10, 350, 130}));
}

TEST_F(TemplatePlacesTest, APanelReachesToTheEndsOfALongScreen) {
    Screen::OpenHidden(1080, 2340);
    Ref<Node> root = Make(
        "panel: ClipPanel clipping=no\n"
        "    ground: Widget margin=0\n"
        "    foot: Widget size=10x10 from=bottom at=0,5\n");
    EXPECT_EQ(Covered(root, "ground"), (Region{0, 0, 720, 1560}));
    // The panel's lower edge is at -1560/2 = -780, and at=0,5 lifts the node to -775.
    EXPECT_EQ(Covered(root, "foot"), (Region{0, -775, 10, 10}));
}

TEST_F(TemplatePlacesTest, TellsWhatIsNoPlace) {
    EXPECT_THROW(Make("card: Widget from=above\n"), TemplateError);
    EXPECT_THROW(Make("card: Widget margin=much\n"), TemplateError);
}
