#pragma once

#include "client/ui/BasePanel.h"

/// The value packs: of the day (1), the week (2) and the month (3).
class TEMPLATE("UI/ChongZhiPanel/ChaoZhiPanel/ChaoZhiLiBaoPanel") ChaoZhiLiBaoPanel : public BasePanel {
public:
    void Create(int index);
};
