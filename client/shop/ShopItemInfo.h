#pragma once

#include "client/ui/BasePanel.h"

class StaticEquipVo;
class StaticShopVo;

/// One of a shop's goods in detail. For goods that are sold by the unit, the player picks how many.
class PANEL(ShopItemInfo, "UI/ShopPanel/ShopItemInfo") ShopItemInfo : public BasePanel {
public:
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Label> txtRare;
    CHILD Ref<Label> txtInfo;
    CHILD Ref<Label> txtName;
    CHILD Ref<Sprite> itemBg;
    CHILD Ref<Image> icon;
    CHILD Ref<Node> btnBuy;
    CHILD Ref<Image> imgCostIcon;
    CHILD Ref<Label> txtPrice;
    CHILD Ref<Image> imgCostIcon0;
    CHILD Ref<Label> txtPrice0;
    CHILD Ref<Node> groupOne;
    CHILD Ref<Label> txtBuyTime;
    CHILD Ref<Node> heroGroup;
    CHILD Ref<Sprite> colorImage;
    CHILD Ref<Sprite> colorImageBg;
    CHILDREN(6) RefList<Node> xx;  // a hero's stars
    CHILD Ref<Node> groupSale;
    CHILD Ref<Node> groupNum;
    CHILD Ref<Label> txtNum;
    CHILD Ref<Node> btnMinus;
    CHILD Ref<Node> btnAdd;
    CHILD Ref<Node> btnMax;
    CHILD Ref<Node> btnMin;
    CHILDREN(1) RefList<Label> txtJiuZhe;
    int64_t cost = 0;
    int64_t cost0 = 0;
    Ref<StaticShopVo> shopVo;
    Ref<StaticEquipVo> staticEquip;
    int num = 1;  // the units that are picked

    void Create(Ref<StaticShopVo> goods);
    void Show(Value message);
    void ShowCost(int n);
    void BtnClick(Ref<Node> clicked);
    void BuyOk(Value);

    void OnStart() override;

private:
    void ShowGoods();
    void ShowPrices();
    void Buy();
    void OpenDetails();
    void Pick(Ref<Node> button);
};
