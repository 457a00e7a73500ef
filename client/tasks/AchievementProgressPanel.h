#pragma once

#include "client/ui/BasePanel.h"

/// The popup of an achievement that was just reached.
// TODO: its name, its reward and closing by itself.
class AchievementProgressPanel : public BasePanel {
public:
    void Create(int id);
};
