#pragma once

#include "client/ui/BasePanel.h"

/// The monthly, quarterly and lifetime cards.
// TODO: buying a card and claiming its daily reward.
class YueKaPanel : public BasePanel {
public:
    void Create(int tab);
};
