#pragma once

#include "engine/ui/ClipPanel.h"

/// Lets the player move the content of the panel on its node, with momentum, and springs back where the
/// content ends. When disabled it lets drags through to the view above. Every move goes through the panel's
/// clip offset, so its handlers hear of it.
class ScrollView : public Component {
public:
    enum class Movement : uint8_t { Horizontal, Vertical, Both };

    Movement movement = Movement::Vertical;
    /// Stretches and springs back beyond the content's bounds. When false, scrolling is unbounded.
    bool restrictWithinPanel = true;
    /// Does not move along an axis while everything is inside the window there.
    bool disableDragIfFits = true;
    /// The content's velocity in units per second, during a drag and in the fling after it.
    Vector2 momentum;
    /// Fraction of the speed that is lost in a second, from 0 to 1.
    float damping = 0.9f;

    Callback<void()> onDragStarted;
    Callback<void()> onDragFinished;
    /// The content stands still after a drag.
    Callback<void()> onStopped;

    Ref<ClipPanel> Panel() const;
    /// True from the frame in which the finger begins to scroll; the content follows from the next one on, so
    /// whoever watches sees where it began.
    bool Dragging() const { return dragging_; }
    /// Whether a drag along that axis moves the content now.
    bool Moves(bool vertical) const;

    /// Moves the content by a distance at once: the node by it, the clip offset by minus it.
    void MoveBy(const Vector2& distance);
    /// Back to the content's start: its upper or left end.
    void ResetPosition();
    /// The bounds of the active widgets below, in the panel's node space; empty when there are none. A panel
    /// that clips counts with its window.
    Region Bounds() const;
    /// Springs into the bounds when the content is outside; false when it is inside.
    bool RestrictWithinBounds(bool instant = false);

    void OnEnable() override;
    void OnLateFrame() override;
    void OnDisable() override;

private:
    friend class Touches;
    /// How far the content may move along one axis from where it is, down or left and up or right.
    struct Range {
        float least, most;
    };
    Range RangeAlong(bool vertical) const;
    Vector2 DeltaIntoBounds() const;

    void Press();
    void BeginDrag();
    /// Called in every frame of a drag, also when the finger rests.
    void Drag(Vector2 step);
    void Release();

    mutable Region bounds_;
    mutable uint32_t boundsOf_ = 0;  // the panel's `Changes` at which `bounds_` was cached
    Vector2 free_;                   // 1 for an axis along which the drag moves
    bool pressed_ = false;
    bool dragging_ = false;
    bool unsettled_ = false;  // a drag, fling or spring-back is in progress
};
