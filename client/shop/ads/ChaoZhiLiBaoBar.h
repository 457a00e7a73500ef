#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class DropItem;
class StaticChongZhiVo;

/// A value pack or a free box. Its data is the product and whether it is still to be had.
class TEMPLATE("UI/ChongZhiPanel/ChaoZhiPanel/ChaoZhiLiBaoBar") ChaoZhiLiBaoBar : public EndlessScrollerBar {
public:
    CHILD Ref<Sprite> imgBg;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtPrice;
    CHILDREN(3) RefList<DropItem> items;
    CHILD Ref<Node> allgroup;
    CHILD Ref<Node> gourpChongZhi;
    CHILD Ref<Node> btnBuy;
    CHILD Ref<Node> objYiGouMai;
    CHILD Ref<Node> groupFreeBox;
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> objYiLingQu;
    bool ifCouldBy = false;
    Ref<StaticChongZhiVo> staticVo;
    int freeType = 0;   // the box's period
    int maxFreeId = 3;  // products up to this id stand for free boxes

    void Create(Value data) override;
    void ShowView();
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;

private:
    void ShowPack();
    void ShowFreeBox();

    OpenRequest claiming;
};
