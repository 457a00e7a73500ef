#pragma once

#include "engine/prelude.h"

class DropItem;

/// The icons of a reward text as children of its node; a `RowLayout` beside it puts them in a row.
class RewardStrip : public Component {
public:
    float iconScale = 1;
    int most = 6;                         // further entries are left out
    RefList<DropItem> icons = NewList();  // used again by the next `Show`

    /// Entries "type|id|count" with "#" between them.
    void Show(std::string rewards);
};
