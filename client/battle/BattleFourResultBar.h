#pragma once

#include "engine/prelude.h"

class DropItem;

/// One row of up to four reward icons.
class BattleFourResultBar : public Component {
public:
    RefList<DropItem> items = NewList();

    void Create(Ref<List<std::string>> entries, bool sparkle);
};
