#pragma once

#include "client/ui/BasePanel.h"

class HeroVo;
class SelectGroup;

/// One hero of the player.
// TODO: the figure, the tabs and paging through the formation.
class TEMPLATE("UI/HeroPanel/New/HeroPanel") HeroPanel : public BasePanel {
public:
    CHILD Ref<Image> headIcon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<SelectGroup> selectGroup;  // the tabs
    CHILD Ref<Node> btnRight;            // to the next hero of the formation
    Ref<HeroVo> nowHero;
    int buzhenPos = -1;     // his place in the formation
    bool ifBuzhen = false;  // opened from it
    int sysId = 0;          // which formation

    void Create(Ref<HeroVo> hero, int buzhenPos, bool ifBuzhen, int sysId);
    void OnSelect(int tab);
    void BtnClick(Ref<Node> clicked);
};
