/*
 * Lays out three offers as parallel sets of fields, where the digit that ends a name ties together
 * a button, its labels, its items and its table rows. A click arrives in BtnClick as a node, so
 * the offer is found by comparing that node with the button fields.
 */
#pragma once

#include "client/ui/BasePanel.h"

class DropItem;
class StaticChongZhiVo;
class StaticMengXinRewardVo;

/// The three daily packs of the 15-day event; each is sold once a day.
class PANEL(Active15PanelMeiRi, "UI/ActivePanel/Active15Panel/Active15PanelMeiRi") Active15PanelMeiRi
    : public BasePanel {
public:
    CHILD Ref<Label> txtTime;
    CHILD Ref<Node> btnLiBao1;
    CHILD Ref<Node> btnLiBao2;
    CHILD Ref<Node> btnLiBao3;
    CHILD Ref<Node> objYiGouMai1;
    CHILD Ref<Node> objYiGouMai2;
    CHILD Ref<Node> objYiGouMai3;
    CHILD Ref<Label> txtPrice1;
    CHILD Ref<Label> txtPrice2;
    CHILD Ref<Label> txtPrice3;
    CHILD Ref<Label> txtFeat1;
    CHILD Ref<Label> txtFeat2;
    CHILD Ref<Label> txtFeat3;
    CHILDREN(3) RefList<DropItem> items1 = NewList();
    CHILDREN(3) RefList<DropItem> items2 = NewList();
    CHILDREN(3) RefList<DropItem> items3 = NewList();
    Ref<StaticMengXinRewardVo> staticMengXinRewardVo1;
    Ref<StaticMengXinRewardVo> staticMengXinRewardVo2;
    Ref<StaticMengXinRewardVo> staticMengXinRewardVo3;
    // The payment products, of the class that PackBar::ShowPrice and PayTool::StartPay take.
    Ref<StaticChongZhiVo> staticChongChiVo1;
    Ref<StaticChongZhiVo> staticChongChiVo2;
    Ref<StaticChongZhiVo> staticChongChiVo3;

    void OnStart() override;
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);
};
