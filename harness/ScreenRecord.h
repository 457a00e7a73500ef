#pragma once

#include "engine/scene/Node.h"

#include <set>
#include <string>
#include <vector>

/// What the open panels say at one moment, and which of their buttons take taps.
class ScreenRecord {
public:
    ScreenRecord();

    /// The texts and buttons that are not the same in a later record, as their paths: of two records of a screen on
    /// which nothing happens, the running clocks.
    std::set<std::string> Changed(const ScreenRecord& later) const;
    /// A line for each panel of which more has changed than `running` explains.
    std::vector<std::string> Differences(const ScreenRecord& later, const std::set<std::string>& running) const;

    /// Throws for a panel that has lost most of what it says.
    void CheckFull(const ScreenRecord& later) const;

    /// Closes what was not open yet.
    void CloseOtherPanels() const;

private:
    /// Rows of a list share a path, so that their order does not count.
    using Part = std::pair<std::string, std::string>;  // path, and what is there
    using Parts = std::multiset<Part>;
    struct Panel {
        Ref<Node> node;
        std::string name;
        Parts parts;
    };

    static void Add(Parts& parts, const Node& parent, const std::string& path);
    const Parts& PartsOf(const Ref<Node>& panel) const;

    std::vector<Panel> panels_;
};
