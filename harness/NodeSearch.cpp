/*
 * Finds visible nodes by a path and reads the texts they show. All works through the path one step
 * at a time: NextStep cuts a step off, the nodes below those found so far are tested with Fits,
 * and the result is sorted before a numbered step picks from it. A hidden or closing node cuts off
 * everything below it. Nothing is remembered between calls, so a result describes the screen of
 * that moment.
 */
#include "harness/NodeSearch.h"

#include "client/core/forms/Tr.h"
#include "engine/base/Number.h"
#include "engine/base/Text.h"
#include "engine/reflect/Type.h"
#include "engine/scene/Frame.h"
#include "engine/ui/ClipPanel.h"
#include "engine/ui/Label.h"

#include <algorithm>
#include <climits>
#include <cmath>
#include <optional>
#include <stdexcept>

namespace {
using Nodes = std::vector<Ref<Node>>;

/// Panels of this name are on their way out, and count as gone with all below them.
constexpr std::string_view ClosingName = "noneedpanel";

// "ShopCell[2]{Herb}" gives the name ShopCell, the text Herb and the place 2. The name points into
// the caller's path and is valid only as long as that is.
struct Step {
    std::string_view name;
    std::optional<std::string> text;
    int place = 0;  // from 1; 0 takes all
};

/// Takes the first step off the path.
Step NextStep(std::string_view& path) {
    Step step{path.substr(0, path.find_first_of("/[{"))};
    path.remove_prefix(step.name.size());
    while (!path.empty() && path[0] != '/') {
        bool isText = path[0] == '{';
        // Looks for the closing mark alone, so a wanted text may contain a slash. Without a
        // closing mark the check below throws.
        size_t end = path.find(isText ? '}' : ']');
        std::string inside(path.substr(1, end - 1));
        if (end == path.npos || (!isText && (!Number::TryInt(inside, step.place) || step.place < 1)))
            throw std::invalid_argument("a path cannot go on with " + std::string(path));
        if (isText) step.text = inside;
        path.remove_prefix(end + 1);
    }
    if (!path.empty()) path.remove_prefix(1);
    return step;
}

bool Shown(const Ref<Node>& node) { return node && node->ActiveInTree() && node->Name() != ClosingName; }

// Visits a parent before its children, which gives tree order. What lies below a child that is not
// shown is skipped.
template <class F>
void ForEachBelow(const Node& parent, F&& visit) {
    for (int i = 0; i < parent.ChildCount(); ++i) {
        Ref<Node> child = parent.Child(i);
        if (!Shown(child)) continue;
        visit(child);
        ForEachBelow(*child, visit);
    }
}

std::string OwnText(const Ref<Node>& node) {
    Ref<Label> label = node->Get<Label>();
    return label && label->Live() ? label->PrintedText() : "";
}

bool Fits(const Ref<Node>& node, const Step& step) {
    // A step without a name looks at the label's own text. With the text of all below, every node
    // around the label would fit as well.
    if (step.name.empty()) return node->Get<Label>() && NodeSearch::Matches(OwnText(node), step.text.value_or(""));
    auto hasClass = [&](const Ref<Component>& component) { return component->GetType().Name() == step.name; };
    if (node->Name() != step.name && std::none_of(node->Components().begin(), node->Components().end(), hasClass))
        return false;
    return !step.text || NodeSearch::Matches(NodeSearch::TextOf(node), *step.text);
}

int OutermostDepth(Ref<Node> node) {
    int depth = INT_MIN;
    // Walks up to the root, so the last surface met, the outermost, gives the depth. Without any
    // it stays INT_MIN, which sorts behind all others.
    for (; node; node = node->Parent())
        if (node->OwnSurface()) depth = node->Get<ClipPanel>()->Depth();
    return depth;
}

// Stable, so nodes with equal keys keep the order of the sort before, on which All relies.
template <class Key>
void SortBy(Nodes& nodes, Key key) {
    std::stable_sort(nodes.begin(), nodes.end(),
                     [&](const Ref<Node>& a, const Ref<Node>& b) { return key(a) < key(b); });
}

std::string WithoutMarks(const std::string& text) {
    if (text.find('[') == text.npos) return text;
    // Lets a label take the marks out, so a wanted text is treated as a shown one is:
    // "[ff0000]Herb[-]" becomes "Herb".
    Ref<Label> label = New<Label>();
    label->SetText(text);
    return label->PrintedText();
}
}

Nodes NodeSearch::All(std::string_view path, const Ref<Node>& below) {
    Nodes found = below ? Nodes{below} : Nodes{Frame::SceneRoot(), Frame::LastingRoot()};
    while (!path.empty()) {
        Step step = NextStep(path);
        for (const Ref<Node>& parent : std::exchange(found, {}))
            ForEachBelow(*parent, [&](const Ref<Node>& node) {
                // When one found parent lies inside another, the same node is met twice but must
                // count once.
                if (Fits(node, step) && std::find(found.begin(), found.end(), node) == found.end())
                    found.push_back(node);
            });
        if (step.place > 0)
            SortBy(found, [](const Ref<Node>& node) {
                // Height is rounded so that cells of one row with tiny differences stay in one
                // row, ordered from left to right. It is negated because y grows upwards.
                Vector3 at = node->WorldPosition();
                return std::pair(-std::round(at.y), at.x);
            });
        // Runs last and so decides first: the frontmost panel leads, and the earlier order holds
        // within it. The wider type is needed because INT_MIN cannot be negated as an int.
        SortBy(found, [](const Ref<Node>& node) { return -int64_t{OutermostDepth(node)}; });
        // The place counts across all parents found, not within each. One beyond the end finds
        // nothing.
        if (step.place > 0) found = step.place <= std::ssize(found) ? Nodes{found[step.place - 1]} : Nodes();
    }
    return found;
}

Ref<Node> NodeSearch::First(std::string_view path, const Ref<Node>& below) {
    Nodes found = All(path, below);
    return found.empty() ? nullptr : found[0];
}

// Asks each node up to the root, since a closing panel further up hides this one too.
bool NodeSearch::Visible(const Ref<Node>& node) { return Shown(node) && (!node->Parent() || Visible(node->Parent())); }

std::string NodeSearch::TextOf(const Ref<Node>& node) {
    std::vector<std::string> texts;
    auto add = [&](const Ref<Node>& part) {
        if (std::string text = OwnText(part); !text.empty()) texts.push_back(text);
    };
    add(node);
    ForEachBelow(*node, add);
    return Text::Join(texts, "\n");
}

bool NodeSearch::Matches(const std::string& shown, const std::string& wanted) {
    std::string pattern = wanted;
    if (wanted.starts_with('@')) {
        pattern = Tr(wanted.substr(1));
        if (pattern.empty()) throw std::invalid_argument("there is no text " + wanted.substr(1));
    }
    pattern = WithoutMarks(pattern);
    size_t at = 0;
    bool first = true;
    // The pieces between the marks must occur in this order. "Level ^1 of ^2" splits into "Level
    // ", "1 of " and "2"; without the digits that leaves "Level ", " of " and "", which fits
    // "Level 7 of 9". The first piece keeps its digit, as no mark stands before it.
    for (std::string_view piece : Text::SplitViews(pattern, "^")) {
        if (!std::exchange(first, false) && !piece.empty() && piece[0] >= '1' && piece[0] <= '9')
            piece.remove_prefix(1);
        at = shown.find(piece, at);
        if (at == shown.npos) return false;
        at += piece.size();
    }
    return true;
}

std::string NodeSearch::PathOf(const Ref<Node>& node) {
    // The nodes that panels hang on say nothing.
    Ref<Node> parent = node->Parent();
    // Stops at the outermost node that belongs to a panel. The root's own name is left out as
    // well.
    bool inPanel = parent && (parent->GetAbove<ClipPanel>() || !node->GetAbove<ClipPanel>());
    return inPanel && parent->Parent() ? PathOf(parent) + "/" + node->Name() : node->Name();
}
