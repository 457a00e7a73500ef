#pragma once

#include "client/ui/BasePanel.h"

class StaticHeroVo;

/// The result of one wish.
class PANEL(XinYuanRewardPanel, "UI/ActivePanel/XinYuanPanel/XinYuanRewardPanel") XinYuanRewardPanel
    : public BasePanel {
public:
    CHILD Ref<Sprite> imgBg;
    CHILD Ref<Node> objItem;
    CHILD Ref<Image> itemIcon;
    CHILD Ref<Label> txtItemName;
    CHILD Ref<Label> txtItemNum;
    CHILD Ref<Node> objHero;
    CHILD Ref<Image> heroIcon;
    CHILD Ref<Label> txtHeroName;
    int itemType = -1;
    int itemId = -1;

    /// Shows the first entry. A hero is revealed, and the popup closes with his reveal.
    void Create(std::string reward);
    void Remove() override;
    void OnRevealClosed(Value hero);
};

/// One card of ten wishes.
class XinYuanRewardCell : public Component {
public:
    CHILD Ref<Sprite> imgBg;
    CHILD Ref<Node> objItem;
    CHILD Ref<Image> itemIcon;
    CHILD Ref<Label> txtItemName;
    CHILD Ref<Label> txtItemNum;
    CHILD Ref<Node> objHero;
    CHILD Ref<Image> heroIcon;
    CHILD Ref<Label> txtHeroName;
    CHILD Ref<Tween> tween;
    int itemType = -1;
    int itemId = -1;
    Ref<StaticHeroVo> heroVo;

    void Create(std::string entry);
    /// Opens the reveal of the card's hero.
    void ShowSpeciolHero();
};

/// The results of ten wishes, turned up one after the other. A hero's card waits for his reveal to close.
class PANEL(XinYuanRewardTenPanel, "UI/ActivePanel/XinYuanPanel/XinYuanRewardTenPanel") XinYuanRewardTenPanel
    : public BasePanel {
public:
    CHILDREN(10) RefList<XinYuanRewardCell> cells = NewList();
    CHILDREN(10) RefList<Node> eftObj = NewList();
    CHILD Ref<TweenScale> tweenScale;  // plays after the last card
    int nowIndex = 0;

    void SuperAwake() override;
    void Create(std::string reward);
    void Remove() override;
    void RevealCard(Value index);
    void OnPnClose(Value panel);

private:
    void TurnUp();
};
