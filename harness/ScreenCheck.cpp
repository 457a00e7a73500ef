/*
 * Finds layout mistakes in the scene on screen and logs them. `Run` walks the active listeners,
 * sprites and labels below the scene root; texts and their frames are turned into boxes in world
 * units, so that nodes of different scale can be compared. A text that seems out of place is held
 * back, measured again a frame later and reported if it stood still. Reports pass through `Tell`,
 * whose set of past messages lasts as long as the object.
 */
#include "harness/ScreenCheck.h"

#include "engine/Engine.h"
#include "engine/draw/Screen.h"
#include "engine/prelude.h"
#include "engine/scene/Frame.h"
#include "engine/ui/TouchArea.h"
#include "harness/NodeSearch.h"

namespace {
/// A rectangle in the world.
struct Box {
    float left, bottom, right, top;

    // Sorting the two corners keeps left below right even when a negative scale mirrors the node.
    Box(const Ref<Node>& node, const Region& region) {
        Vector3 a = node->ToWorld({region.x - region.width / 2, region.y - region.height / 2});
        Vector3 b = node->ToWorld({region.x + region.width / 2, region.y + region.height / 2});
        std::tie(left, right) = std::minmax(a.x, b.x);
        std::tie(bottom, top) = std::minmax(a.y, b.y);
    }
    Vector3 Middle() const { return {(left + right) / 2, (bottom + top) / 2}; }
    bool Holds(const Vector3& point) const {
        return point.x >= left && point.x <= right && point.y >= bottom && point.y <= top;
    }
    // Positive when this box sticks out, by its worse side; negative when it lies inside. From -60
    // to 50 in a frame from -50 to 50 gives 10.
    float SidewaysBeyond(const Box& frame) const { return std::max(frame.left - left, right - frame.right); }
    float UprightBeyond(const Box& frame) const { return std::max(frame.bottom - bottom, top - frame.top); }
};

/// Letters have some air around them.
constexpr float Tolerance = 4;

// The pivot counts in rows of three from the top left; an explicit alignment overrides its column.
// Letters 40 wide in an area 100 wide around 0 have their middle at -30, 0 or 30 in columns 0, 1
// and 2.
Box LettersOf(const Ref<Label>& label) {
    Region area = label->Covers();
    Vector2 size = label->PrintedSize();
    int column = static_cast<int>(label->GetPivot()) % 3, row = static_cast<int>(label->GetPivot()) / 3;
    if (label->GetAlign() != Label::Align::Automatic) column = static_cast<int>(label->GetAlign()) - 1;
    return {label->GetNode(),
            {area.x + (area.width - size.x) * static_cast<float>(column - 1) / 2,
             area.y - (area.height - size.y) * static_cast<float>(row - 1) / 2, size.x, size.y}};
}

// A text of n lines has n - 1 gaps, so one gap is added before dividing: two lines, 44 high with a
// gap of 4, give 48 / 2 - 4 = 20 a line. With a `LineHeight` of 25 at size 30 the result is 24.
int DrawnFontSize(const Ref<Label>& label) {
    Ref<Font> font = label->GetFont() ? label->GetFont() : Font::System(label->FontSize());
    float gap = label->Spacing().y,
          line = (label->PrintedSize().y + gap) / static_cast<float>(label->LineCount()) - gap;
    return static_cast<int>(std::lround(line / font->LineHeight() * static_cast<float>(label->FontSize())));
}

/// What is wrong with the place of a text; empty when nothing is. Its frame is the nearest sprite above it in the tree
/// that lies under its middle. What a clipping panel cuts is meant to be cut.
std::string Misplaced(const Ref<Label>& label, float notch) {
    // The boxes have upright sides, so they cannot judge a turned text.
    if (label->GetNode()->WorldRotation() != 0) return "";
    Box letters = LettersOf(label);
    // A frame that fits does not end the walk: sliced sprites further up are tested too, and a
    // clipping panel further up still ends the whole check, that of the screen included.
    for (Ref<Node> above = label->GetNode()->Parent(); above; above = above->Parent()) {
        if (Ref<ClipPanel> panel = above->Get<ClipPanel>(); panel && panel->Clipping()) return "";
        Ref<Sprite> sprite = above->Get<Sprite>();
        if (!sprite || !sprite->Live() || sprite->GetKind() != Sprite::Kind::Sliced) continue;
        Box frame(above, sprite->Covers());
        if (!frame.Holds(letters.Middle())) continue;
        // Height counts from two lines on; a single line may be taller than its frame.
        float beyond =
            std::max(letters.SidewaysBeyond(frame), label->LineCount() > 1 ? letters.UprightBeyond(frame) : 0);
        if (beyond > Tolerance) return "leaves its frame " + above->Name();
    }
    Box screen(Frame::SceneRoot(), {0, 0, Screen::DesignWidth, Screen::ActiveHeight()});
    bool leaves = std::max(letters.SidewaysBeyond(screen), letters.UprightBeyond(screen)) > Tolerance;
    bool partlyOn = letters.right > screen.left && letters.left < screen.right && letters.top > screen.bottom &&
                    letters.bottom < screen.top;
    // A text wholly off the screen leaves it too, so this has to come before that verdict.
    if (!partlyOn) return "";
    if (leaves) return "leaves the screen";
    // With the screen's top at 500 and a notch of 40, letters that reach above 464 count.
    return letters.top - Tolerance > screen.top - notch ? "lies under the notch" : "";
}

std::string Describe(const Ref<Label>& label) {
    return NodeSearch::PathOf(label->GetNode()) + ": the text \"" +
           Text::Replace(Text::Sub(label->PrintedText(), 0, 40), "\n", " ") + "\" ";
}
}

void ScreenCheck::Tell(const std::string& mistake) {
    if (told_.insert(mistake).second) Log::Warning(mistake);
}

void ScreenCheck::Run() {
    Ref<Node> root = Frame::SceneRoot();
    for (const Ref<Listener>& listener : *root->GetBelow<Listener>(Node::Include::Active))
        if (listener->onClick && !listener->GetNode()->Get<TouchArea>())
            Tell(NodeSearch::PathOf(listener->GetNode()) + ": has a click handler, but takes no touches");

    for (const Ref<Sprite>& sprite : *root->GetBelow<Sprite>(Node::Include::Active)) {
        const std::string& name = sprite->SpriteName();
        if (sprite->Live() && !name.empty() && !(sprite->GetAtlas() && sprite->GetAtlas()->Find(name)))
            Tell(NodeSearch::PathOf(sprite->GetNode()) + ": there is no sprite " + name + " in " +
                 (sprite->GetAtlas() ? sprite->GetAtlas()->name : "no atlas"));
    }

    std::vector<std::pair<Ref<Label>, Vector3>> suspects;
    for (const Ref<Label>& label : *root->GetBelow<Label>(Node::Include::Active)) {
        if (!label->Live() || label->GetText().empty() || !NodeSearch::Visible(label->GetNode())) continue;
        // Spares texts that are small by their own setting: size 12 drawn at 12 passes, size 20
        // drawn at 12 is told.
        if (int size = DrawnFontSize(label); size < SmallestFontSize && size < label->FontSize())
            Tell(Describe(label) + "shrinks to size " + std::to_string(size));
        if (!Misplaced(label, notch).empty()) suspects.push_back({label, label->GetNode()->WorldPosition()});
    }
    if (!suspects.empty()) Engine::RunFrames(1);
    // The frame may have removed or hidden a label, hence the new tests. Positions must be equal
    // to the last digit, so a text that still slides is dropped until a later run.
    for (const auto& [label, before] : suspects)
        if (label && label->Live() && label->GetNode()->WorldPosition() == before)
            if (std::string wrong = Misplaced(label, notch); !wrong.empty()) Tell(Describe(label) + wrong);
}
