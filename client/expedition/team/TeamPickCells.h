#pragma once

#include "client/hero/materials/ShengJiPackageHero.h"

class HeroVo;

/// A place in the team that is being chosen; a tap frees it.
class TEMPLATE("UI/YuanZhengPanel/YuanZhengHeroChoosePanel/ShengJiSelectHeroNew") ShengJiSelectHeroNew
    : public Component {
public:
    CHILD Ref<Label> txtJie;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> colorImage;
    CHILD Ref<Sprite> colorBg;
    CHILDREN(6) RefList<Node> xxs;
    Ref<HeroVo> heroVo;
    bool showEft = false;

    /// None empties the place.
    void Create(Ref<HeroVo> hero, int showEft);
    void Show();
    void BtnClick(Ref<Node>);

    void OnStart() override;
};

/// A hero who can join the team. He leaves it only by his place in it.
class TEMPLATE("UI/YuanZhengPanel/YuanZhengHeroChoosePanel/ShengJiPackageHeroNew") ShengJiPackageHeroNew
    : public ShengJiPackageHero {
public:
    void ClickBtn(Ref<Node>) override;
};

/// Marks the rows of the team pick.
class ShengJiPackageHeroBarNew : public Component {};
