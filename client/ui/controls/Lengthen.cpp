/*
 * Hands out the spare room once, on creation. A `rise` other than 0 moves the node up and ends
 * there; otherwise a clipping window grows, else a widget grows, else the node moves down.
 */
#include "client/ui/controls/Lengthen.h"

#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "engine/draw/Screen.h"

namespace {
void Lower(const Ref<Node>& node, float distance) { node->Position(node->Position() - Vector3(0, distance)); }

/// A list remembers its place and size.
void TellList(const Ref<Node>& node) {
    if (Ref<EndlessScrollView> list = node->Get<EndlessScrollView>()) list->Resize();
}

void LengthenWindow(const Ref<ClipPanel>& window, float room) {
    Region region = window->BaseClipRegion();
    // The region's y is its middle, so half the room goes off it to hold the upper edge: y 0 and
    // height 600 with room 100 become y -50 and height 700, and the top stays at 300.
    window->BaseClipRegion({region.x, region.y - room / 2, region.width, region.height + room});
    TellList(window->GetNode());
}

void LengthenWidget(const Ref<Widget>& widget, float room) {
    auto upperEdge = [&] { return widget->Covers().y + widget->Covers().height / 2; };
    // How far the upper edge rises depends on where the widget's own position lies in it, so the
    // rise is measured before and after the change.
    float before = upperEdge();
    widget->Height(widget->Height() + Number::ToInt(room));
    float risen = upperEdge() - before;
    Ref<Node> node = widget->GetNode();
    Lower(node, risen);
    for (int i = 0; i < node->ChildCount(); ++i) {
        // A negative distance raises the child by as much as its parent was just lowered, which
        // keeps it in place on the screen.
        Lower(node->Child(i), -risen);
        TellList(node->Child(i));
    }
}
}

float Lengthen::SpareRoom() {
    float notch = GameMain::instance ? GameMain::instance->notchSize.y : 0;
    return Screen::ActiveHeight() - Screen::DesignHeight - notch;
}

void Lengthen::OnCreate() {
    if (rise != 0) return Lower(GetNode(), -rise * SpareRoom());
    // Without `fromTop` only half of the extra height counts, and the notch is not taken off.
    float room = fromTop ? SpareRoom() : (Screen::ActiveHeight() - Screen::DesignHeight) / 2;
    if (room == 0) return;
    Ref<ClipPanel> window = GetNode()->Get<ClipPanel>();
    if (window && window->Clipping()) LengthenWindow(window, room);
    else if (Ref<Widget> widget = GetNode()->Get<Widget>()) LengthenWidget(widget, room);
    else Lower(GetNode(), room);
}
