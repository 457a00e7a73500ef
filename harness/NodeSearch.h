#pragma once

#include "engine/scene/Node.h"

#include <string>
#include <vector>

/// Finds visible nodes and texts, for tests and scripts.
///
/// A path is a row of steps, each anywhere below the one before: "ShopPanel/btnBuy". A step is the name of a node or
/// the class of one of its components, and may be narrowed:
///
///     ShopCell[2]/btnBuy         the second one, counted from the upper left
///     ShopCell{Herb}/btnBuy      one that shows this text
///     {@shop0003}                the label itself
///
/// A wanted text is found inside a longer one, without regard to colour marks. "@key" stands for the text of that key
/// in the current language; "^", "^1" and so on match anything.
class NodeSearch {
public:
    /// Those of the frontmost panel first, and in tree order within a panel. Without `below` the whole screen counts.
    static std::vector<Ref<Node>> All(std::string_view path, const Ref<Node>& below = nullptr);
    static Ref<Node> First(std::string_view path, const Ref<Node>& below = nullptr);
    static bool Visible(const Ref<Node>& node);

    /// What the visible labels on and below the node show, joined by line breaks.
    static std::string TextOf(const Ref<Node>& node);
    static bool Matches(const std::string& shown, const std::string& wanted);
    /// The names from the root down, for messages.
    static std::string PathOf(const Ref<Node>& node);
};
