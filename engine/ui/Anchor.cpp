/*
 * Moves and stretches nodes as the screen's ends depart from the design. In the late stage of the
 * frame FollowScreen compares the room below the notch with the last one; on a change the anchors
 * under both roots get the room of their parents, move by the difference between old and new
 * shift, and pass on what is left through Grow and LayOut. Positions change only by differences,
 * so around_ must tell the room that the node stands in now.
 */
#include "engine/ui/Anchor.h"

#include "engine/draw/Screen.h"
#include "engine/scene/Frame.h"
#include "engine/ui/ClipPanel.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Widget.h"

#include <cmath>

namespace {
float (*notchHeight)() = nullptr;
Room::Growth followed;  // the screen's room that all anchors stand in

/// What the screen has more than the design at each end.
Room::Growth WholeScreen() {
    // A screen 120 taller than the design gives 60 at each end.
    const float longer = (Screen::ActiveHeight() - Screen::DesignHeight) / 2;
    return {longer, longer};
}

Room::Growth BelowNotch() {
    const Room::Growth whole = WholeScreen();
    return {whole.up - (notchHeight ? notchHeight() : 0), whole.down};
}

Ref<ClipPanel> WindowOn(const Node& node) {
    Ref<ClipPanel> panel = node.Get<ClipPanel>();
    return panel && panel->Clipping() ? panel : nullptr;
}

bool HasSize(const Node& node) { return node.Get<Widget>() || WindowOn(node); }

/// The room that the children of a node stand in.
Room::Growth RoomIn(const Ref<Node>& parent) {
    for (Ref<Node> node = parent; node; node = node->Parent()) {
        if (Ref<Room> room = node->Get<Room>()) return room->Grown();
        // A sized node without a Room does not grow, so its children stay where the template put
        // them.
        if (HasSize(*node)) return {};
    }
    return BelowNotch();
}

void LayOut(const Node& parent, Room::Growth room) {
    for (int i = 0; i < parent.ChildCount(); ++i) {
        Ref<Node> child = parent.Child(i);
        // An anchor passes the room on by itself, so the descent goes only through groups with
        // neither Room nor size.
        if (Ref<Anchor> anchor = child->Get<Anchor>()) anchor->Follow(room);
        else if (!child->Get<Room>() && !HasSize(*child)) LayOut(*child, room);
    }
}
}

void Room::Grow(Growth room) {
    if (room == grown_) return;
    grown_ = room;
    LayOut(*OwnNode(), room);
}

void Anchor::AskNotch(float (*height)()) {
    notchHeight = height;
    followed = {};
}

/// A node without edges goes with the middle between its places.
Anchor::Shift Anchor::ShiftIn(Growth room) const {
    // With up 60 and down 20, place 1 moves by 60, place 0 by -20 and place 0.5 by 20.
    auto shiftAt = [&](float place) { return place * room.up - (1 - place) * room.down; };
    Shift shift{shiftAt(lower), shiftAt(upper), 0};
    shift.origin = (shift.lower + shift.upper) / 2;
    if (Ref<Widget> widget = OwnNode()->Get<Widget>()) {
        const int row = static_cast<int>(widget->GetPivot()) / 3;
        if (row == 0) shift.origin = shift.upper;
        if (row == 2) shift.origin = shift.lower;
    }
    return shift;
}

Room::Growth Anchor::RoomInside(Growth room) const {
    const Shift shift = ShiftIn(room);
    if (!HasSize(*OwnNode())) {
        const Growth ends = wholeScreen ? BelowNotch() : room;
        // Children move along with the node already, so its own shift is taken off: held at the
        // top with up 60 and down 20, it hands on 0 and 80.
        return {ends.up - shift.origin, ends.down + shift.origin};
    }
    return {shift.upper - shift.origin, shift.origin - shift.lower};
}

void Anchor::StandsIn(Growth room) {
    around_ = room;
    grown_ = RoomInside(room);
}

void Anchor::HoldTo(float place) {
    const float before = ShiftIn(around_).origin;
    lower = upper = place;
    OwnNode()->Position(OwnNode()->Position() + Vector3(0, ShiftIn(around_).origin - before));
    Grow(RoomInside(around_));
}

void Anchor::Follow(Growth room) {
    if (wholeScreen) room = WholeScreen();
    if (room != around_) Move(room);
    // Needed even when the node stays: a notch alone changes what a whole-screen group hands on.
    Grow(RoomInside(room));
}

void Anchor::Move(Growth room) {
    const Shift before = ShiftIn(around_), now = ShiftIn(room);
    around_ = room;
    Node& node = *OwnNode();
    node.Position(node.Position() + Vector3(0, now.origin - before.origin));
    // The totals are rounded, not the step, so errors do not add up: a growth of 0.4 and then 0.8
    // gives 0 and then 1.
    const float taller = std::round(now.upper - now.lower) - std::round(before.upper - before.lower);
    for (const Ref<Component>& component : node.Components())
        if (Ref<Widget> widget = Cast<Widget>(component); widget && taller != 0)
            widget->Height(widget->Height() + static_cast<int>(taller));
    if (Ref<ClipPanel> window = taller != 0 ? WindowOn(node) : nullptr) {
        const Region region = window->BaseClipRegion();
        window->BaseClipRegion({region.x, region.y, region.width, region.height + taller});
        // The region grows around its center, so its upper edge rises by half of it, and the
        // content goes along.
        for (int i = 0; node.Get<ScrollView>() && i < node.ChildCount(); ++i)
            node.Child(i)->Position(node.Child(i)->Position() + Vector3(0, taller / 2));
    }
}

void Anchor::OnCreate() { Follow(RoomIn(OwnNode()->Parent())); }

/// Parents come first in the list, and tell their children.
void Anchor::FollowScreen() {
    const Growth now = BelowNotch();
    if (now == followed) return;
    followed = now;
    for (const Ref<Node>& root : {Frame::SceneRoot(), Frame::LastingRoot()})
        for (const Ref<Anchor>& anchor : *root->GetBelow<Anchor>()) anchor->Follow(RoomIn(anchor->GetNode()->Parent()));
}

void Anchor::Start() { Frame::Join(Frame::Stage::LateFrames, &Anchor::FollowScreen); }
