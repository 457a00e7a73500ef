/*
 * Checks how UITool lays widgets out in a row or column inside a container, and how WidgetAlign
 * renews that layout as its widgets change. The fixture holds one container with three children of
 * sizes 40, 50 and 60 and different pivots. Edges() takes the pivots out of their positions, so
 * the expected numbers follow from sizes, gaps and the container alone.
 */
#include "client/ui/UITool.h"
#include "client/ui/controls/WidgetAlign.h"
#include "tests/client/ClientTest.h"

class LayoutTest : public ClientTest {
public:
    static Ref<Widget> Make(const Ref<Node>& parent, int width, int height, Pivot pivot = Pivot::Center) {
        Ref<Widget> made = Node::Make("widget", parent)->Add<Widget>();
        made->Size(width, height);
        made->SetPivot(pivot);
        return made;
    }
    /// The edges on that side of all widgets, wherever their pivots are.
    std::vector<float> Edges(bool horizontal, float side) {
        std::vector<float> edges;
        for (const Ref<Widget>& widget : *widgets) {
            // Without the pivot's offset the position is the widget's middle; side then picks a
            // line of it: -0.5 left or bottom, 0 the middle, 0.5 right or top.
            Vector3 middle = widget->GetNode()->Position() - UITool::GetCenterWidgetOffset(widget);
            edges.push_back(horizontal ? middle.x + side * widget->Width() : middle.y + side * widget->Height());
        }
        return edges;
    }

    // Must stay declared before widgets, whose initializer creates children under this node.
    Ref<Widget> container = Make(nullptr, 500, 300);
    RefList<Widget> widgets = New<List<Ref<Widget>>>(std::initializer_list<Ref<Widget>>{
        Make(container->GetNode(), 40, 40, Pivot::TopLeft), Make(container->GetNode(), 50, 50, Pivot::Right),
        Make(container->GetNode(), 60, 60, Pivot::Bottom)});
};

TEST_F(LayoutTest, RowsAndColumnsKeepTheirMiddle) {
    // Sizes and gaps make 40 + 10 + 50 + 10 + 60 = 170, so the row starts at -85 and the first
    // middle is -85 + 20 = -65. The column counts down from 85 instead.
    UITool::SetWidgetCenter(container, widgets, true, 10);
    EXPECT_EQ(container->Width(), 170);
    EXPECT_EQ(Edges(true, 0), (std::vector<float>{-65, -10, 55}));
    UITool::SetWidgetCenter(container, widgets, false, 10);
    EXPECT_EQ(container->Height(), 170);
    EXPECT_EQ(Edges(false, 0), (std::vector<float>{65, 10, -55}));
}

TEST_F(LayoutTest, RowsBeginAtAnEdgeOfTheirContainer) {
    struct {
        float (*layout)(Ref<Widget>, UITool::Widgets, float);
        bool horizontal;
        float side;  // of the widgets, where the row begins
        Pivot pivot;
        std::vector<float> edges;
        int width, height;
    } cases[] = {
        {UITool::SetWidgetLeft, true, -0.5f, Pivot::Left, {0, 50, 110}, 500, 300},
        {UITool::SetWidgetLeft, true, -0.5f, Pivot::Center, {-250, -200, -140}, 500, 300},
        {UITool::SetWidgetRight, true, 0.5f, Pivot::TopRight, {0, -50, -110}, 180, 300},
        {UITool::SetWidgetRight, true, 0.5f, Pivot::Left, {500, 450, 390}, 180, 300},
        {UITool::SetWidgetTop, false, 0.5f, Pivot::Top, {0, -50, -110}, 500, 180},
        {UITool::SetWidgetTop, false, 0.5f, Pivot::Center, {150, 100, 40}, 500, 180},
        {UITool::SetWidgetBottom, false, -0.5f, Pivot::BottomLeft, {0, 50, 110}, 500, 180},
        {UITool::SetWidgetBottom, false, -0.5f, Pivot::Top, {-300, -250, -190}, 500, 180},
    };
    // SetWidgetLeft keeps the container's size, the other three shrink it along the row to 180.
    // The edges still come from the size before: with its pivot at Left, a row from the right
    // begins at 500. Hence the reset in every case.
    for (auto& expected : cases) {
        container->Size(500, 300);
        container->SetPivot(expected.pivot);
        // A gap follows the last widget too: 150 + 3 * 10.
        EXPECT_EQ(expected.layout(container, widgets, 10), 180);
        EXPECT_EQ(Edges(expected.horizontal, expected.side), expected.edges);
        EXPECT_EQ(container->Width(), expected.width);
        EXPECT_EQ(container->Height(), expected.height);
        EXPECT_EQ(expected.layout(container, New<List<Ref<Widget>>>(), 10), 0);
        EXPECT_EQ(container->Height(), expected.height);
    }
}

TEST_F(LayoutTest, ARowFollowsWhatItHolds) {
    Ref<WidgetAlign> row = container->GetNode()->Add<WidgetAlign>();
    row->items = widgets;
    row->space = 10;
    Frames();
    EXPECT_EQ(container->Width(), 500);  // no kind, no layout
    row->alignType = AlignType::Center;
    Frames();
    EXPECT_EQ(container->Width(), 170);
    // The row grows to 270 and now starts at -135, so the first middle stays at -135 + 70 = -65
    // while the others move.
    widgets->At(0)->Width(140);
    Frames();
    EXPECT_EQ(container->Width(), 270);
    EXPECT_EQ(Edges(true, 0), (std::vector<float>{-65, 40, 105}));
}
