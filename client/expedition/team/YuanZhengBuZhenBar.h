#pragma once

#include "client/core/ListeningComponent.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class HeroVo;

/// The card of a member who is not in the formation. A tap lets him wait for a place.
class TEMPLATE("UI/YuanZhengPanel/YuanZhengBuZhenPanel/YuanZhengBuZhenCell") YuanZhengBuZhenCell
    : public ListeningComponent {
public:
    CHILD Ref<Node> groupView;
    CHILD Ref<Label> txtStar;
    CHILD Ref<Label> txtJie;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Node> groupHp;
    CHILD Ref<Sprite> imgHp;
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> colorImage;
    CHILD Ref<Sprite> colorImageBg;
    CHILD Ref<Sprite> imgType;
    CHILD Ref<Node> imgSuo;
    CHILD Ref<Node> imgTanSuoZhong;
    Ref<HeroVo> nowHero;

    void Create(Ref<HeroVo> hero);
    void Show();
    void UpdateLock(Value);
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
