#pragma once

#include "client/hero/materials/ShengJiPackageHero.h"
#include "client/ui/BasePanel.h"

class EndlessScrollView;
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

/// Chooses who goes on the expedition: the main role and up to seventeen others, no two of a kind.
class PANEL(YuanZhengHeroChoosePanel,
            "UI/YuanZhengPanel/YuanZhengHeroChoosePanel/YuanZhengHeroChoosePanel") YuanZhengHeroChoosePanel
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> btnShengJi;  // confirms
    CHILD Ref<Node> btnXuanZe;   // picks the strongest
    CHILDREN(18) RefList<ShengJiSelectHeroNew> cells;

    void ShowView();
    void ShowChosen(Value);
    void BtnClick(Ref<Node> clicked);
    static int SortZhanLi(Ref<HeroVo> a, Ref<HeroVo> b);

    void OnStart() override;
    void Remove() override;

private:
    void OnTeam(Value);
    void Reload();
    void PickStrongest();
    void SendTeam();
};
