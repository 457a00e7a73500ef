#pragma once

/// What darkens the screen behind windows: nodes named "shade" below a panel's root.
class Shades {
public:
    /// Only the frontmost one is drawn. All together they would make whatever lies behind a question black.
    static void Update();
};
