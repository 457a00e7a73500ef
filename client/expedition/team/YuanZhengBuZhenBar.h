#pragma once

#include "client/battle/formation/BuZhenHeroList.h"

/// The card of a member who is not in the formation. A tap lets him wait for a place.
class TEMPLATE("UI/YuanZhengPanel/YuanZhengBuZhenPanel/YuanZhengBuZhenCell") YuanZhengBuZhenCell
    : public WaitingHeroCard {
public:
    CHILD Ref<Node> groupHp;
    CHILD Ref<Sprite> imgHp;

    void Create(Ref<HeroVo> hero);
    void Show();
    void BtnClick(Ref<Node>);

    void OnStart() override;
};

/// Four cards.
class TEMPLATE("UI/YuanZhengPanel/YuanZhengBuZhenPanel/YuanZhengBuZhenBar") YuanZhengBuZhenBar
    : public EndlessScrollerBar {
public:
    CHILD Ref<YuanZhengBuZhenCell> cell1;
    CHILD Ref<YuanZhengBuZhenCell> cell2;
    CHILD Ref<YuanZhengBuZhenCell> cell3;
    CHILD Ref<YuanZhengBuZhenCell> cell4;
    Ref<HeroVo> nowHero;  // for scripts

    void Create(Value row) override;
};
