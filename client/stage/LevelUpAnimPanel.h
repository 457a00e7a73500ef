#pragma once

#include "client/ui/BasePanel.h"

class AttributeVo;

/// Tells for a second that something grew. As a panel it shows how much stronger the formation became, and in what;
/// as a child of the stage screen, that somebody gained a level.
class PANEL(LevelUpAnimPanel, "UI/GameLevelPanel/LevelUpAnimPanel") LevelUpAnimPanel : public BasePanel {
public:
    CHILD Ref<Node> groupZhanLi;
    CHILD Ref<Label> txtZhanLi;
    CHILD Ref<Widget> tsShuXing;  // holds the rows of attributes
    CHILD Ref<Widget> shuxingBg;
    CHILD Ref<Node> groupZhuJue;  // the main role's level
    CHILD Ref<Node> groupHuoBan;  // a companion's
    int zhanli = 0;               // the gain
    bool ifUpdate = false;
    float nowSpeedIndex = 0;  // seconds since the gain began to roll
    bool ifMain = false;
    // How long each stays.
    float levelUpTim = 1;
    float zhanliUpTim = 1;

    void StartTotalZhanLi(int zhanli);
    /// While the power is being shown.
    void AddTotal(int zhanli);
    void CreateShuXing(RefList<AttributeVo> atts);
    void CreateLevelUp(bool ifMain);

    void SuperAwake() override;
    void OnFrame() override;

private:
    void Close(Value);
    void DestroyBanner(Value);
};
