#pragma once

#include "client/ui/BasePanel.h"

class StaticHeroVo;

/// A hero of the game, whether the player has him or not.
class TEMPLATE("UI/HeroTuJianPanel/HeroInfoPanel/HeroInfoPanel") HeroInfoPanel : public BasePanel {
public:
    CHILD Ref<Image> headIcon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> btnShare;

    void Create(Ref<StaticHeroVo> hero);

    void OnStart() override;

private:
    void Share(Ref<Node> clicked);
};
