#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "client/ui/lists/SelfScrollBar.h"

class SelectGroup;
class SelfScrollView;
class ShopItemCell;
class StaticShopVo;

/// One shelf of the camp shop; its data is the list of its goods.
class TEMPLATE("UI/ZhenYingZhanPanel/ZhenYingZhanShopPanel/ZhenYingZhanShopItemBar") ZhenYingZhanShopItemBar
    : public SelfScrollBar {
public:
    static constexpr int Places = 4;

    CHILD Ref<Label> txtTitle;
    CHILDREN(4) RefList<ShopItemCell> cells = NewList();
    RefList<StaticShopVo> data = NewList();

    void Create(Value data) override;
    void Show();
};

/// Where camp coins are spent: on limited goods, and on goods that diamonds refresh.
class PANEL(ZhenYingZhanShopPanel,
            "UI/ZhenYingZhanPanel/ZhenYingZhanShopPanel/ZhenYingZhanShopPanel") ZhenYingZhanShopPanel
    : public BasePanel {
public:
    // The tabs, which are the shop types of their goods.
    static constexpr int P_ZYLimitedRes = 8;
    static constexpr int P_ZYUnlimitedRes = 7;

    CHILD Ref<Sprite> zhedangObj;  // the tab's banner
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Node> btnShuaXin;
    CHILD Ref<Label> txtRmb;
    CHILD Ref<Label> txtNowZhenYing;
    CHILD_OR_NONE Ref<Node> btnYiJian;
    CHILD Ref<SelfScrollView> scroller;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    int nowType = P_ZYLimitedRes;
    bool ifCreated = false;  // the opener chose a tab

    /// Whether the player's camp coins buy something that is in stock.
    static bool AnyAffordable();

    /// Chooses the tab before the panel starts.
    void ChangeRadio(int type);
    void radioChangeHandler(int type);
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);
    void ConfirmShuaxin(Value param);

    void OnStart() override;
    void DestroyAnimation() override;

private:
    OpenRequest refreshing;
};
