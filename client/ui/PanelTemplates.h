#pragma once

#include "engine/reflect/Marks.h"

#include <vector>

class Type;

/// Which template belongs to a panel id: the classes say it with `PANEL`.
class PanelTemplates {
public:
    /// None for an id that has no template. A few panels choose a variant of this path when they open.
    NOT_FOR_SCRIPTS static const char* Path(int panelId);
    /// The first id that a class names; 0 without one.
    NOT_FOR_SCRIPTS static int IdOf(const Type& panel);
    NOT_FOR_SCRIPTS static std::vector<int> All();
};
