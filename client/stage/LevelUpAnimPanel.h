#pragma once

#include "client/ui/BasePanel.h"

class AttributeVo;

/// Shows what the player gained: the formation's power with the attributes that grew, or a new level.
class TEMPLATE("UI/GameLevelPanel/LevelUpAnimPanel") LevelUpAnimPanel : public BasePanel {
public:
    CHILD Ref<Node> groupZhanLi;
    CHILD Ref<Label> txtZhanLi;
    CHILD Ref<Widget> tsShuXing;
    CHILD Ref<Widget> shuxingBg;
    CHILD Ref<Node> groupZhuJue;
    CHILD Ref<Node> groupHuoBan;
    int zhanli = 0;
    bool ifUpdate = false; // the number is still rolling
    float nowSpeedIndex = 0;
    bool ifMain = false;
    float levelUpTim = 1;
    float zhanliUpTim = 1;

    void OnCreate() override;
    void OnFrame() override;
    void StartTotalZhanLi(int zhanli);
    /// While the power is being shown.
    void AddTotal(int zhanli);
    void CreateShuXing(Ref<List<Ref<AttributeVo>>> atts);
    /// The main character's or a partner's new level.
    void CreateLevelUp(bool ifMain);
};
