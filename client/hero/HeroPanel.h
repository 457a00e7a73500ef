#pragma once

#include "client/ui/BasePanel.h"

class HeroVo;

/// One hero of the player.
class TEMPLATE("UI/HeroPanel/New/HeroPanel") HeroPanel : public BasePanel {
public:
    CHILD Ref<Image> headIcon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLevel;
    Ref<HeroVo> nowHero;
    int buzhenPos = -1;     // his place in the formation
    bool ifBuzhen = false;  // opened from it
    int sysId = 0;          // which formation

    void Create(Ref<HeroVo> hero, int buzhenPos, bool ifBuzhen, int sysId);
};
