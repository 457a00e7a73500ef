#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class SelectGroup;
class StaticJiaYuanZhuangBanVo;

/// A decoration for sale.
class JiaYuanShopCell : public Component {
public:
    CHILD Ref<Image> iconHead;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtPrice;
    CHILD Ref<Node> btnBuy;
    CHILD Ref<Label> txtBlock;
    CHILD Ref<Label> txtHave;
    CHILD Ref<Sprite> imgBlock;
    Ref<StaticJiaYuanZhuangBanVo> staticZhuangBanVo;

    void OnStart() override;
    virtual void BtnClick(Ref<Node> clicked);
    /// Buys so many without the popup.
    virtual void OnConfirm(Value count);
    /// Hidden for none.
    virtual void Create(Ref<StaticJiaYuanZhuangBanVo> row);
    virtual void ShowView();
};

/// An item that a visitor buys and leaves in a home.
class JiaYuanShopItemCell : public JiaYuanShopCell {
public:
    CHILD Ref<Node> btnUse;

    void OnStart() override;
    void BtnClick(Ref<Node> clicked) override;
};

class TEMPLATE("UI/JiaYuanPanel/JiaYuanShopPanel/JiaYuanShopBar")
    TEMPLATE("UI/JiaYuanPanel/JiaYuanShopPanel/JiaYuanShopItemBar") JiaYuanShopBar : public EndlessScrollerBar {
public:
    CHILD Ref<JiaYuanShopCell> cell0;
    CHILD Ref<JiaYuanShopCell> cell1;
    CHILD Ref<JiaYuanShopCell> cell2;

    void Create(Value data) override;
};

/// The shop for decorations, and the one for the items that a visitor leaves. A tab's index is its theme.
class PANEL(JiaYuanShopPanel, "UI/JiaYuanPanel/JiaYuanShopPanel/JiaYuanShopPanel")
    PANEL(JiaYuanItemShopPanel, "UI/JiaYuanPanel/JiaYuanShopPanel/JiaYuanItemShopPanel") JiaYuanShopPanel
    : public BasePanel {
public:
    /// Themes below it are those of items.
    static constexpr int FIRST_THEME = 1;
    static constexpr int ITEM_THEME = -1;

    CHILD_OR_NONE Ref<Node> btnShow;
    CHILD_OR_NONE Ref<Node> btnHide;
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD_OR_NONE Ref<TweenPosition> tp;
    bool ifScroll = false;  // the list starts from its top
    Callback<void()> cb;

    void OnStart() override;
    void Remove() override;
    /// `cb` runs when the panel is gone.
    void InitCb(Callback<void()> cb);
    void ShowView(Value message);
    void ChangeSelect(int theme);
    void BtnClick(Ref<Node> clicked);

private:
    void Unfold(bool open);
    void Preview(Value row);
    void OnDragDrop(Value dragging);
};
