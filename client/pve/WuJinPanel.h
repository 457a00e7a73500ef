#pragma once

#include "client/ui/BasePanel.h"

/// The endless tower.
// TODO: floors, challenges and runs of them.
class TEMPLATE("UI/WuJinPanel/WuJinPanel") WuJinPanel : public BasePanel {
public:
    static int LastBuff;  // in percent; the battle screen shows it
};
