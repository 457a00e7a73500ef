/*
 * Moves content by finger, fling and spring, and if asked to, brings it back to its window. Press,
 * BeginDrag, Drag and Release build on each other through `pressed_` and `dragging_`, and a call
 * out of turn is ignored. Drag gathers `momentum`, which OnLateFrame uses up after the release.
 * Content left outside the bounds is handed to SpringPanel, and `unsettled_` stays set until
 * everything rests and `onStopped` is called.
 */
#include "engine/ui/ScrollView.h"

#include "engine/base/Guard.h"
#include "engine/scene/Clock.h"
#include "engine/ui/SpringPanel.h"
#include "engine/ui/Widget.h"

#include <algorithm>

namespace {
/// Beyond the bounds the content follows this share of the finger's way.
constexpr float stretch = 0.5f;
/// There a fling loses its speed by a factor of e in 1 / `edgeBrake` seconds.
constexpr float edgeBrake = 25;
constexpr float springStrength = 10;
/// Slower content stands, in units a second.
constexpr float slowest = 15;
/// How many seconds of the finger's way count for the speed of a fling.
constexpr float speedMemory = 0.04f;

struct Box {
    // Starts inside out, so the first point sets all four sides, and a box with left beyond right
    // has received nothing.
    float left = 1e9f, bottom = 1e9f, right = -1e9f, top = -1e9f;

    void Add(const Region& region, const Transform& place) {
        for (int corner = 0; corner < 4; ++corner) {
            Vector3 point = place.Apply({region.x + (corner & 1 ? 0.5f : -0.5f) * region.width,
                                         region.y + (corner & 2 ? 0.5f : -0.5f) * region.height});
            left = std::min(left, point.x), right = std::max(right, point.x);
            bottom = std::min(bottom, point.y), top = std::max(top, point.y);
        }
    }
};

// Adds the widgets of all nodes below `node`, but not its own. `place` leads from the node's space
// to that of the box. A clipping panel counts as its window and is not entered, because content
// hidden by it must not enlarge the bounds.
void AddContent(const Node& node, const Transform& place, Box& box) {
    for (int i = 0, count = node.ChildCount(); i < count; ++i) {
        Ref<Node> child = node.Child(i);
        if (!child || !child->ActiveInTree() || child->Dying()) continue;
        Transform childPlace = place * child->To(&node);
        if (Ref<ClipPanel> panel = child->OwnSurface() ? child->Get<ClipPanel>() : nullptr;
            panel && panel->Clipping()) {
            box.Add(panel->Window(), childPlace);
            continue;
        }
        for (const Ref<Component>& component : child->Components())
            if (Ref<Widget> widget = Cast<Widget>(component); widget && widget->Live()) {
                Vector2 middle = widget->Middle();
                box.Add({middle.x, middle.y, static_cast<float>(widget->Width()), static_cast<float>(widget->Height())},
                        childPlace);
            }
        AddContent(*child, childPlace, box);
    }
}

/// How far something runs in a time while it loses speed.
float Run(float& speed, float brake, float seconds) {
    if (brake <= 0) return speed * seconds;
    float left = speed * std::exp(-brake * seconds);
    return std::exchange(speed, left) / brake - left / brake;
}

/// The same for content that has `room` left in the direction of its speed; behind it the brake is harder.
float Fling(float& speed, float brake, float room, float seconds) {
    float untilEdge = 0;
    if (room > 0) {
        // The share of its speed that the content still has at the edge. With speed 1000, brake 2
        // and room 100 it is 0.8, reached after -log(0.8) / 2 = 0.11 seconds. At zero or less the
        // content stops before the edge, and the whole time passes under the inner brake.
        float share = 1 - brake * room / std::abs(speed);
        if (brake <= 0) untilEdge = room / std::abs(speed);
        else untilEdge = share > 0 ? -std::log(share) / brake : seconds;
    }
    float inside = std::min(untilEdge, seconds);
    float way = Run(speed, brake, inside);
    return way + Run(speed, std::max(brake, edgeBrake), seconds - inside);
}
}

Ref<ClipPanel> ScrollView::Panel() const { return OwnNode()->Get<ClipPanel>(); }

Region ScrollView::Bounds() const {
    Ref<ClipPanel> panel = Panel();
    // Walking the tree is saved as long as the panel reports the same count of changes.
    if (panel && panel->Live() && boundsOf_ == panel->Changes()) return bounds_;
    Box box;
    AddContent(*OwnNode(), {}, box);
    bounds_ = {};
    if (box.left <= box.right)
        bounds_ = {(box.left + box.right) / 2, (box.bottom + box.top) / 2, box.right - box.left, box.top - box.bottom};
    boundsOf_ = panel ? panel->Changes() : 0;
    return bounds_;
}

/// Content that is larger than the window may move until it ends there; smaller content until it leaves it.
ScrollView::Range ScrollView::RangeAlong(bool vertical) const {
    Region content = Bounds(), window = Panel()->Window();
    if (content.width <= 0 && content.height <= 0) return {0, 0};
    float apart = vertical ? window.y - content.y : window.x - content.x;
    float longer = std::abs(vertical ? content.height - window.height : content.width - window.width) / 2;
    // How far the content may move to either side. A window from -50 to 50 over content from -50
    // to 150 gives -100 to 0: it can go left until the right edges meet, but not right.
    return {apart - longer, apart + longer};
}

bool ScrollView::Moves(bool vertical) const {
    if (!Live() || !Panel() || movement == (vertical ? Movement::Horizontal : Movement::Vertical)) return false;
    if (!disableDragIfFits) return true;
    Region content = Bounds(), window = Panel()->Window();
    if (content.width <= 0 && content.height <= 0) return false;
    constexpr float rounding = 0.5f;
    float apart = std::abs(vertical ? window.y - content.y : window.x - content.x);
    float spare = (vertical ? window.height - content.height : window.width - content.width) / 2;
    // Larger content makes `spare` negative and always moves. Content of 80 in a window of 100 has
    // 10 to spare on each side and moves only when it is more than 10.5 off the centre.
    return apart > spare + rounding;
}

// ---- moves

void ScrollView::MoveBy(const Vector2& distance) {
    if (distance != Vector2()) SpringPanel::Shift(GetNode(), distance);
}

void ScrollView::ResetPosition() {
    // A spring still running would pull the content away from its new place.
    SpringPanel::Stop(GetNode());
    momentum = {};
    Region content = Bounds(), window = Panel()->Window();
    if (content.width <= 0 && content.height <= 0) return;
    // Brings the upper left corners together.
    Vector2 way{window.x - window.width / 2 - (content.x - content.width / 2),
                window.y + window.height / 2 - (content.y + content.height / 2)};
    if (movement == Movement::Vertical) way.x = 0;
    if (movement == Movement::Horizontal) way.y = 0;
    MoveBy(way);
}

/// The shortest way into the bounds.
Vector2 ScrollView::DeltaIntoBounds() const {
    Range x{0, 0}, y{0, 0};
    if (movement != Movement::Vertical) x = RangeAlong(false);
    if (movement != Movement::Horizontal) y = RangeAlong(true);
    // Zero if standing still is allowed, else the nearer end of the range.
    Vector2 way{std::clamp(0.0f, x.least, x.most), std::clamp(0.0f, y.least, y.most)};
    constexpr float rounding = 0.5f;
    return way.Length() < rounding ? Vector2() : way;
}

bool ScrollView::RestrictWithinBounds(bool instant) {
    Vector2 way = DeltaIntoBounds();
    if (way == Vector2()) return false;
    if (instant) MoveBy(way);
    else SpringPanel::Begin(GetNode(), OwnNode()->Position() + way, springStrength);
    return true;
}

// ---- the finger

void ScrollView::Press() {
    if (!Live() || pressed_) return;
    pressed_ = true;
    // The finger holds what was under way.
    if (SpringPanel::Stop(GetNode()) || momentum != Vector2()) unsettled_ = true;
    momentum = {};
}

void ScrollView::BeginDrag() {
    if (!pressed_) return;
    // Decided once for the whole drag, even if the content changes its size meanwhile.
    free_ = {Moves(false) ? 1.0f : 0.0f, Moves(true) ? 1.0f : 0.0f};
    dragging_ = unsettled_ = true;
    Guarded([this] { onDragStarted(); }, [this] { return "scrolling of \"" + GetNode()->Name() + "\""; });
}

void ScrollView::Drag(Vector2 step) {
    if (!dragging_) return;
    auto follow = [this](float way, bool vertical) {
        if (way == 0 || !restrictWithinPanel) return way;
        // What the finger would have moved without a bound, and what is seen of it.
        Range room = RangeAlong(vertical);
        // How far the content is outside already. With a range of -100 to -20 that is 20, for
        // which the finger went 40. A further step of 10 puts `finger` at 30 and yields -20 + 50 *
        // 0.5 = 5. A step of -50 yields -30: 20 back to the edge for 40 of the finger's way, then
        // 10 one to one.
        float beyond = 0 - std::clamp(0.0f, room.least, room.most);
        float finger = way + beyond / stretch - beyond;
        float within = std::clamp(finger, room.least, room.most);
        return within + (finger - within) * stretch;
    };
    Vector2 way{follow(step.x * free_.x, false), follow(step.y * free_.y, true)};
    if (Clock::Delta() > 0) {
        // Longer frames weigh more, so the speed hardly depends on the frame rate. At 60 frames a
        // second the newest step counts for about a third.
        float share = 1 - std::exp(-Clock::Delta() / speedMemory);
        momentum = momentum * (1 - share) + way * (share / Clock::Delta());
    }
    MoveBy(way);
}

void ScrollView::Release() {
    if (!pressed_) return;
    pressed_ = false;
    bool dragged = std::exchange(dragging_, false);
    if (momentum.Length() < slowest) momentum = {};
    // The spring takes over from the fling; with the momentum kept, both would move the content.
    if (unsettled_ && restrictWithinPanel && RestrictWithinBounds()) momentum = {};
    if (dragged)
        Guarded([this] { onDragFinished(); }, [this] { return "end of scrolling \"" + GetNode()->Name() + "\""; });
}

void ScrollView::OnEnable() {
    // It was hidden or switched off under the finger.
    if (unsettled_ && restrictWithinPanel && RestrictWithinBounds()) momentum = {};
}

void ScrollView::OnDisable() {
    if (!pressed_) return;
    pressed_ = false;
    momentum = {};
    if (std::exchange(dragging_, false))
        Guarded([this] { onDragFinished(); }, [this] { return "end of scrolling \"" + GetNode()->Name() + "\""; });
}

void ScrollView::OnLateFrame() {
    if (pressed_ || (!unsettled_ && momentum == Vector2())) return;
    if (momentum != Vector2()) {
        // `damping` is the share of speed lost in a second: 0.9 leaves a tenth. The upper limit
        // avoids the logarithm of zero.
        float brake = -std::log(1 - std::clamp(damping, 0.0f, 0.9999f));
        auto run = [&](float& speed, bool vertical) {
            if (speed == 0) return 0.0f;
            if (!restrictWithinPanel) return Run(speed, brake, Clock::Delta());
            Range room = RangeAlong(vertical);
            return Fling(speed, brake, speed > 0 ? room.most : -room.least, Clock::Delta());
        };
        Vector2 way{run(momentum.x, false), run(momentum.y, true)};
        if (momentum.Length() < slowest) momentum = {};
        MoveBy(way);
        if (momentum != Vector2()) return;
        if (restrictWithinPanel) RestrictWithinBounds();
    }
    // A spring has to finish first; until then this is asked again in each frame.
    if (SpringPanel::Moves(GetNode())) return;
    unsettled_ = false;
    Guarded([this] { onStopped(); }, [this] { return "rest of \"" + GetNode()->Name() + "\""; });
}
