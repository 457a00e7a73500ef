#pragma once

#include "engine/prelude.h"

class HeroVo;

/// A place of the hero picker. A tap announces its hero with the event `NormalSelectHero`.
class TEMPLATE("UI/HeroTuJianPanel/NormalSelectHero") NormalSelectHero : public Component {
public:
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> colorImage;
    CHILD Ref<Sprite> colorBg;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtJie;
    CHILDREN(6) RefList<Node> xxs = NewList();
    CHILD Ref<Node> objRenMingZhong;       // appointed to a team boss
    CHILD_OR_NONE Ref<Node> objYiYongYou;  // the player owns one
    Ref<HeroVo> heroVo;

    void Create(Ref<HeroVo> hero);
    void Show();
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
