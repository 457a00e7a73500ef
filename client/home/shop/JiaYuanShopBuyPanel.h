#pragma once

#include "client/ui/BasePanel.h"

class SelfCheckBox;
class StaticJiaYuanZhuangBanVo;

/// Asks how many of a decoration to buy. With a moving voucher it is one, at half the price.
class PANEL(JiaYuanShopBuyPanel, "UI/JiaYuanPanel/JiaYuanShopPanel/JiaYuanShopBuyPanel") JiaYuanShopBuyPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<Image> imgIcon;
    CHILD Ref<Label> txtPrice;
    CHILD Ref<Label> txtBanJiaQuan;
    CHILD Ref<Label> txtChooseNum;
    CHILD Ref<Node> imgSmall;
    CHILD Ref<Node> imgAdd;
    CHILD Ref<Node> imgMax;
    CHILD Ref<Node> btnBuy;
    CHILD Ref<SelfCheckBox> checkBox;
    CHILD Ref<Node> groupBanJia;
    CHILD Ref<Node> txtItemObj;
    Ref<StaticJiaYuanZhuangBanVo> staticZhuangBanVo;
    bool ifBanJiaQuan = false;
    int nowNum = 1;

    /// Reports and sends a purchase. `voucher` is the item's id, or 0.
    static void Order(int id, int count, int voucher, int64_t reportedPrice);

    void SuperAwake() override;
    void Create(Ref<StaticJiaYuanZhuangBanVo> row);
    void ShowView();
    void ShowPrice();
    void OnSelect(int);
    void OnSelectDisable();
    void BtnClick(Ref<Node> clicked);

private:
    int64_t Cost();
    void Buy();
};
