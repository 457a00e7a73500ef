#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class DropItem;
class SelfRenderQueueSorter;
class StaticChongZhiVo;
class StaticChuFaLiBaoVo;

/// One page of the packs that are on offer for a limited time.
class TEMPLATE("UI/ChongZhiPanel/LiBaoPanel/XianShiLiBaoBar") XianShiLiBaoBar : public EndlessScrollerBar {
public:
    CHILDREN(4) RefList<DropItem> dropItems;
    CHILD Ref<Label> txtCountDown;
    CHILD Ref<Node> btnBuy;
    CHILD Ref<Node> btnYiGouMai;
    CHILD Ref<Label> txtNowPrice;
    CHILD_OR_NONE Ref<Label> txtFakePrice;
    CHILD Ref<Label> txtVipPoint;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<SelfRenderQueueSorter> sorter;
    RefList<Widget> widgets;
    Ref<List<int>> originDepth;  // of each widget, as in the template
    Ref<StaticChuFaLiBaoVo> staticChuFaLiBaoVo;
    Ref<StaticChongZhiVo> staticChongZhiVo;
    int64_t targetTime = 0;
    std::string str;  // the countdown's sentence

    void Create(Value data) override;
    void ShowView();
    void OnChongZhi(Value message);
    void OnPayResult(Value);
    void BtnClick(Ref<Node> clicked) override;

    void OnCreate() override;
    void OnStart() override;
    void OnFrame() override;

private:
    /// Later pages are drawn beneath earlier ones.
    void SetDepths();
};
