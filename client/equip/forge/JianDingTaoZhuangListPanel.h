#pragma once

#include "client/ui/BasePanel.h"

/// Names the suit pieces that appraising in one slot can give.
class PANEL(JianDingTaoZhuangListPanel, "UI/EquipPanel/JianDingTaoZhuangListPanel") JianDingTaoZhuangListPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtTaoZhuangName;
    CHILD Ref<Widget> bg;
    int nowType = 0;  // the slot

    void Create(int type);
    void ShowView();
};
