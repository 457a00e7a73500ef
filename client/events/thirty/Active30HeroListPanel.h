#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class Active15Vo;
class Active30TotalCell;
class EndlessScrollView;
class StaticActive15Vo;
class StaticHeroVo;

/// The hero of one task: in colour once the task is reached.
class Active30HeroListCell : public Component {
public:
    CHILD Ref<Image> imgHero;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtJie;
    CHILD Ref<Sprite> obj6Xing;
    CHILD Ref<Sprite> imgBg;
    CHILD Ref<Widget> container;
    CHILD Ref<Node> objYiShouJi;
    CHILD Ref<Node> objWeiShouJi;
    Ref<StaticActive15Vo> staticActive15Vo;
    Ref<StaticHeroVo> staticHeroVo;
    Ref<Active15Vo> active15Vo;

    /// Without a row the cell hides.
    void Create(Ref<StaticActive15Vo> row);

private:
    void ShowName();
    void ShowReached(bool reached);
};

/// Three heroes side by side.
class TEMPLATE("UI/ActivePanel/Active30Panel/Active30HeroListBar") Active30HeroListBar : public EndlessScrollerBar {
public:
    CHILD Ref<Active30HeroListCell> cell0;
    CHILD Ref<Active30HeroListCell> cell1;
    CHILD Ref<Active30HeroListCell> cell2;

    void Create(Value data) override;
};

/// The heroes that a group of tasks of the 30-day event asks for.
class PANEL(Active30HeroListPanel, "UI/ActivePanel/Active30Panel/Active30HeroListPanel") Active30HeroListPanel
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scrollView;
    CHILD Ref<Label> txtTitle;
    Ref<Active30TotalCell> staticVo;

    void Create(Ref<Active30TotalCell> group);
    void Show() override;
};
