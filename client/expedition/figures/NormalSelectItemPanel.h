#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class DropItem;
class EndlessScrollView;
class PackageVo;

/// Five stacks to pick from.
class TEMPLATE("UI/LaXiangGuanPanel/LaXiangExchangePanel/NormalSelectItemBar") NormalSelectItemBar
    : public EndlessScrollerBar {
public:
    CHILDREN(5) RefList<DropItem> items;
    RefList<PackageVo> packageVos = NewList();

    void Create(Value row) override;
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;
};

/// Lets the player pick a stack: it is left in `UIDataModel::nowSelectItemVo`, and `NormalSelectItem` is posted.
class PANEL(NormalSelectItemPanel,
            "UI/LaXiangGuanPanel/LaXiangExchangePanel/NormalSelectItemPanel") NormalSelectItemPanel : public BasePanel {
public:
    RefList<PackageVo> cells = NewList();
    CHILD Ref<EndlessScrollView> scroller;

    void Create(RefList<PackageVo> candidates);
    void ShowView();
};
