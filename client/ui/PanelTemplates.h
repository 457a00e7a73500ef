#pragma once

#include <vector>

/// Which template belongs to a panel id.
class PanelTemplates {
public:
    /// None for an id that has no template. A few panels choose a variant of this path when they open.
    static const char* Path(int panelId);
    static std::vector<int> All();
};
