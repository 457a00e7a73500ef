#pragma once

#include "engine/reflect/Marks.h"

#include <vector>

/// Which template belongs to a panel id.
class PanelTemplates {
public:
    /// None for an id that has no template. A few panels choose a variant of this path when they open.
    NOT_FOR_SCRIPTS static const char* Path(int panelId);
    NOT_FOR_SCRIPTS static std::vector<int> All();
};
