#pragma once

#include "engine/prelude.h"

class StaticEquipVo;
class StaticShopVo;

/// One of the goods in a shop's list, also in the camp shop. In a template it is the block `ShopCell`.
class ShopItemCell : public Component {
public:
    CHILD Ref<Image> icon;
    CHILD Ref<Node> groupInfo;
    CHILD Ref<Node> btnBuy;
    CHILD Ref<Label> txtRare;
    CHILD Ref<Label> txtNum;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtCost;
    CHILD Ref<Label> txtCost0;
    CHILD Ref<Image> imgCostIcon;
    CHILD Ref<Image> imgCostIcon0;
    CHILD Ref<Node> groupOne;  // both prices
    CHILD Ref<Node> heroGroup;
    CHILD Ref<Sprite> colorImage;
    CHILDREN(6) RefList<Node> xx;  // a hero's stars
    CHILD Ref<Node> groupSale;
    CHILD Ref<Sprite> equipBg;
    CHILDREN(1) RefList<Label> txtJiuZhe;
    Ref<StaticShopVo> staticShopVo;
    int64_t cost = 0;
    int64_t cost0 = 0;
    Ref<StaticEquipVo> staticEquip;

    /// Without goods the cell stays as it is.
    void CreateData(Ref<StaticShopVo> goods);
    void Show();
    void ClickBtn(Ref<Node> clicked);
    /// The goods come with the answer: the cell may show others by then.
    void BuyOk(Value goods);

    /// An unknown currency always suffices.
    static bool GetResourceEnough(int type, int64_t cost);
    static std::string GetResourceTxt(int type);
    /// The price after the player's talents; 0 in an unknown currency.
    static int64_t GetTianFuCost(int type, int64_t cost);

    void OnStart() override;

private:
    void ShowPrices();
};
