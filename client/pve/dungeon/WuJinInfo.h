#pragma once

#include "client/ui/BasePanel.h"

class DropItem;
class HeroIcon;
class StaticWuJinVo;

/// Who waits on a floor of the tower, and what the first win brings.
class PANEL(WuJinInfoPanel, "UI/WuJinPanel/WuJinInfoPanel") WuJinInfo : public BasePanel {
public:
    CHILD Ref<Node> btnChallenge;
    CHILD Ref<Label> txtLevel;
    CHILDREN(4) RefList<DropItem> drops = NewList();
    CHILDREN(6) RefList<HeroIcon> enemyIcons = NewList();
    Ref<StaticWuJinVo> staticVo;

    void OnStart() override;
    void Create(Ref<StaticWuJinVo> floor);
    void ShowView();
    void BtnClick(Ref<Node> clicked);

private:
    /// Only the next floor can be fought.
    void ShowButton(Value);
};
