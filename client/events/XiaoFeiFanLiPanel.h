#pragma once

#include "client/ui/BasePanel.h"

/// The rebate on spent diamonds.
// TODO: the steps of the rebate and their rewards.
class XiaoFeiFanLiPanel : public BasePanel {
public:
    void Create(int tab);
};
