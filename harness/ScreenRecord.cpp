/*
 * Takes down the texts and live buttons of the open panels, so that two moments can be compared,
 * such as before and after a new link. The constructor fills `panels_` by walking each panel's
 * tree; the other methods set that against a later record or the panels open now. Panels are
 * matched by node, not by name. The paths that `Changed` finds between two records of a quiet
 * screen are what `Differences` is then told to pass over.
 */
#include "harness/ScreenRecord.h"

#include "client/prelude.h"
#include "engine/ui/Label.h"
#include "engine/ui/TouchArea.h"
#include "harness/NodeSearch.h"

#include <algorithm>
#include <iterator>
#include <regex>

namespace {
/// What changes by itself, or has a right to change with a new link: the dialogs whose place the question about the
/// link takes, offers and pieces of music that take turns, talk and chat, marks of what came since the login, a text
/// field's cursor, and the banner over an idle fight.
const std::set<std::string_view> LeftOut = {
    "ConfirmPanel",     "ReLinkPanel", "adComponent", "groupTalk", "groupTalkL", "groupTalkR",   "tw",   "twTalk",
    "tweenScaleBubble", "ChatBar",     "txtQuiet",    "groupNew",  "cursor",     "txtMusicName", "Round"};

/// Rows of lists are numbered: "3: ShopCell".
std::string_view NameOf(const Ref<Node>& node) {
    // The result points into the node's own name and must not outlive it.
    const std::string& name = node->Name();
    const size_t number = name.find(": ");
    return std::string_view(name).substr(number == name.npos ? 0 : number + 2);
}

// The callers skip such a node together with all that lies below it.
bool IsLeftOut(const Ref<Node>& node) { return !NodeSearch::Visible(node) || LeftOut.contains(NameOf(node)); }

/// The text of a label without the times in it.
std::string WithoutClocks(const std::string& text) {
    // "Ready in 2h 05m" becomes "Ready in # #", and "12:34:05" a single "#". The word boundary
    // leaves "5min" alone.
    static const std::regex clock("[0-9]+([dhms]\\b|:[0-9:]+|天|时|時|分|秒)");
    return std::regex_replace(Text::Replace(text, "\n", " "), clock, "#");
}

/// The end of a path tells enough.
std::string Ending(const std::string& path) {
    // "/top/list/txtName" gives "list/txtName", and "/txtName" gives "txtName".
    const size_t last = path.rfind('/');
    const size_t above = last == 0 ? 0 : path.rfind('/', last - 1);
    return path.substr(above + 1);
}

template <class Parts>
Parts Without(const Parts& parts, const Parts& others) {
    // Equal parts are counted: three alike against two leave one. `set_difference` needs both
    // sides sorted, which a multiset is.
    Parts rest;
    std::ranges::set_difference(parts, others, std::inserter(rest, rest.end()));
    return rest;
}
}

ScreenRecord::ScreenRecord() {
    for (const Ref<Node>& panel : *Panels().goList) {
        if (IsLeftOut(panel)) continue;
        panels_.push_back({panel, panel->Name(), {}});
        Add(panels_.back().parts, *panel, "");
    }
}

void ScreenRecord::Add(Parts& parts, const Node& parent, const std::string& path) {
    for (int i = 0; i < parent.ChildCount(); ++i) {
        Ref<Node> node = parent.Child(i);
        if (IsLeftOut(node)) continue;
        const std::string own = path + "/" + std::string(NameOf(node));
        if (Ref<Label> label = node->Get<Label>(); label && label->Live() && !label->GetText().empty())
            parts.emplace(own, "\"" + WithoutClocks(label->PrintedText()) + "\"");
        Ref<TouchArea> area = node->Get<TouchArea>();
        // A node with a text and a button gets two parts under one path, so a button that stops
        // taking taps shows up even if its text stays.
        if (Ref<Listener> listener = node->Get<Listener>(); listener && listener->onClick && area && area->Live())
            parts.emplace(own, "the button");
        Add(parts, *node, own);
    }
}

const ScreenRecord::Parts& ScreenRecord::PartsOf(const Ref<Node>& panel) const {
    // Lets a reference be returned for a panel that this record lacks, which then counts as one
    // that says nothing.
    static const Parts none;
    auto found = std::ranges::find(panels_, panel, &Panel::node);
    return found == panels_.end() ? none : found->parts;
}

std::set<std::string> ScreenRecord::Changed(const ScreenRecord& later) const {
    std::set<std::string> paths;
    for (const Panel& panel : panels_) {
        const Parts& now = later.PartsOf(panel.node);
        // Both directions are needed, for parts that went and parts that came. A changed text
        // turns up in both, with its old and its new words, and the set keeps the path once.
        for (const auto& [path, shown] : Without(panel.parts, now)) paths.insert(panel.name + path);
        for (const auto& [path, shown] : Without(now, panel.parts)) paths.insert(panel.name + path);
    }
    return paths;
}

std::vector<std::string> ScreenRecord::Differences(const ScreenRecord& later,
                                                   const std::set<std::string>& running) const {
    constexpr size_t Told = 6;
    std::vector<std::string> lines;
    for (const Panel& panel : panels_) {
        const Parts& now = later.PartsOf(panel.node);
        std::vector<std::string> changes;
        auto tell = [&](const char* sign, const Parts& parts) {
            for (const auto& [path, shown] : parts)
                if (!running.contains(panel.name + path)) changes.push_back(sign + Ending(path) + " " + shown);
        };
        // What was lost goes first, so that it is kept when the list is cut.
        tell("- ", Without(panel.parts, now));
        tell("+ ", Without(now, panel.parts));
        if (changes.empty()) continue;
        // Of 9 changes, 6 are told and 3 are counted as more.
        size_t more = changes.size() - std::min(changes.size(), Told);
        if (more > 0) changes.resize(Told);
        // `now` is also empty for a panel that is still open but shows nothing.
        lines.push_back(panel.name + (now.empty() ? " is gone" : " has changed") + ": " + Text::Join(changes, ", ") +
                        (more > 0 ? " and " + std::to_string(more) + " more" : ""));
    }
    return lines;
}

void ScreenRecord::CheckFull(const ScreenRecord& later) const {
    constexpr size_t Few = 8;
    // The division drops its remainder: of 9 parts a third is 3, so 2 left throw and 3 do not.
    // Panels with 8 parts or fewer are not judged, nor is one whose node no longer exists.
    for (const Panel& panel : panels_)
        if (panel.node && panel.parts.size() > Few && later.PartsOf(panel.node).size() < panel.parts.size() / 3)
            throw std::runtime_error(panel.name + " stays empty after a new link");
}

void ScreenRecord::CloseOtherPanels() const {
    // Goes through a copy, since closing a panel may change the list. What the constructor left
    // out is not in `panels_` and is closed as well.
    for (const Ref<Node>& panel : *Panels().goList->Copy())
        if (std::ranges::find(panels_, panel, &Panel::node) == panels_.end())
            Panels().DestroyInt(panel->Get<BasePanel>()->intPanelId);
}
