#pragma once

#include "client/core/TimeLine.h"
#include "client/ui/BasePanel.h"

class AttributeVo;

/// Shows how much stronger the formation became, and in what.
// TODO: the animations of the power and of the attribute rows.
class TEMPLATE("UI/GameLevelPanel/LevelUpAnimPanel") LevelUpAnimPanel : public BasePanel {
public:
    CHILD Ref<Label> txtZhanLi;
    CHILD Ref<Label> txtShuXing;
    int zhanli = 0;
    float zhanliUpTim = 1;  // how long it stays

    void StartTotalZhanLi(int zhanli);
    /// While the power is being shown.
    void AddTotal(int zhanli);
    void CreateShuXing(RefList<AttributeVo> atts);

private:
    void Close(Value);
};
