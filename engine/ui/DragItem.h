#pragma once

#include "engine/scene/Node.h"

/// An item that follows the finger in its parent's space. The virtual methods are the whole of its
/// behaviour: one that does not call the base's `OnDragStart` or `OnDragMove` leaves the item in place.
/// They run before the handlers of the node's `Listener`.
class DragItem : public Component {
public:
    /// Every press ends with exactly one `OnPress(false)`, and every `OnDragStart` is answered by exactly one
    /// `OnDragRelease` after it, also when the item is switched off or destroyed on the way.
    virtual void OnPress(bool down);
    /// A tap. No click follows a drag, unless the finger hardly moved.
    virtual void OnClick();
    virtual void OnDragStart();
    /// `step` is the delta in the space of the item's parent, so the item stays under the finger. Not called when the
    /// item left the drag to the view behind it.
    virtual void OnDragMove(Vector2 step);
    virtual void OnDragRelease();

    /// When false, the item's drags scroll the view behind it. Read after `OnDragStart` ran.
    bool takesDrags = true;

    /// From `OnDragStart` to `OnDragRelease`.
    bool Dragging() const { return dragging_; }

    void OnDisable() override;

private:
    friend class Touches;
    bool dragging_ = false;
    bool follows_ = false;
};
