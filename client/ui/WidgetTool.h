#pragma once

#include "engine/prelude.h"

/// How pictures and buttons show that they are empty, locked or out of use.
class WidgetTool {
public:
    /// The transparent picture of an empty place.
    static Ref<Picture> Blank();
    /// In its own colours, or grey.
    static void Light(Ref<Widget> widget, bool lit);
    /// Greys a button whose feature has yet to open, under the padlock `lock` below it. Taps still reach it.
    static void Lock(Ref<Node> button, bool locked);
    /// Its look stays. A node without a touch area is left alone.
    static void SetTappable(Ref<Node> button, bool tappable);
    /// A button that cannot be used is grey and takes no taps.
    static void SetUsable(Ref<TouchArea> button, bool usable);
};
