#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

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
