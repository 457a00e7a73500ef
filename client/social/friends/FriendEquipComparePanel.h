#pragma once

#include "client/ui/BasePanel.h"

class EquipCompareFit;
class EquipInfoOneCell;
class EquipVo;

/// Two players' pieces of one place, side by side.
class PANEL(FriendEquipComparePanel, "UI/FriendPanel/FriendInfoPanel/FriendEquipComparePanel") FriendEquipComparePanel
    : public BasePanel {
public:
    CHILD Ref<EquipInfoOneCell> equipCell0;
    CHILD Ref<EquipInfoOneCell> equipCell1;
    CHILD Ref<EquipCompareFit> compareFit;
    CHILD Ref<Label> txtName0;
    CHILD Ref<Label> txtName1;

    /// Side 0 stands at the left. The levels are the players'.
    void Create(std::string name0, std::string name1, Ref<EquipVo> equipVo0, Ref<EquipVo> equipVo1, int level0,
                int level1);
};
