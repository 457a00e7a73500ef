#pragma once

#include "engine/scene/Node.h"

/// The room that the nodes below are laid out in. A template draws them for the design's height; when the room's ends
/// move, what is anchored below follows. A group without a size hands on the room that it stands in; a widget or window
/// that is not anchored keeps its size.
class Room : public Component {
public:
    /// How much higher the upper end is than in the template, and how much lower the lower one.
    struct Growth {
        float up = 0, down = 0;
        bool operator==(const Growth&) const = default;
    };

    Growth Grown() const { return grown_; }
    void Grow(Growth room);

protected:
    Growth grown_;
};

/// Keeps a node at its place between the ends of the room around it, whenever that changes. In templates:
/// - `hold=top`, `middle` or `bottom`: the node goes with that end. A number between 0 (bottom) and 1 (top) does too.
/// - `hold=both`: the node grows, its edges keep their distances from both ends. What a list scrolls keeps to its top.
///   `hold=0,0.5` names the place that the lower edge keeps to, and that of the upper one.
/// - `from` and `margin` anchor a node as well, where it stands in the screen or in something that grows.
///
/// The screen's room begins below its notch; only what is placed by `from` or `margin` alone counts in all of it.
class Anchor : public Room {
public:
    // The places, from 0 at the lower end to 1 at the upper, that the node's edges keep to.
    float lower = 0.5f;
    float upper = 0.5f;
    bool wholeScreen = false;  // a notch does not matter

    bool Grows() const { return lower != upper; }
    /// Moves the node to another place between the ends.
    void HoldTo(float place);
    /// The room around has changed.
    void Follow(Growth room);
    /// The node stands already where such a room puts it.
    void StandsIn(Growth room);

    /// How the game learns what a notch covers at the screen's upper end.
    static void AskNotch(float (*height)());
    /// Joins the frame loop; called once at the start of the program.
    static void Start();

    void OnCreate() override;

private:
    struct Shift {
        float lower, upper;  // of the edges
        float origin;        // of the node
    };
    Shift ShiftIn(Growth room) const;
    Growth RoomInside(Growth room) const;
    void Move(Growth room);
    static void FollowScreen();

    Growth around_;  // the room that the node stands in
};
