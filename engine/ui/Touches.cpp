#include "engine/ui/Touches.h"

#include "engine/draw/Screen.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Input.h"
#include "engine/ui/DragItem.h"
#include "engine/ui/Handlers.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Listener.h"
#include "engine/ui/Pose.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TouchArea.h"

/// One finger from going down to going up.
struct Touches::Touch {
    bool down = false;
    bool onNode = false;   // where it went down there was one; by now it may be gone
    bool strayed = false;  // no click will come of it
    Ref<Node> node;
    Ref<DragItem> item;      // was pressed and has to be let go
    Ref<Listener> listener;  // the same
    Vector3 start;
    Vector3 followed;  // what follows the finger was brought to here

    bool offered = false;  // the node was asked whether it takes the drag
    bool taken = false;    // it does
    bool told = false;     // the listener heard of the drag
    Vector3 origin;        // where the item was when its drag began
    Ref<ScrollView> scrolled;
    std::vector<Ref<ScrollView>> views;  // above the node, the nearest first

    /// A drag that is broken off must not count as dropped where the finger happens to be.
    void PutBack() {
        if (item && taken) item->GetNode()->Position(origin);
    }
};
Touches::Touch Touches::now_;

namespace {
/// How far a finger moves, in units, until it drags. Little for what is there to be dragged, more for lists,
/// whose rows want their clicks from unsteady fingers too.
constexpr float itemDistance = 5;
constexpr float viewDistance = 15;
/// Where nothing can be dragged a finger may stray that far and still click.
constexpr float clickDistance = 40;

Vector2 lastPixel;

template <class F>
void Run(const Ref<DragItem>& item, const char* what, F&& call) {
    Guarded(call, [&] {
        return std::string(what) + " \"" + (item && item->GetNode() ? item->GetNode()->Name() : "") + "\"";
    });
}

/// A button answers the finger at once, by its looks. Something as large as a page's ground is no button.
void Answer(const Ref<Node>& pressed) {
    static Weak<Node> answering;
    Ref<Node> before = answering.Lock();
    if (before == pressed) return;
    answering = pressed;
    if (before) Pose::Give(before, {});
    if (!pressed || !(pressed->Get<Listener>() || pressed->Get<DragItem>())) return;
    Ref<TouchArea> area = pressed->Get<TouchArea>();
    float longer = std::max(area->Width(), area->Height());
    constexpr float most = 12;  // units that it may lose, or a list's row would jump
    if (area->Width() * area->Height() < Screen::DesignWidth * Screen::DesignHeight / 4.0f)
        Pose::Give(pressed, {1 - std::min(0.05f, most / longer), 0.85f});
}

/// World-space delta in the space of the node's parent.
Vector2 LocalDelta(const Node& node, const Vector3& from, const Vector3& to) {
    Ref<Node> parent = node.Parent();
    return parent ? (parent->ToLocal(to) - parent->ToLocal(from)).Flat() : (to - from).Flat();
}
}

void Touches::Start() { Frame::Join(Frame::Stage::Input, Step); }

Ref<Node> Touches::Pressed() { return now_.node; }
Vector2 Touches::LastPixel() { return lastPixel; }
Vector3 Touches::LastWorld() { return Screen::ToWorld(lastPixel); }

void Touches::Step() {
    if (Input::PointerLost()) Cancel();
    if (Input::PointerPressed()) {
        Cancel();
        Press();
    } else if (now_.down) {
        Move(Input::PointerReleased());
    }
    if (now_.down && Input::PointerReleased()) {
        Ref<TouchArea> area = ClipPanel::HitTest(LastWorld());
        End(area ? area->GetNode() : nullptr);
    }
    Answer(now_.strayed || now_.taken ? nullptr : now_.node);
}

void Touches::Press() {
    lastPixel = Input::Pointer();
    now_.down = true;
    now_.start = now_.followed = LastWorld();
    Ref<TouchArea> area = ClipPanel::HitTest(now_.start);
    if (!area) return;

    Ref<Node> node = area->GetNode();
    now_.onNode = true;
    now_.node = node;
    for (Ref<Node> above = node; above; above = above->Parent())
        if (Ref<ScrollView> view = above->Get<ScrollView>(); view && view->Live()) {
            now_.views.push_back(view);
            view->Press();
        }
    if (Ref<DragItem> item = node->Get<DragItem>(); item && item->Live()) {
        now_.item = item;
        Run(item, "press on", [&] { item->OnPress(true); });
    }
    // The item may have ended the touch.
    if (Ref<Listener> listener = node->Get<Listener>(); listener && now_.node == node) {
        now_.listener = listener;
        listener->SendPress(true);
    }
}

void Touches::Move(bool last) {
    lastPixel = Input::Pointer();
    Vector3 world = LastWorld();
    Vector2 delta = (world - now_.start).Flat();
    if (!now_.offered && delta.Length() >= itemDistance) OfferToNode();
    // An unsteady finger that moved an item a little still taps it.
    if (delta.Length() > (now_.taken ? viewDistance : clickDistance)) now_.strayed = true;
    bool begins = !now_.taken && !now_.scrolled && delta.Length() >= viewDistance && OfferToView(delta);
    // A finger that goes up where it was last seen did not rest there.
    if (last ? world != now_.followed : !begins) Follow(world);
}

void Touches::OfferToNode() {
    now_.offered = true;
    if (Ref<DragItem> item = now_.item) {
        item->dragging_ = true;
        item->follows_ = false;
        Run(item, "drag start of", [&] { item->OnDragStart(); });
        if (now_.item && now_.item == item) {
            now_.taken = item->takesDrags;
            now_.origin = item->GetNode()->Position();
        }
    } else if (Ref<Listener> listener = now_.listener; listener && listener->onDrag) {
        now_.taken = now_.told = now_.strayed = true;
        listener->SendDragStart();
    }
}

/// True when a view begins to scroll.
bool Touches::OfferToView(const Vector2& delta) {
    if (Ref<Listener> listener = now_.listener;
        listener && !now_.item && !now_.told && (listener->onDragStart || listener->onDragEnd)) {
        now_.told = now_.strayed = true;
        listener->SendDragStart();
    }
    auto nearest = [](bool vertical) -> Ref<ScrollView> {
        for (const Ref<ScrollView>& view : now_.views)
            if (view && view->pressed_ && view->Moves(vertical)) return view;
        return nullptr;
    };
    bool upright = std::abs(delta.y) > std::abs(delta.x);
    Ref<ScrollView> view = nearest(upright);
    if (!view && std::min(std::abs(delta.x), std::abs(delta.y)) >= viewDistance) view = nearest(!upright);
    if (!view) return false;
    now_.strayed = true;
    now_.scrolled = view;
    view->BeginDrag();
    return true;
}

void Touches::Follow(const Vector3& world) {
    if (!now_.taken && !now_.told && !now_.scrolled) return;
    Vector3 from = std::exchange(now_.followed, world);
    if (Ref<ScrollView> view = now_.scrolled) view->Drag(LocalDelta(*view->GetNode(), from, world));
    if (!now_.node || from == world) return;
    Vector2 step = LocalDelta(*now_.node, from, world);
    if (Ref<DragItem> item = now_.item) {
        if (now_.taken) Run(item, "drag of", [&] { item->OnDragMove(step); });
    } else if (Ref<Listener> listener = now_.listener; listener && now_.told) {
        listener->SendDrag(step);
    }
}

/// Ends the node's part. What has to hear of it is taken out first, so that nobody hears of it twice.
void Touches::LetGo(Touch& touch) {
    Ref<DragItem> item = std::exchange(touch.item, nullptr);
    Ref<Listener> listener = std::exchange(touch.listener, nullptr);
    bool told = std::exchange(touch.told, false);
    if (item) Run(item, "release of", [&] { item->OnPress(false); });
    if (listener) listener->SendPress(false);
    if (item && std::exchange(item->dragging_, false)) Run(item, "drag end of", [&] { item->OnDragRelease(); });
    if (listener && told) listener->SendDragEnd();
}

void Touches::Lose(const Ref<Node>& node) {
    if (!node || now_.node != node) return;
    now_.PutBack();
    now_.node = nullptr;
    LetGo(now_);
}

void Touches::Cancel() {
    now_.strayed = true;
    now_.PutBack();
    End(nullptr);
}

void Touches::End(const Ref<Node>& under) {
    Touch ended = std::exchange(now_, {});
    if (!ended.down) return;
    LetGo(ended);
    for (const Ref<ScrollView>& view : ended.views)
        if (view) view->Release();

    bool sameNode = ended.onNode ? ended.node && ended.node == under : !under;
    if (sameNode && !ended.strayed) Click(ended.node);
}

void Touches::Click(const Ref<Node>& node) {
    if (node && !Handlers::InPlay(node)) return;
    InputField::FocusOn(node);
    if (node) {
        if (Ref<DragItem> item = node->Get<DragItem>(); item && item->Live())
            Run(item, "click on", [&] { item->OnClick(); });
        if (Ref<Listener> listener = node->Get<Listener>()) listener->SendClick();
    }
    Listener::SendEveryClick(node);
}
