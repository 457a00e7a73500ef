#pragma once

#include "client/core/ListeningComponent.h"

class HeroVo;
class StaticHeroVo;

/// The plate below a place in a formation editor.
class FormationPlate : public ListeningComponent {
public:
    CHILD Ref<Node> container;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Sprite> imgColorBg;
    CHILD Ref<Sprite> imgColorBgBuZhen;
    CHILD Ref<Sprite> imgType;
    CHILD Ref<Label> txtType;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtNameMain;
    CHILD Ref<Label> txtStarNum;
    CHILD Ref<Label> txtJie;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtLevelMain;
    CHILD Ref<Node> groupZhuZhan;
    CHILDREN(4) RefList<Sprite> imgZhuZhan = NewList();
    Ref<HeroVo> nowHero;
    Ref<StaticHeroVo> staticHeroVo;

protected:
    /// Name, quality and class.
    void ShowWho();
    /// Grade, level and stars.
    void ShowGrowth();
};
