#pragma once

#include "engine/prelude.h"

class EndlessScrollView;

/// What panels do alike with their lists.
class ListTool {
public:
    /// Fills a list anew with a row of one template for each entry, and scrolls to its start.
    static void Fill(Ref<EndlessScrollView> list, std::string rowTemplate, Ref<ListBase> entries);
    /// The same, keeping the scroll position.
    static void Refill(Ref<EndlessScrollView> list, std::string rowTemplate, Ref<ListBase> entries);

    /// Anchors follow the edges of a tall screen; each may have a parent of its own.
    static float HeightBetween(Ref<Node> top, Ref<Node> bottom);
    /// Makes a list reach from one anchor to the other and gives its height. One of them is the list's sibling; without
    /// both it stays as it is.
    static int Stretch(Ref<EndlessScrollView> list, Ref<Node> top, Ref<Node> bottom);
    static int StretchWindow(Ref<ClipPanel> window, Ref<Node> top, Ref<Node> bottom);
};
