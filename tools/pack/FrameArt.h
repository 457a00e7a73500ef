#pragma once

#include "tools/pack/Recipe.h"

/// Draws what screens are built from: panels, buttons, tabs, bars, badges. All of them may be stretched.
class FrameArt {
public:
    /// `color`, `rim` (a colour), `round`, `border` (how thick the wood around it is), `sunk=yes`, `clear` (percent);
    /// `hollow=yes` leaves only the rim.
    static Art Panel(const Recipe& recipe);
    /// `color`, `round`.
    static Art Button(const Recipe& recipe);
    /// A round button: `color`, `symbol`.
    static Art Knob(const Recipe& recipe);
    /// What lies behind a whole page: `color`.
    static Art Ground(const Recipe& recipe);
    /// A title's cloth: `color`.
    static Art Ribbon(const Recipe& recipe);
    /// `on=yes` for the chosen one, `color`.
    static Art Tab(const Recipe& recipe);
    /// The groove of a progress bar, or with `color` what fills it.
    static Art Bar(const Recipe& recipe);
    /// Behind an icon, in the colour of its rarity: `color`, `set=yes` for gear that belongs to a set.
    static Art Cell(const Recipe& recipe);
    /// A shape of one colour that fades out: `color`, `clear` (percent), `shape=round`; `from=top`, `bottom` or
    /// `middle`.
    static Art Shade(const Recipe& recipe);
    /// A small tile with a word: `text`, `color`.
    static Art Plate(const Recipe& recipe);
    /// The letters of a grade or number: `text`, `color`, `height`.
    static Art Letters(const Recipe& recipe);
    /// A bare thing: `symbol`, `color`, `behind` (the colour of a disc behind it), `rim` (in hundredths of its size).
    static Art Symbol(const Recipe& recipe);
    /// The mark on what is new: `color`.
    static Art Dot(const Recipe& recipe);
    /// An ornament beside a heading: `side=left` or `right`, `color`.
    static Art Flourish(const Recipe& recipe);
    /// Nothing to see.
    static Art Nothing(const Recipe& recipe);
};
