#pragma once

#include "engine/scene/Node.h"

/// Dispatches touch input to the nodes under the finger: presses, clicks, drags of items and scrolling.
///
/// A click is a finger that went up on the node it went down on and stayed near the place. A finger that
/// moved on scrolls the nearest live scroll view above the touched node that moves along that axis, unless
/// the node takes the drag itself. After scrolling there is no click; after a dragged item its release
/// comes first and then the click.
///
/// Handlers may destroy, hide and move nodes, open panels and cancel the touch at any point.
class Touches {
public:
    /// Joins the frame loop, behind what fills `Input`; called once at the start of the program.
    static void Start();
    /// One frame's worth of input.
    static void Step();

    /// The node that the finger went down on, while it is down.
    static Ref<Node> Pressed();
    /// Where the finger is or last was: pixels from the lower left, and the same point in the world.
    static Vector2 LastPixel();
    static Vector3 LastWorld();
    /// Ends the gesture in progress as if the finger had gone up outside of everything: for a window that is left.
    static void Cancel();

    /// Takes the node out of the gesture: its press and drag end now. A view that scrolls under the finger goes on,
    /// as the rows of a list may be changed meanwhile.
    static void Lose(const Ref<Node>& node);

private:
    struct Touch;
    static Touch now_;

    static void Press();
    static void Move(bool last);
    static void OfferToNode();
    static bool OfferToView(const Vector2& delta);
    static void Follow(const Vector3& world);
    static void LetGo(Touch& touch);
    static void End(const Ref<Node>& under);
    static void Click(const Ref<Node>& node);
};
