#pragma once

/// The kinds of tutorial rows, by what completes them.
class GuideDefine {
public:
    static constexpr int OPEN_NULL = 0;
    static constexpr int OPEN_ROLENAME = 1;

    static constexpr int Tip = 1;         // nothing does
    static constexpr int ClickBtn = 2;    // a press on a button
    static constexpr int PanelClose = 3;  // a panel closes; the screen is free meanwhile
    static constexpr int PanelOpen = 4;   // a panel opens
    static constexpr int AreaClick = 5;   // a tap inside a rectangle
    static constexpr int Close = 6;       // at once: the mask goes until a stage is reached
    static constexpr int BuZhenMove = 7;  // two formation slots are swapped
    static constexpr int Open = 8;        // a battle's result closes
};
