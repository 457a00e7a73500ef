#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class StaticHeroVo;

/// A hero whose picture the player may take as his own, dark until he has the hero.
class TEMPLATE("UI/SetPanel/HeadIconCell") HeadIconCell : public Component {
public:
    Ref<StaticHeroVo> heroVo;
    CHILD Ref<Image> imgIcon;
    bool haveHero = false;

    void Create(Ref<StaticHeroVo> hero);
    void Show();
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};

/// Five heads.
class TEMPLATE("UI/SetPanel/HeadIconBar") HeadIconBar : public EndlessScrollerBar {
public:
    static constexpr int InRow = 5;

    CHILDREN(5) RefList<HeadIconCell> cells;
    RefList<StaticHeroVo> vos;

    void Create(Value data) override;
};

/// All heads that a player can have.
class PANEL(HeadSelectPanel, "UI/SetPanel/HeadSelectPanel") HeadSelectPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> myscroller;

    void OnStart() override;
};
